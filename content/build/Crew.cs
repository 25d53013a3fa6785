using System.Diagnostics;
using Engine;

namespace ContentBuild;

/// <summary>
/// Copies of this program that make files side by side, one for each core. Threads of a single one would wait for each other: while it
/// collects its memory, and at locks of the drawing library.
/// </summary>
/// <param name="call">Starts one. It reads what it is to make, a line each, and answers with a word for each line.</param>
internal sealed class Crew(Func<Process> call)
{
    /// <summary>For fewer pieces of work nobody is called.</summary>
    public const int LEAST = 100;

    /// <summary>What the program is told when it is to be one of them.</summary>
    public const string HELP = "help";

    private const string MADE = "made", FAILED = "failed";

    /// <summary>Has pieces of work made, in their order. The answer tells of each whether it is.</summary>
    public bool[] Make(BuiltFile[][] pieces, Progress progress)
    {
        bool[] isMade = new bool[pieces.Length];
        int next = -1;
        Thread[] callers = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(_ => new Thread(Lead))];
        foreach (Thread caller in callers) caller.Start();
        foreach (Thread caller in callers) caller.Join();
        return isMade;

        void Lead()
        {
            using Process helper = call();
            try
            {
                while (Interlocked.Increment(ref next) is var i && i < pieces.Length)
                {
                    helper.StandardInput.WriteLine(string.Join('\t', pieces[i].Select(static file => $"{file.Output}\t{file.Key}")));
                    if (helper.StandardOutput.ReadLine() is not { } answer) break;
                    if (isMade[i] = answer == MADE) progress.Add();
                }
                helper.StandardInput.Close();
            }
            catch (IOException) { } // it has ended
            helper.WaitForExit();
        }
    }

    /// <summary>The other end: makes what is asked for until nothing more comes.</summary>
    public static void Help(ContentTree tree, IReadOnlyList<IContentMaker> makers)
    {
        Dictionary<string, BuildStep> steps = makers.AsParallel().SelectMany(Plan).ToDictionary(static step => step.Output);
        while (Console.ReadLine() is { } line)
        {
            string answer = MADE;
            try
            {
                foreach (string[] file in line.Split('\t').Chunk(2)) Builder.Make(tree, steps[file[0]], file[1]);
            }
            catch (Exception) { answer = FAILED; } // whoever asked makes it again and names the mistake
            Console.WriteLine(answer);
        }

        BuildStep[] Plan(IContentMaker maker)
        {
            try { return [.. maker.Plan(tree)]; }
            catch (ContentError) { return []; } // whoever asks names it, and asks for nothing of this maker
        }
    }
}
