/*
 * Plays the gallery scenes by name and by screen position through GamePlay, then reads the
 * widgets' state. Each test starts its own run and lets the scene settle for a few frames before
 * it acts. The last test compares the line breaks of texts with and without a window.
 */
namespace Tests;

/// <summary>Uses every widget of the gallery as a player would.</summary>
public sealed class GalleryTests
{
    [Fact]
    public void Every_widget_answers_fingers_and_keys()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryWidgets");
        play.Until("object Widgets");
        play.Step(5);

        play.Tap("PlayButton");
        play.Tap("LockedButton");
        // One tap and not two: the locked button must not count.
        play.Do("expect Clicks.GalleryCounter.Taps == 1");

        play.Tap("Switch");
        Assert.False(play.Find<Toggle>().IsOn);

        play.Do("drag Way/Knob to Slider/Way in 0.3");
        // The knob is dropped on the middle of the way, which is 0.5, and the progress bar has to
        // follow the slider.
        Assert.Equal(0.5f, play.Find<Slider>().Value, 0.02f);
        Assert.Equal(0.5f, play.Find<ProgressBar>().Value, 0.02f);

        play.Tap("Choice");
        play.Tap("Choice2");
        Assert.Equal((2, "Ranch", false), (play.Find<Dropdown>().Value, play.Find<Label>("Choice/Caption").Text, play.Find<Dropdown>().IsOpen));
        play.Tap("Choice");
        play.Tap("PlayButton"); // beside the open list: only closes it
        play.Do("expect Clicks.GalleryCounter.Taps == 1");
        Assert.False(play.Find<Dropdown>().IsOpen);
    }

    [Fact]
    public void A_list_of_sixty_gets_by_with_a_few_cells()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryWidgets");
        play.Until("object Widgets");
        play.Step(5);
        RecyclingList list = play.Find<RecyclingList>();
        int cells = list.Cells.Count;
        Assert.InRange(cells, 6, 14);

        // 25 drags of 450 pixels are more than enough for the whole list. The wait afterwards lets
        // it come to rest before its place is measured.
        for (int i = 0; i < 25; i++) play.Do("drag 1060 600 to 1060 150 in 0.1");
        play.Wait(2);
        // Items count from 0, so the last of sixty is 59. The cells are handed on from item to
        // item, so their number may grow by two at most.
        Assert.Equal(59, ((GalleryCell)list.Cells[^1]).item);
        Assert.Equal(0, list.scroll.NormalizedPosition.Y, 0.001f);
        Assert.InRange(list.Cells.Count, cells, cells + 2);

        for (int i = 0; i < 25; i++) play.Do("drag 1060 150 to 1060 600 in 0.1");
        play.Wait(2);
        // Back at the top, the cells must stand in the order of their items again, from 0 without
        // a gap.
        Assert.Equal(Enumerable.Range(0, list.Cells.Count), list.Cells.Select(cell => ((GalleryCell)cell).item));
        Assert.Equal(0, list.scroll.Content!.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void Nothing_is_laid_out_while_nothing_changes()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryWidgets");
        play.Until("object Widgets");
        // The first second lets the layout finish; the runs counted after it must not grow in the
        // next.
        play.Wait(1);
        int runs = Layouts.Runs;
        play.Wait(1);
        Assert.Equal(runs, Layouts.Runs);
    }

    [Fact]
    public void Texts_break_alike_with_and_without_a_window()
    {
        List<string>[] seen = [[], []];
        for (int drawn = 0; drawn < 2; drawn++)
        {
            // Both rounds use the same size of 1024 by 768, since the width decides where a line
            // breaks.
            if (drawn == 1) Offscreen.Begin(1024, 768);
            else Engine.Run.Begin(new RunOptions { IsStepped = true, Width = 1024, Height = 768 });
            SceneLoader.Load("GalleryText");
            for (int frame = 0; frame < 3; frame++)
            {
                GameLoop.Step(0.02);
                Drawing.DrawFrame();
                GameLoop.End();
            }
            foreach (Label label in SceneObject.FindAll<Label>())
                seen[drawn].Add($"{label.Object.Path} {Canvases.PixelsOf(label.RectTransform)} {string.Join(' ', label.Layout.Lines.ToArray())}");
        }
        // Two empty lists would be equal, too.
        Assert.NotEmpty(seen[0]);
        Assert.Equal(seen[0], seen[1]);
    }
}
