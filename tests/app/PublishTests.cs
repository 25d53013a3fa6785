/*
 * Publishes the app into a temporary folder with the dotnet command, checks its assemblies, then
 * plays it from there as a process of its own. Run starts each process and hands back its exit
 * code and what it printed. The steps build on one another, and the last one spoils the published
 * folder, so nothing that needs a whole game may come after it.
 */
using System.Diagnostics;
using System.Reflection.PortableExecutable;
using System.Runtime.InteropServices;

namespace Tests;

public sealed class PublishTests : IDisposable
{
    // Outside the project: the game would find the project's content, too.
    private readonly string folder = Directory.CreateTempSubdirectory("crownlings to give away").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_folder_for_a_family_plays_by_itself_from_anywhere()
    {
        string game = Path.Combine(folder, "game"), project = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../app"));
        (int code, string said) = Run("dotnet", "", "publish", project, "-r", RuntimeInformation.RuntimeIdentifier, "-o", game, "-v", "quiet");
        Assert.True(code == 0, said);
        foreach (string part in (string[])["Engine.dll", "Castle.dll", "Crownlings.dll"])
        {
            using PEReader file = new(File.OpenRead(Path.Combine(game, "game", part)));
            // An assembly with only intermediate code has no such header; one that was compiled
            // ahead has it, with a size above zero.
            Assert.True(file.PEHeaders.CorHeader!.ManagedNativeHeaderDirectory.Size > 0, $"{part} is not compiled ahead");
        }

        // The script "-" is what Run writes to the standard input.
        string[] options = ["--data", Path.Combine(folder, "data"), "--stepped", "--window", "none", "--scene", "MainRoom", "--script", "-"];
        (code, said) = Run(Path.Combine(game, "Crownlings"), "household 3\nuntil scene MainRoom within 20\nwait 60\nprint scene\n", options);
        Assert.True(code == 0, said);
        Assert.Contains("\"scene\":\"MainRoom\"", said);

        // Copied in part, it ends with a word instead of a crash.
        File.Delete(Path.Combine(game, "game", "content", "built", "index"));
        Assert.Equal(1, Run(Path.Combine(game, "Crownlings"), "", options).Code);
    }

    /// <summary>
    /// Only the standard output is caught; errors that go to the other stream are missing from what
    /// is returned.
    /// </summary>
    private (int Code, string Said) Run(string program, string input, params string[] arguments)
    {
        using Process process = Process.Start(new ProcessStartInfo(program, arguments) { WorkingDirectory = folder, RedirectStandardInput = true, RedirectStandardOutput = true })!;
        process.StandardInput.Write(input);
        // Closing tells the program that no more lines will come; one that reads to the end would
        // otherwise wait forever.
        process.StandardInput.Close();
        // Read before the wait: a program that fills the pipe stops until somebody reads, and the
        // wait for its exit would never end.
        string said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, said);
    }
}
