/*
 * Runs two real processes on one data folder and checks that the second ends without touching what
 * the first has saved. The first is driven through its standard input, and each printed line that
 * is read back proves that it has got that far.
 */
using System.Diagnostics;

namespace Tests;

public sealed class TwoStartsTests
{
    [Fact]
    public void A_second_start_leaves_the_running_game_its_progress_and_its_links()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using Process first = Start(folder);
        first.StandardInput.WriteLine("until object KamoKIDS within 20\nsave coins 500\nprint saved coins");
        // Waiting for this line makes sure that the first game is up and has its 500 coins before
        // the second starts.
        Assert.Equal("\"500\"", first.StandardOutput.ReadLine());

        using (Process second = Start(folder)) // it would play on with a copy of its own, and write that when it ends
        {
            second.StandardInput.WriteLine("until object KamoKIDS within 20\nsave coins 10\nprint saved coins");
            second.StandardInput.Close();
            // The second must leave its script unplayed: neither its 10 coins nor any other line
            // may appear.
            Assert.Equal("", second.StandardOutput.ReadToEnd());
            second.WaitForExit();
            Assert.Equal(0, second.ExitCode);
        }
        // The first game must still be the one that listens for links.
        Assert.True(LinkPipe.TryHandOver(folder, "gamehostdl://mylink"));

        first.StandardInput.WriteLine("print saved coins");
        Assert.Equal("\"500\"", first.StandardOutput.ReadLine());
        first.StandardInput.Close();
        first.WaitForExit();
        // Read only after the exit, when the progress has to be on disk.
        Assert.Contains("\"v\":\"500\"", File.ReadAllText(Path.Combine(folder, "files", "saved_data.json")));
        Directory.Delete(folder, recursive: true);
    }

    private static Process Start(string folder) => Process.Start(new ProcessStartInfo("dotnet",
        [typeof(Crownlings.Startup).Assembly.Location, "--window", "none", "--services", "none", "--data", folder, "--scene", "Meadow", "--script", "-"])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;
}
