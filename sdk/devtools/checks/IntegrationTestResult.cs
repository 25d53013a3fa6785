namespace KamoKIDS;

/// <summary>One line of a self-check's report. The first one is its header and tells how all of it went.</summary>
public sealed record IntegrationTestResult(string text, IntegrationTestResult.Result result)
{
    public enum Result { Succeeded = 0, Warning = 1, Failed = 2 }
}

/// <summary>Which packages this build has, and the self-checks that belong to them.</summary>
public sealed class IntegrationTestDataRoot
{
    public List<IntegrationTestData> data = null!;
}

public sealed class IntegrationTestData
{
    /// <summary>The package's switch.</summary>
    public string argument = "";
    /// <summary>The full name of its check, if it has one.</summary>
    public string test_class = "";
    public bool enabled;
}
