using static KamoKIDS.IntegrationTestResult;

namespace KamoKIDS;

/// <summary>
/// A package's self-check: whether its code is there, whether the build has switched it on, whether its configuration has come and whether
/// it has begun to work.
/// </summary>
public class IntegrationTest
{
    public string name = "";
    public bool class_not_found;
    /// <summary>It needs no further run.</summary>
    public bool test_passed;
    /// <summary>Of the switches that the check looks at, those that the build has; and those that it should have.</summary>
    public List<string> scripting_define_symbols = [], needed_scripting_symbols = [];
    /// <summary>What is good to know about the configuration.</summary>
    public List<string> network_ids = [];
    public IntegrationTestDataRoot? integration_data;

    /// <summary>What a step has to add to its line.</summary>
    protected string LastResultMessage { get; set; } = "";

    public virtual List<IntegrationTestResult> TestIntegration()
    {
        network_ids = [];
        if (class_not_found) return [new(name, Result.Failed), new("Could not find test class", Result.Failed)];
        List<IntegrationTestResult> lines =
        [
            ProcessTestStep("Packages were added", "Packages were added with warnings", "Packages were not added", CheckIfPackagesWereAdded),
            ProcessTestStep("Scripting symbols were added", "Scripting symbols were added with warnings", "Scripting symbols were not added", CheckIfScriptingSymbolsWereAdded),
            ProcessTestStep("Configs were loaded", "Configs were loaded with warnings", "Configs were not loaded", CheckIfConfigsWereLoaded, hasInformation: true),
            ProcessTestStep("Packages were initialised", "Packages were initialised with warnings", "Packages were not initialised", CheckIfPackagesInitialised),
        ];
        return [new(name, GetGlobalResult(lines)), .. lines];
    }

    public virtual Result CheckIfPackagesWereAdded() => Result.Succeeded;
    public virtual Result CheckIfScriptingSymbolsWereAdded() => Result.Succeeded;
    public virtual Result CheckIfConfigsWereLoaded() => Result.Succeeded;
    public virtual Result CheckIfPackagesInitialised() => Result.Succeeded;

    private IntegrationTestResult ProcessTestStep(string success, string warning, string failure, Func<Result> step, bool hasInformation = false)
    {
        LastResultMessage = "";
        Result result = step();
        string text = result == Result.Succeeded ? success : result == Result.Warning ? warning : failure;
        if (LastResultMessage.Length > 0) text += "\n" + LastResultMessage;
        if (hasInformation && network_ids.Count > 0) text += "\nInfo:\n" + string.Join('\n', network_ids);
        return new IntegrationTestResult(text, result);
    }

    /// <summary>A line for each switch that the check needs.</summary>
    public IEnumerable<IntegrationTestResult> GetScriptingSymbolsResults() =>
        needed_scripting_symbols.Select(symbol => new IntegrationTestResult(symbol, scripting_define_symbols.Contains(symbol) ? Result.Succeeded : Result.Failed));

    protected bool IsSettingEnabled(string _argument) => integration_data?.data.Exists(entry => entry.enabled && entry.argument == _argument) == true;

    /// <summary>As bad as the worst line.</summary>
    protected static Result GetGlobalResult(IEnumerable<IntegrationTestResult> _lines) => _lines.Select(static line => line.result).DefaultIfEmpty(Result.Succeeded).Max();
}
