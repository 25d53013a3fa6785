/*
 * Tests how a link reaches a game that already runs: LinkPipe.Open listens under a name that
 * belongs to the data folder, and TryHandOver returns whether a listener there took the text.
 * Links that are taken wait until the game's next step, which raises LinkOpened on the main
 * thread.
 */
using System.IO.Pipes;

namespace Tests;

public sealed class LinkPipeTests
{
    [Fact]
    public void A_second_start_hands_its_link_to_the_game_with_the_same_data()
    {
        List<(string Link, bool IsOnMainThread)> opened = [];
        using GamePlay play = GamePlay.Start(begin: () => Device.LinkOpened += link => opened.Add((link, MainThread.IsCurrent)));
        string folder = play.DataFolder;
        // Nobody listens yet, so a start at this point would have to open the game itself.
        Assert.False(LinkPipe.TryHandOver(folder, "gamehostdl://mylink"));
        using (LinkPipe.Open(folder))
        {
            foreach ((string text, bool isTaken) in new[]
            {
                ("gamehostdl://mylink?who=Zoë", true), ("file:///home", false), ("quit", false), ("a://b\nc://d", false),
                ("gamehostdl://" + new string('a', 3000), false), ("gamehostdl://mylink?count=2", true),
            })
            {
                Assert.Equal(isTaken, LinkPipe.TryHandOver(folder, text));
            }
            Assert.False(LinkPipe.TryHandOver(folder + "2", "gamehostdl://mylink"));
        }
        // The links were accepted above, yet none may be raised before the step.
        Assert.Empty(opened);
        play.Step();
        Assert.Equal([("gamehostdl://mylink?who=Zoë", true), ("gamehostdl://mylink?count=2", true)], opened);
        Assert.False(LinkPipe.TryHandOver(folder, "gamehostdl://mylink"));
    }

    [Fact]
    public void Whoever_leaves_before_the_answer_or_comes_by_another_path_keeps_nobody_out()
    {
        using GamePlay play = GamePlay.Start(begin: static () => { });
        // Another path to the same folder has to lead to the same pipe.
        string linked = play.DataFolder + "-linked";
        Directory.CreateSymbolicLink(linked, play.DataFolder);
        using (LinkPipe.Open(play.DataFolder))
        {
            using (NamedPipeClientStream hasty = new(LinkPipe.Name(play.DataFolder)))
            {
                hasty.Connect(1000);
                hasty.Write("gamehostdl://mylink\n"u8);
            }
            // The hasty client may still occupy the pipe, so the next one tries again for up to
            // ten seconds.
            Assert.True(SpinWait.SpinUntil(() => LinkPipe.TryHandOver(linked, "gamehostdl://mylink"), TimeSpan.FromSeconds(10)));
        }
        Directory.Delete(linked);
    }
}
