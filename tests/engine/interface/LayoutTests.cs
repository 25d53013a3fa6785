/*
 * Tests where canvases, lines and grids place what they hold, with expected numbers that follow
 * from sizes, padding and spacing. Most tests build a small page in code and lay it out at once
 * with LayOutNow; later changes are picked up by a step of the game loop. Run.Begin comes first in
 * each of them.
 */
namespace Tests;

public sealed class LayoutTests
{
    [Theory]
    [InlineData(1280, 720, 2730.67f)]
    [InlineData(1024, 768, 2048)]
    [InlineData(1680, 720, 3584)]
    public void A_canvas_fits_its_height_and_keeps_corners_in_the_corners(int width, int height, float canvasWidth)
    {
        Engine.Run.Begin(new RunOptions { IsStepped = true, Width = width, Height = height });
        SceneObject eye = new("Camera");
        eye.Transform.LocalPosition = new Vector3(3, 2, -10);
        // Both ways of showing a canvas, without a camera and with one that stands off centre,
        // must give the same pixels.
        foreach (Camera? camera in new[] { null, eye.AddComponent<Camera>() })
        {
            Canvas canvas = Canvas.Create("Page");
            canvas.camera = camera;
            RectTransform corner = canvas.Transform.Add<Image>("Corner", -50, 50, 100, 100).RectTransform;
            // Anchored to the lower right, with its middle 50 units in from both edges, so the
            // square of 100 touches the corner.
            corner.AnchorMin = corner.AnchorMax = new Vector2(1, 0);
            GameLoop.Step(0.02);

            Assert.Equal(new Vector2(canvasWidth, 1536), canvas.RectTransform.Size, (a, b) => Vector2.Distance(a, b) < 0.1f);
            // A canvas is 1536 units high whatever the window: at 1280 by 720 it is 1280 * 1536 /
            // 720 = 2730.67 wide, and the square covers 46.875 pixels.
            float pixel = height / 1536f;
            Rect seen = Canvases.PixelsOf(corner);
            Assert.Equal(new Vector2(width - 100 * pixel, 0), seen.Min, (a, b) => Vector2.Distance(a, b) < 0.1f);
            Assert.Equal(100 * pixel, seen.Width, 0.05f);
        }
    }

    [Fact]
    public void Columns_share_their_room_and_grow_with_what_they_hold()
    {
        Engine.Run.Begin(new RunOptions { IsStepped = true });
        Canvas canvas = Canvas.Create("Page");
        LineLayout column = canvas.Transform.Add<LineLayout>("Column", 0, 0, 400, 100);
        column.IsVertical = column.FitsHeight = true;
        column.Padding = new Vector4(10, 20, 10, 20);
        column.Spacing = new Vector2(0, 5);
        RectTransform first = column.Transform.Add<Image>("First", 0, 0, 100, 50).RectTransform;
        Label text = column.Transform.Add<Label>("Text", 0, 0, 100, 50);
        text.Text = "Once upon a time an egg lay in a golden cup";
        Layouts.LayOutNow();

        // 380 is the column's width of 400 less 10 of padding on each side. More than 100 high
        // means that the text has wrapped.
        float height = text.PreferredSize(380).Y;
        Assert.True(height > 100);
        Assert.Equal(20 + 50 + 5 + height + 20, column.RectTransform.Size.Y, 0.01f);
        Assert.Equal(column.RectTransform.Rect.Max.Y - 20, first.LocalPosition.Y + 25, 0.01f);

        text.Text = "Short";
        GameLoop.Step(0.02);
        // 95 is the padding of 20 + 20, the image's 50 and the gap of 5.
        Assert.Equal(95 + text.PreferredHeight, column.RectTransform.Size.Y, 0.01f);

        first.Object.Active = false;
        GameLoop.Step(0.02);
        // An inactive child gives up its gap along with its height, which leaves the padding of
        // 40.
        Assert.Equal(40 + text.PreferredHeight, column.RectTransform.Size.Y, 0.01f);
    }

    [Theory]
    [InlineData(ChildAlign.UpperLeft, 50)]
    [InlineData(ChildAlign.UpperCenter, 105)]
    [InlineData(ChildAlign.UpperRight, 160)]
    public void The_last_row_of_a_grid_stands_where_the_whole_does(ChildAlign align, float middle)
    {
        Engine.Run.Begin(new RunOptions { IsStepped = true });
        GridLayout grid = Canvas.Create("Page").Transform.Add<GridLayout>("Grid", 0, 0, 210, 210);
        (grid.Columns, grid.Spacing, grid.ChildAlign) = (2, new Vector2(10), align);
        // The third cell is alone in the second row. Two cells of 100 and a gap of 10 fill the
        // 210, so its middle is at 50, 105 or 160; the size of 1 given here does not count.
        for (int i = 0; i < 3; i++) grid.Transform.Add<Image>("Cell", 0, 0, 1, 1);
        Layouts.LayOutNow();
        Assert.Equal(middle, ((RectTransform)grid.Transform[2]).AnchoredPosition.X, 0.01f);
    }

    [Theory]
    [InlineData(2, 300, 145)]
    [InlineData(0, 300, 93.33f)]
    [InlineData(0, 260, 125)]
    public void Cells_that_fill_their_grid_share_its_width(int columns, float width, float cell)
    {
        Engine.Run.Begin(new RunOptions { IsStepped = true });
        GridLayout grid = Canvas.Create("Page").Transform.Add<GridLayout>("Grid", 0, 0, width, 400);
        (grid.Columns, grid.Spacing, grid.FillsAcross) = (columns, new Vector2(10), true);
        // Each width is what the gaps leave, shared by the columns: (300 - 10) / 2 = 145. With 0
        // the grid picks the number itself, three at 300 for (300 - 20) / 3 = 93.33 and two at 260
        // for 125.
        for (int i = 0; i < 4; i++) grid.Transform.Add<Image>("Cell", 0, 0, 1, 1);
        Layouts.LayOutNow();
        Assert.Equal(cell, ((RectTransform)grid.Transform[0]).Size.X, 0.01f);
    }
}
