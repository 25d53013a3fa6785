/*
 * Checks ad networks by overriding the steps that IntegrationTest.TestIntegration runs in order:
 * packages, scripting symbols, configuration, initialisation. AdNetworkTest answers the first and
 * last of these from AdServices, using the network number that each subclass passes up. Subclasses
 * add the configuration step, which looks up their entry in AppConfig.ad_networks and leaves its
 * findings in network_ids. The base class prints that list under the configuration line, so a step
 * has to fill it before it returns.
 */
using static KamoKIDS.IntegrationTestResult;

namespace KamoKIDS;

/// <summary>A network is there once its library has brought it, and works once one of its ads has a place.</summary>
public abstract class AdNetworkTest(int network) : IntegrationTest
{
    /// <summary>
    /// Gives the settings of the first entry that has this network's number and also passes the
    /// test, so an entry with empty keys can be passed over for a later one. Null means no
    /// configuration or no match.
    /// </summary>
    protected AppConfigAdNetworkSettings? FindSettings(Predicate<AppConfigAdNetworkSettings> fits) =>
        AppConfig.ad_networks?.Find(entry => entry.ad_network_id == network && fits(entry.settings))?.settings;

    /// <summary>Lists those keys that there are.</summary>
    protected Result ListKeys(params ReadOnlySpan<string?> keys)
    {
        // A new list each time, so that a repeated run does not show the keys of the run before.
        network_ids = [];
        // Null is allowed here because callers pass settings?.key1 and the like; without settings
        // all keys are null and the result is Failed.
        foreach (string? key in keys)
            if (key is { Length: > 0 }) network_ids.Add(key);
        return network_ids.Count > 0 ? Result.Succeeded : Result.Failed;
    }

    public override Result CheckIfPackagesWereAdded()
    {
        if (AdServices.IsRegistered(network)) return Result.Succeeded;
        KamoLogger.Log($"{name}: the program has no such ad network");
        return Result.Failed;
    }

    public override Result CheckIfPackagesInitialised()
    {
        // With ads switched off no service could be expected to run, so this is a warning and not
        // a failure.
        if (AdServices.state == AdServices.STATE_DISABLED) return Result.Warning;
        // Goes through the ads and not the services: a network that is registered but serves no ad
        // in unique_ads fails here.
        foreach (AdData ad in AdServices.unique_ads)
            if (ad.ad_service is { state: AdService.STATE_ENABLED } service && service.service_id == network) return Result.Succeeded;
        return Result.Failed;
    }
}

public sealed class KamoAdsTest : AdNetworkTest
{
    public KamoAdsTest() : base(AdService.SERVICE_KAMOADS) => name = "Kamo Ads";
}

/// <summary>Needs one key, for children or for others.</summary>
public abstract class OneKeyNetworkTest(int network) : AdNetworkTest(network)
{
    public override Result CheckIfConfigsWereLoaded()
    {
        // Either key is enough to choose the entry, and ListKeys then succeeds with the one or two
        // that are filled.
        AppConfigAdNetworkSettings? settings = FindSettings(static one => one.key1.Length > 0 || one.key1_no_comp.Length > 0);
        return ListKeys(settings?.key1, settings?.key1_no_comp);
    }
}

public sealed class KidozTest : OneKeyNetworkTest
{
    public KidozTest() : base(AdService.SERVICE_KIDOZ) => name = "Kidoz";
}

public sealed class SuperAwesomeTest : OneKeyNetworkTest
{
    public SuperAwesomeTest() : base(AdService.SERVICE_SUPER_AWESOME) => name = "Super Awesome";
}

public sealed class GadsmeTest : AdNetworkTest
{
    public GadsmeTest() : base(AdService.SERVICE_GADSME) => name = "Gadsme";

    public override Result CheckIfConfigsWereLoaded()
    {
        // Only key1 decides whether an entry counts; the other five keys are merely listed when
        // they are filled.
        AppConfigAdNetworkSettings? settings = FindSettings(static one => one.key1.Length > 0);
        return ListKeys(settings?.key1, settings?.key2, settings?.key3, settings?.key1_no_comp, settings?.key2_no_comp, settings?.key3_no_comp);
    }
}

