using System.Text.Json;
using KamoKIDS.Utils;
using static KamoKIDS.IntegrationTestResult;

namespace KamoKIDS;

/// <summary>Lets all self-checks run while the program does, in ever longer pauses, until none of them fails.</summary>
public sealed class IntegrationTestController : Component
{
    private const string DATA = "devtools/integration_tests";
    private const string NO_LIST = "Self-checks";

    /// <summary>Those that the data can name. Packages add theirs.</summary>
    private static readonly IReadOnlyDictionary<string, Func<IntegrationTest>> known = new Dictionary<string, Func<IntegrationTest>>
    {
        ["KamoKIDS.AssetDeliveryTest"] = static () => new AssetDeliveryTest(),
        ["KamoKIDS.DummyTest"] = static () => new DummyTest(),
        ["KamoKIDS.FirebaseAnalyticsTest"] = static () => new FirebaseAnalyticsTest(),
        ["KamoKIDS.GadsmeTest"] = static () => new GadsmeTest(),
        ["KamoKIDS.IronSourceTest"] = static () => new IronSourceTest(),
        ["KamoKIDS.KamoKidsSubscriptionTest"] = static () => new KamoKidsSubscriptionTest(),
        ["KamoKIDS.KamoAdsTest"] = static () => new KamoAdsTest(),
        ["KamoKIDS.KamoPulseTest"] = static () => new KamoPulseTest(),
        ["KamoKIDS.KidozTest"] = static () => new KidozTest(),
        ["KamoKIDS.SingularTest"] = static () => new SingularTest(),
        ["KamoKIDS.SuperAwesomeTest"] = static () => new SuperAwesomeTest(),
    };

    private readonly List<IntegrationTest> integration_tests = [];
    /// <summary>What is wrong with the data: then nothing can pass.</summary>
    private string? fault;
    private float timer = 5, next_timer = 10;

    public bool all_tests_passed { get; private set; }

    private static ContentIntegrationTest? Tab => DebugConsole.instance.OrNone?.console.content_integration_tests;

    public override void OnCreated() => Object.SurviveScenes();

    public override void OnStarted()
    {
        IntegrationTestDataRoot? root = null;
        if (Assets.Load<TextAsset>(DATA).OrNone is not { } file) fault = "No test integration data file found!";
        else
        {
            try { root = FieldJson.Read<IntegrationTestDataRoot>(file.Text); }
            catch (JsonException exception) { fault = $"The test integration data cannot be read: {exception.Message}"; }
            if (root?.data is null) fault ??= "The test integration data has no list 'data'!";
        }
        if (fault is not null) KamoLogger.Log(fault);
        if (root?.data is null) return;
        integration_tests.AddRange(
        [
            new CompliantIntegrationTest { name = "Compliant Test" }, new DefaultPackagesIntegrationTest(), new AdServicesIntegrationTest(),
            new AdvertisingIDIntegrationTest { name = "Advertising ID Test" }, new AndroidApiLevelTest { name = "Android API Level Test" },
        ]);
        foreach (IntegrationTestData entry in root.data)
            if (entry.enabled && entry.test_class.Length > 0)
                integration_tests.Add(known.TryGetValue(entry.test_class, out Func<IntegrationTest>? make) ? make() : new IntegrationTest { name = entry.test_class, class_not_found = true });
        foreach (IntegrationTest test in integration_tests) test.integration_data = root;
    }

    public override void OnFrame()
    {
        if (all_tests_passed || Tab.OrNone is { UpdateTestResult_State: false }) return;
        timer -= TimeUtils.CappedUnscaledDeltaTime;
        Tab.OrNone?.UpdateTimer(timer);
        if (timer >= 0) return;
        (timer, next_timer) = (next_timer, next_timer * 2);
        all_tests_passed = RunAll();
        if (all_tests_passed) Tab.OrNone?.UpdateTimer(timer = -1);
    }

    private bool RunAll()
    {
        if (fault is not null)
        {
            Tab.OrNone?.UpdateTestResult([new(NO_LIST, Result.Failed), new(fault, Result.Failed)]);
            return false;
        }
        bool hasPassed = true;
        List<IntegrationTestResult> symbols = [];
        foreach (IntegrationTest test in integration_tests)
        {
            if (test.test_passed) continue;
            List<IntegrationTestResult> report;
            try
            {
                report = test.TestIntegration();
                symbols.AddRange(test.GetScriptingSymbolsResults());
            }
            catch (Exception exception) { report = [new(test.name.Length > 0 ? test.name : "Failed test", Result.Failed), new($"{exception}", Result.Failed)]; }
            hasPassed &= report[0].result != Result.Failed;
            Tab.OrNone?.UpdateTestResult(report);
        }
        Tab.OrNone?.UpdateTestResult([new("Scripting Define Symbols", symbols.Exists(static line => line.result == Result.Failed) ? Result.Failed : Result.Succeeded), .. symbols]);
        return hasPassed;
    }
}
