/*
 * Draws one page of text styles and partly filled images into a picture for a person to look at.
 * It asserts nothing and fails only if something on the way throws. The page is built first, then
 * one step brings it up to date, and only then is it drawn and written out as a PNG.
 */
namespace Tests;
public sealed class LookTests
{
    [Fact]
    public void Look()
    {
        Offscreen.Begin(1280, 720);
        Canvas canvas = Canvas.Create("Page");
        // The zeros do not matter, as Fill stretches the image over the page.
        Image back = canvas.Transform.Add<Image>("Back", 0, 0, 0, 0); back.RectTransform.Fill(); back.Color = Color.Parse("#FFF0D8");
        float y = 650;
        foreach ((float size, string text) in new (float, string)[] { (36, "Small text, 17 pixels high: The princess sleeps in her bed. 0123456789"), (48, "Text with <color=#FF5D92>colour</color>, <b>bold letters</b> and <size=140%>size</size>"), (64, "Wählen Sie ein Kleid – Принцесса – お姫さま – Βασίλισσα"), (110, "Crownlings 1,250") })
        {
            Label label = canvas.Transform.Add<Label>("Text", 0, y, 2500, 200);
            label.FontSize = size; label.Text = text; label.Color = Color.Parse("#4B2146");
            // Moves down by the line's own size: after the first text of 36 it is 36 * 1.5 + 20 =
            // 74, from 650 to 576.
            y -= size * 1.5f + 20;
        }
        Label title = canvas.Transform.Add<Label>("Title", 0, 150, 2500, 300);
        title.FontSize = 200; title.Text = "Outlined"; title.OutlineWidth = 12; title.OutlineColor = Color.Parse("#7a1f54"); title.ShadowOffset = new Vector2(0, -16); title.ShadowColor = Color.Parse("#3a145880");
        Label box = canvas.Transform.Add<Label>("Box", -700, -300, 700, 400);
        box.FontSize = 50; box.Align = TextAlign.Left; box.Place = TextPlace.Top; box.Color = Color.Parse("#4B2146"); box.Text = "A longer text wraps at the edge of its box, and whatever is left over ends in dots because there is no more room for it here at all, and so on and on, for ever and ever, amen, says the mouse.";
        box.Overflow = TextOverflow.Ellipsis;
        // Has the place and size of the label above, so the picture shows where the text should
        // wrap and end.
        Image behind = canvas.Transform.Add<Image>("B", -700, -300, 700, 400); behind.Color = Color.Parse("#FF7AA840");
        Image clock = canvas.Transform.Add<Image>("C", 100, -300, 300, 300); clock.Kind = ImageKind.Filled; clock.FillFrom = FillFrom.ClockwiseFromTop; clock.FillAmount = 0.7f; clock.Color = Color.Parse("#27A0A6");
        Image bar = canvas.Transform.Add<Image>("D", 700, -300, 500, 60); bar.Kind = ImageKind.Filled; bar.FillAmount = 0.4f; bar.Color = Color.Parse("#6D3FAE");
        GameLoop.Step(0.02);
        RenderTexture picture = new(1280, 720);
        Drawing.DrawFrame(picture);
        // Replaces the picture of an earlier run. The folder must exist already, as WriteAllBytes
        // does not create it.
        File.WriteAllBytes("/tmp/shots/look.png", picture.ToPng());
    }
}