/// <summary>Has other networks behind it, each with a switch of the build.</summary>
public sealed class IronSourceTest : AdNetworkTest
{
    private const string ADMOB = "GEN_IRONSOURCE_MEDIATION_ADMOB", GAMEHOST_ADS = "GEN_IRONSOURCE_MEDIATION_GAMEHOST_ADS", VUNGLE = "GEN_IRONSOURCE_MEDIATION_VUNGLE";

    /// <summary>
    /// From the name of a setting in integration_data to the symbol that it calls for. Settings
    /// without an entry here call for none.
    /// </summary>
    private static readonly IReadOnlyDictionary<string, string> scripting_symbols = new Dictionary<string, string>
    {
        ["ironsource_mediation_admob"] = ADMOB,
        ["ironsource_mediation_gamehost_ads"] = GAMEHOST_ADS,
        ["ironsource_mediation_vungle"] = VUNGLE,
        ["ironsource_mediation_inmobi"] = "GEN_IRONSOURCE_MEDIATION_INMOBI",
        ["ironsource_mediation_facebook"] = "GEN_IRONSOURCE_MEDIATION_FACEBOOK",
        ["ironsource_mediation_superawesome"] = "GEN_IRONSOURCE_MEDIATION_SUPERAWESOME",
        ["ironsource_mediation_applovin"] = "GEN_IRONSOURCE_MEDIATION_APPLOVIN",
        ["ironsource_mediation_loopme"] = "GEN_IRONSOURCE_MEDIATION_LOOPME",
        ["ironsource_mediation_chartboost"] = "GEN_IRONSOURCE_MEDIATION_CHARTBOOST",
    };

    /// <summary>
    /// Keeps needed_scripting_symbols, which lives as long as the test, from getting the same
    /// symbols again on each run. It stays false while integration_data is null, so a later run can
    /// still fill the list.
    /// </summary>
    private bool needed_symbols_updated;

    public IronSourceTest() : base(AdService.SERVICE_IRONSOURCE) => name = "Iron Source";

    public override Result CheckIfScriptingSymbolsWereAdded()
    {
        if (!needed_symbols_updated && integration_data is { } root)
        {
            foreach (IntegrationTestData entry in root.data)
                if (entry.enabled && scripting_symbols.TryGetValue(entry.argument, out string? symbol)) needed_scripting_symbols.Add(symbol);
            needed_symbols_updated = true;
        }
        scripting_define_symbols = [ADMOB, GAMEHOST_ADS, VUNGLE];
        // Each needed symbol must be among the three above: an enabled ironsource_mediation_inmobi
        // gives Failed, while no needed symbols at all give Succeeded.
        return needed_scripting_symbols.TrueForAll(scripting_define_symbols.Contains) ? Result.Succeeded : Result.Failed;
    }

    public override Result CheckIfConfigsWereLoaded()
    {
        // Takes the network's entry whatever its keys, so that a missing entry and missing keys
        // are reported apart.
        if (FindSettings(static _ => true) is not { } keys)
        {
            network_ids = ["Ad network data is missing from app config."];
            return Result.Failed;
        }
        string[] kids = [keys.key1, keys.key2, keys.key3], others = [keys.key1_no_comp, keys.key2_no_comp, keys.key3_no_comp];
        // One set must be whole by itself, and the kids' set is tried first. Two keys from one set
        // and the third from the other still fail.
        if (Array.Find([kids, others], static set => Array.TrueForAll(set, static key => key.Length > 0)) is { } whole)
        {
            network_ids = Describe("", whole);
            return Result.Succeeded;
        }
        network_ids = ["Keys are missing from app config!", .. Describe("Kids ", kids), .. Describe("Non kids ", others)];
        return Result.Failed;
    }

    private static List<string> Describe(string whose, string[] keys) => [$"{whose}App key: {keys[0]}", $"{whose}Interstitial Placement ID: {keys[1]}", $"{whose}Rewarded Placement ID: {keys[2]}"];
}
