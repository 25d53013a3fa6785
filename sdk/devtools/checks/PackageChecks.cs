using KamoKIDS.KamoPulsePackage;
using KamoKIDS.Subscription;
using static KamoKIDS.IntegrationTestResult;

namespace KamoKIDS;

public sealed class AssetDeliveryTest : IntegrationTest
{
    public AssetDeliveryTest() => name = "AssetDelivery";
}

/// <summary>Tries the checks themselves: it breaks, then fails, then passes.</summary>
public sealed class DummyTest : IntegrationTest
{
    private const string SYMBOL = "GEN_DEBUG";
    /// <summary>Seconds of the game's life.</summary>
    private const float BREAKS_UNTIL = 10, FAILS_UNTIL = 25;

    public DummyTest()
    {
        name = "Dummy Test";
        scripting_define_symbols.Add(SYMBOL);
        needed_scripting_symbols.Add(SYMBOL);
    }

    public override Result CheckIfPackagesWereAdded() => Clock.GameTime < BREAKS_UNTIL ? throw new InvalidOperationException("Test exception") : Result.Succeeded;

    public override Result CheckIfConfigsWereLoaded()
    {
        network_ids = ["EOODK EKO!"];
        return Result.Succeeded;
    }

    public override Result CheckIfPackagesInitialised() => Clock.GameTime > FAILS_UNTIL ? Result.Succeeded : Result.Failed;
}

/// <summary>A package with one switch of the build, which the program has as soon as it has the check.</summary>
public abstract class SwitchedPackageTest : IntegrationTest
{
    private readonly string symbol;

    protected SwitchedPackageTest(string _name, string _symbol)
    {
        (name, symbol) = (_name, _symbol);
        needed_scripting_symbols.Add(_symbol);
    }

    public override Result CheckIfScriptingSymbolsWereAdded()
    {
        scripting_define_symbols = [symbol];
        return Result.Succeeded;
    }

    protected static Result Judge(bool isRight) => isRight ? Result.Succeeded : Result.Failed;
}

public sealed class FirebaseAnalyticsTest() : SwitchedPackageTest("Firebase Analytics", "GEN_FIREBASE_ANALYTICS")
{
    public override Result CheckIfPackagesWereAdded() => Judge(FirebaseWrapper.Library is not null);
    public override Result CheckIfPackagesInitialised() => Judge(FirebaseWrapper.is_initialized);
}

public sealed class KamoPulseTest() : SwitchedPackageTest("KamoPulse", "GEN_KAMO_PULSE")
{
    public override Result CheckIfPackagesInitialised() => Judge(KamoPulseWrapper.IsInitialized);
}

public sealed class KamoKidsSubscriptionTest() : SwitchedPackageTest("Subscription", "GEN_SUBSCRIPTION")
{
    public override Result CheckIfConfigsWereLoaded() => Judge(SubscriptionDataConfig.isLoaded);
}

public sealed class SingularTest() : SwitchedPackageTest("Singular", "GEN_SINGULAR")
{
    private static readonly IReadOnlyList<string> accounts = ["KamoKIDS", "Hollow Pine", "Quarrytoys", "Mintwhistle"];

    public override List<IntegrationTestResult> TestIntegration()
    {
        List<IntegrationTestResult> report = base.TestIntegration();
        int account = AppConfig.account;
        report.Add(new($"Package added to {accounts[account < accounts.Count ? account : 0]} game", Judge(account is AppConfig.ACCOUNT_KAMOKIDS or AppConfig.ACCOUNT_HOLLOW_PINE or AppConfig.ACCOUNT_QUARRYTOYS)));
        report[0] = report[0] with { result = Judge(report[0].result != Result.Failed && report[^1].result != Result.Failed) };
        return report;
    }

    public override Result CheckIfPackagesWereAdded() => Judge(SingularWrapper.Library is not null);
    public override Result CheckIfConfigsWereLoaded() => Judge(AppConfig.settings is { singular_api_key.Length: > 0, singular_api_secret.Length: > 0 });
    public override Result CheckIfPackagesInitialised() => Judge(SingularWrapper.is_initialized);
}
