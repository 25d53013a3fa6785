/*
 * Checks snapshots, with which a tester keeps a state of the game and returns to it, on the device
 * or through the service. Start collects the texts of both message events in one list, so its last
 * entry tells how the latest action ended. Local actions finish inside the call; online ones need
 * a login first and then steps until the service has answered. Several tests make an action fail
 * and check that the current game and the kept snapshots stay as they were.
 */
using KamoKIDS;
using KamoKIDS.SavedDataManager;
using Services;

namespace Tests;

public sealed class SnapshotTests : WithServices
{
    private readonly List<string> told = [];

    private GamePlay Start() => GamePlay.Start(services: Services.Address, begin: () =>
    {
        GameSnapshotController.MessageEvent += message => told.Add(message.text);
        GameSnapshotController.NotAuthenticatedActionEvent += message => told.Add(message.text);
        new SceneObject("KamoKIDS").AddComponent<SdkRoot>();
    });

    [Fact]
    public void A_tester_goes_back_to_a_kept_game_without_a_new_start()
    {
        using GamePlay play = Start();
        string picture = Path.Combine(Device.FilesFolder, "pictures", "a.png");
        Directory.CreateDirectory(Path.GetDirectoryName(picture)!);
        File.WriteAllText(picture, "first");
        SavedData.SetString("coins", "7");
        GameSnapshotController.CreateSnapshot("rich", SnapshotStorageType.Local);
        SavedData.SetString("coins", "0");
        SavedData.SetString("new", "1");
        File.WriteAllText(picture, "second");
        // This folder is made after the snapshot, so loading must remove it together with all that
        // it holds.
        string fetched = Path.Combine(Device.FilesFolder, "fetched");
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(fetched, "games_1", "bear")).FullName, "icon.png"), "later");
        // The changed values are on disk by now, so loading has to replace the files as well as
        // the values in memory.
        play.Wait(2);

        GameSnapshotController.Load(Assert.Single(GameSnapshotController.GetLocalSnapshots()));
        Assert.Equal(("7", null, "first"), (SavedData.GetString("coins", null), SavedData.GetString("new", null), File.ReadAllText(picture)));
        // Loading counts as a new session although the game was not started again.
        Assert.Equal(2, SavedData.session_num);
        Assert.Equal("Loaded 'rich'", told[^1]);
        Assert.False(Directory.Exists(fetched)); // an empty folder would pass for what it held

        // The open stream shares the file with nobody, so the copy fails. The older snapshot of
        // the same name must survive this, as the load below shows. FileMode.Create also empties
        // the picture.
        using (new FileStream(picture, FileMode.Create, FileAccess.Write, FileShare.None)) GameSnapshotController.CreateSnapshot("rich", SnapshotStorageType.Local); // cannot be read now
        Assert.Equal("Failed creating snapshot. Check console for details.", told[^1]);
        GameSnapshot kept = Assert.Single(GameSnapshotController.GetLocalSnapshots());
        // Now the kept picture is locked, and the load must fail without changing a value. Once
        // the lock is gone, the same snapshot loads and restores the picture emptied above.
        using (new FileStream(Path.Combine(kept.path, "pictures", "a.png"), FileMode.Open, FileAccess.Write, FileShare.None)) GameSnapshotController.Load(kept);
        Assert.Equal(("7", "Failed to load 'rich'"), (SavedData.GetString("coins", null), told[^1]));
        GameSnapshotController.Load(kept);
        Assert.Equal("first", File.ReadAllText(picture));

        // Unreadable saved data inside a snapshot must be noticed before it replaces the current
        // values.
        File.WriteAllText(Path.Combine(GameSnapshotController.snapshots_folder_path, "rich", "saved_data.json"), "{damaged");
        GameSnapshotController.Load(GameSnapshotController.GetLocalSnapshots()[0]);
        Assert.Equal(("7", "Failed to load 'rich'"), (SavedData.GetString("coins", null), told[^1]));

        string cache = Path.Combine(Device.FilesFolder, "cache");
        // Delete without the recursive flag throws if the folder holds something, so this also
        // shows that the actions above left nothing in the cache.
        Directory.Delete(cache);
        File.WriteAllText(cache, ""); // now nothing can be prepared
        GameSnapshotController.Load(kept);
        GameSnapshotController.CreateSnapshot("poor", SnapshotStorageType.Local);
        Assert.Equal(["Failed to load 'rich'", "Failed creating snapshot. Check console for details."], told[^2..]);
    }

    /// <summary>
    /// Below the snapshots folder, an empty name and "." mean that folder itself, while ".." and
    /// "a/../.." lead to the one above it.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(".")]
    [InlineData("..")]
    [InlineData("a/../..")]
    public void A_name_that_leads_elsewhere_is_refused(string name)
    {
        using GamePlay play = Start();
        GameSnapshotController.CreateSnapshot("good", SnapshotStorageType.Local);
        GameSnapshotController.CreateSnapshot(name, SnapshotStorageType.Local);
        // Keeping "good" succeeded without a message, so the refusal is the sole entry.
        Assert.Equal([$"'{name}' is no name for a snapshot."], told);
        Assert.Single(GameSnapshotController.GetLocalSnapshots());
    }

    [Fact]
    public void Testers_share_games_once_they_have_logged_in()
    {
        using GamePlay play = Start();
        play.Step(10);
        // Counted after the requests of the start. The same number below shows that the refusal
        // came before anything was sent.
        int before = Services.Requests.Count;
        GameSnapshotController.CreateSnapshot("shared", SnapshotStorageType.Online);
        play.Step(5);
        Assert.Equal(["Not authenticated"], told);
        Assert.Equal(before, Services.Requests.Count);

        string? answer = null;
        // The task is not awaited, because the steps below let it go on. Its result arrives in the
        // captured variable.
        _ = LogIn("wrong");
        play.Step(5);
        Assert.Equal(("failed", false), (answer, GameSnapshotController.HasSessionToken()));
        _ = LogIn(Services.Tester.Password);
        play.Step(5);

        // Quotes in the name make it fail inside the call, before a step has run.
        GameSnapshotController.CreateSnapshot("\"shared\"", SnapshotStorageType.Online);
        Assert.Equal("Failed creating snapshot. Check console for details.", told[^1]);
        SavedData.SetString("coins", "7");
        // The colons in this file name and in the snapshot's name must both get through the
        // upload.
        File.WriteAllText(Path.Combine(Device.FilesFolder, "_14:05_logs.txt"), "kept by a tester");
        GameSnapshotController.CreateSnapshot("shared at 14:05", SnapshotStorageType.Online);
        Assert.Empty(GameSnapshotController.GetLocalSnapshots()); // nothing lies about if the game ends before the service has answered
        play.Step(10);
        Assert.Equal("Successfully uploaded game snapshot to server.", told[^1]);
        SavedData.SetString("coins", "0");
        IReadOnlyList<GameSnapshot> found = [];
        _ = Look();
        play.Step(5);
        GameSnapshot shared = Assert.Single(found);

        // The list still works but the file arrives broken, so coins must stay at "0". After
        // clearing, the same snapshot object can be loaded.
        Services.Failures.Set("/snapshots/saved_data_manager/file", Failure.BrokenText);
        GameSnapshotController.Load(shared);
        play.Step(10);
        Assert.Equal(("0", "Failed to load 'shared at 14:05'"), (SavedData.GetString("coins", null), told[^1]));
        Services.Failures.Clear();
        GameSnapshotController.Load(shared);
        play.Step(10);
        Assert.Equal(("7", "Loaded 'shared at 14:05' snapshot"), (SavedData.GetString("coins", null), told[^1]));

        GameSnapshot? deleted = null;
        GameSnapshotController.OnSnapshotDeletedEvent += snapshot => deleted = snapshot;
        GameSnapshotController.RemoveSnapshot(shared);
        play.Step(5);
        // The event must hand over the very object that was removed, not an equal one.
        Assert.Same(shared, deleted);
        Assert.DoesNotContain(Services.Requests, request => request.ToString().Contains(Services.Tester.Password));

        // The answer itself can be null, which leaves the status null as well.
        async Task LogIn(string password) => answer = (await GameSnapshotController.Authenticate(Services.Tester.Name, password))?.status;
        async Task Look() => found = await GameSnapshotController.GetSnapshots(SnapshotStorageType.Online);
    }
}
