using System.Diagnostics;

namespace Tests;

public sealed class TwoStartsTests
{
    [Fact]
    public async Task A_second_start_leaves_the_running_game_its_progress_and_its_links()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using Process first = Start(folder);
        await first.StandardInput.WriteLineAsync("until object KamoKIDS within 20\nsave coins 500\nprint saved coins");
        Assert.Equal("\"500\"", await first.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken));

        using (Process second = Start(folder)) // it would play on with a copy of its own, and write that when it ends
        {
            await second.StandardInput.WriteLineAsync("until object KamoKIDS within 20\nsave coins 10\nprint saved coins");
            second.StandardInput.Close();
            Assert.Equal("", await second.StandardOutput.ReadToEndAsync(TestContext.Current.CancellationToken));
            await second.WaitForExitAsync(TestContext.Current.CancellationToken);
            Assert.Equal(0, second.ExitCode);
        }
        Assert.True(LinkPipe.TryHandOver(folder, "gamehostdl://mylink"));

        await first.StandardInput.WriteLineAsync("print saved coins");
        Assert.Equal("\"500\"", await first.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken));
        first.StandardInput.Close();
        await first.WaitForExitAsync(TestContext.Current.CancellationToken);
        Assert.Contains("\"v\":\"500\"", await File.ReadAllTextAsync(Path.Combine(folder, "files", "saved_data.json"), TestContext.Current.CancellationToken));
        Directory.Delete(folder, recursive: true);
    }

    private static Process Start(string folder) => Process.Start(new ProcessStartInfo("dotnet",
        [typeof(Crownlings.Startup).Assembly.Location, "--window", "none", "--services", "none", "--data", folder, "--scene", "Meadow", "--script", "-"])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;
}
