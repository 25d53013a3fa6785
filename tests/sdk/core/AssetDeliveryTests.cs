/*
 * Checks how bundles reach the game: shared between callers, behind a popup, after failures, and
 * from each kind of store. The first three tests steer the simulated delivery with "packs"
 * commands or the packs.missing setting, move game time forward and then look at the popup. The
 * last one builds a loader itself for a given store type. Where callbacks add to a list, its
 * length shows how often requests were answered and its entries show with what; null means that
 * the bundle did not come.
 */
using KamoKIDS;
using KamoKIDS.AssetDeliveryPackage;

namespace Tests;

public sealed class AssetDeliveryTests
{
    private const string POPUP = "AssetDeliveryLoaderPopup";

    [Fact]
    public void A_bundle_arrives_once_for_everybody_behind_a_popup_that_stays_a_second()
    {
        using GamePlay play = GamePlay.Start(begin: SdkStartup.BeforeFirstScene);
        play.Do("packs take 0.2");
        List<Bundle?> brought = [];
        AssetLoaderPopup.LoadBundle("runner", brought.Add);
        AssetDelivery.GetAssetBundle("runner", brought.Add);
        // At 0.9 seconds the bundle has come (0.2) but the popup's second is not over, so its own
        // callback still waits.
        play.Wait(0.9f);
        Assert.Single(brought); // whoever shows no popup has it already
        Assert.True(play.Object(POPUP).ActiveInHierarchy);
        play.Wait(0.2f);
        Assert.Null(SceneObject.Find(POPUP));

        // The bundle is loaded by now, so the answer comes inside the call, without a popup or a
        // wait.
        AssetLoaderPopup.LoadBundle("runner", brought.Add);
        Assert.Null(SceneObject.Find(POPUP));
        Assert.Equal(3, brought.Count);
        Assert.NotNull(brought[0]);
        Assert.Single(brought.Distinct());

        AssetDelivery.UnloadAsset("runner");
        Assert.False(brought[0]!.IsLoaded);
        Assert.False(AssetDelivery.Loaded("runner"));
    }

    [Fact]
    public void When_it_does_not_come_the_player_may_try_again_and_then_go_back()
    {
        using GamePlay play = GamePlay.Start(begin: SdkStartup.BeforeFirstScene, settings: new Dictionary<string, string> { ["packs.missing"] = "runner" });
        List<Bundle?> brought = [];
        AssetLoaderPopup.LoadBundle("runner", brought.Add);
        play.Wait(1.1f);
        // The first failure offers just another try; the way back appears after the second, and
        // taking it answers null.
        Assert.False(play.Find<AssetLoaderPopup>().wayBack.Active);
        play.Tap("TryAgain");
        play.Wait(1.1f);
        play.Tap("WayBack");
        play.Step(2);
        Assert.Equal([null], brought);
        Assert.Null(SceneObject.Find(POPUP));

        AssetLoaderPopup.LoadBundle("runner", brought.Add);
        play.Wait(1.1f);
        play.Do("packs deliver");
        play.Tap("TryAgain");
        play.Wait(1.1f);
        Assert.True(brought[1]!.IsLoaded);
    }

    [Fact]
    public void The_duckling_has_hatched_after_the_second_and_begins_anew_with_the_next_try()
    {
        using GamePlay play = GamePlay.Start(begin: SdkStartup.BeforeFirstScene);
        // Delivery must outlast the 1.2 seconds below, or the failure would come before the
        // duckling is seen.
        play.Do("packs take 2");
        play.Do("packs withhold runner");
        AssetLoaderPopup.LoadBundle("runner", null);
        Assert.Equal(["Egg"], Seen());
        play.Wait(1.2f);
        Assert.Equal(["Duckling"], Seen());
        play.Until("object TryAgain");
        play.Tap("TryAgain");
        Assert.Equal(["Egg"], Seen());

        string[] Seen() => [.. play.Object("Hatching").GetComponentsInChildren<LoadingScreenStep>().Where(static step => step.stepImage.Alpha > 0).Select(static step => step.Object.Name)];
    }

    public static TheoryData<Type> Stores => [typeof(AndroidAssetBundleData), typeof(AmazonStreamingAssetsBundleData), typeof(IOSAssetBundleData), typeof(StreamingAssetsBundleData)];

    [Theory]
    [MemberData(nameof(Stores))]
    public void Every_store_brings_what_it_has_and_admits_what_it_lacks(Type store)
    {
        using GamePlay play = GamePlay.Start(begin: static () => new SceneObject("KamoKIDS").AddComponent<SdkRoot>());
        // The store type is known only at run time, so the generic loader is made by reflection
        // and needs a constructor without parameters.
        var loader = (IAssetDeliveryImplementation)Activator.CreateInstance(typeof(AssetBundleDataLoader<>).MakeGenericType(store))!;
        List<Bundle?> brought = [];
        loader.GetAssetBundle("runner", brought.Add);
        play.Step(10);
        Assert.NotEmpty(brought[0]!.AssetPaths.Concat(brought[0]!.ScenePaths));
        Assert.Equal(1, loader.GetDownloadProgress("runner"));

        loader.GetAssetBundle("dragons", brought.Add);
        play.Step(10);
        Assert.Null(brought[1]);
        Assert.False(loader.IsLoading("dragons"));
    }
}
