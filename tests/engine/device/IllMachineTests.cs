/*
 * Starts the real game in a process of its own, with an error stream that refuses every write and
 * a temporary folder that does not exist, and expects a short script to play through all the same.
 */
using System.Diagnostics;

namespace Tests;

public sealed class IllMachineTests
{
    [Fact]
    public void The_game_plays_though_nothing_can_be_logged_and_the_temporary_folder_is_gone()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "only Linux has a device that is always full");
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // The shell is needed for the redirection to /dev/full; the quotes keep paths with spaces
        // in one piece.
        string game = $"'{typeof(Crownlings.Startup).Assembly.Location}' --window none --services none --data '{folder}' --scene Meadow --script -";
        using Process play = Process.Start(new ProcessStartInfo("sh", ["-c", $"dotnet {game} 2>/dev/full"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment = { ["TMPDIR"] = Path.Combine(folder, "gone") },
        })!;
        play.StandardInput.WriteLine("until scene Meadow within 20\nsave coins 5\nprint saved coins");
        play.StandardInput.Close();
        // The whole output must be this one line, so a complaint on standard output fails the test
        // too.
        Assert.Equal("\"5\"\n", play.StandardOutput.ReadToEnd());
        play.WaitForExit();
        Assert.Equal(0, play.ExitCode);
        Directory.Delete(folder, recursive: true);
    }
}
