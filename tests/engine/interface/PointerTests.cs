/*
 * Plays whole gestures against small interfaces and checks which object hears them. Each test
 * builds its scene in the begin callback, looks the objects up by type or name, and then sends
 * taps, presses and drags in screen pixels. Canvas sizes are in units, 1536 to the 720 pixels of
 * screen height, so a pixel is about 2.13 units. Clicks are gathered in counters or lists that
 * live through the whole test, so the expected values add up from gesture to gesture.
 */
namespace Tests;

public sealed class PointerTests
{
    /// <summary>
    /// The button sits on the same object as its picture, so one name leads a tap to both.
    /// </summary>
    private static Button AddButton(Transform parent, string name, float x, float y, float width = 300, float height = 200)
    {
        Image picture = parent.Add<Image>(name, x, y, width, height);
        return picture.AddComponent<Button>();
    }

    [Fact]
    public void The_foremost_element_is_pressed_and_a_locked_one_still_swallows_the_finger()
    {
        List<string> clicked = [];
        using GamePlay play = GamePlay.Start(begin: () =>
        {
            Canvas low = Canvas.Create("Low"), high = Canvas.Create("High", 5);
            AddButton(low.Transform, "Below", 0, 0).Clicked.Add(() => clicked.Add("below"));
            AddButton(high.Transform, "Above", 0, 0).Clicked.Add(() => clicked.Add("above"));
            high.AddComponent<CanvasGroup>();
        });
        CanvasGroup group = play.Find<CanvasGroup>();

        play.Tap("Above");
        // A group that is not interactable mutes its button but still catches the tap, so nothing
        // reaches the button below. Only with blocksInput off does the finger pass through.
        group.interactable = false;
        play.Tap("Above");
        group.blocksInput = false;
        play.Tap("Above");
        Assert.Equal(["above"], clicked); // a tap of the same row, which is not meant for what lies behind
        // The pause ends the row of taps, so the next one counts afresh. It still aims at the
        // place of "Above", where "Below" lies too, and now reaches the latter.
        play.Wait(0.35f);
        play.Tap("Above");

        Assert.Equal(["above", "below"], clicked);
    }

    [Fact]
    public void A_button_that_shrinks_under_a_finger_on_its_edge_is_clicked_by_it_but_not_by_one_that_slides_off()
    {
        int clicks = 0;
        using GamePlay play = GamePlay.Start(begin: () =>
        {
            Button button = Canvas.Create("Page").Transform.Add<Button>("Cell", 0, 0, 300, 200);
            button.Transform.Add<Image>("Picture", 0, 0, 300, 200);
            button.Clicked.Add(() => clicks++);
        });
        RectTransform picture = play.Find<Image>().RectTransform;
        Rect area = Canvases.PixelsOf(picture);
        // Counts run on over the rounds. The picture is about 141 pixels wide, so shrinking to
        // 0.85 draws its edge in by some 10.5 pixels and leaves the finger outside. Slides of 0
        // and 1 stay within the old edge and click; 9 ends 7 pixels beyond it and does not.
        foreach ((float slide, int expected) in (ReadOnlySpan<(float, int)>)[(0, 1), (1, 2), (9, 2)])
        {
            play.Do(FormattableString.Invariant($"press {area.Max.X - 2} 360"));
            picture.LocalScale = new Vector3(0.85f);
            play.Do(FormattableString.Invariant($"move {area.Max.X - 2 + slide} 360"));
            play.Release();
            // The area was measured once at full size, so the picture must have that size again
            // before the next press.
            picture.LocalScale = Vector3.One;
            Assert.Equal(expected, clicks);
        }
    }

    [Fact]
    public void A_drag_over_a_list_scrolls_it_and_clicks_none_of_its_buttons()
    {
        int clicks = 0;
        using GamePlay play = GamePlay.Start(begin: () =>
        {
            Canvas canvas = Canvas.Create("Page");
            ScrollView list = canvas.Transform.Add<ScrollView>("List", 0, 0, 600, 800);
            list.AddComponent<RectMask>();
            list.AddComponent<Image>();
            list.hasInertia = false;
            RectTransform content = (RectTransform)new SceneObject("Content", list.Transform).Transform;
            content.SizeDelta = new Vector2(600, 2000);
            // Hung by its top edge, the content stands at Y 0 when the list is at its upper end,
            // and Y grows as it scrolls on.
            content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0.5f, 1);
            list.Content = content;
            for (int i = 0; i < 10; i++) AddButton(content, $"Item{i}", 0, 900 - i * 200, 600, 190).Clicked.Add(() => clicks++);
        });
        ScrollView list = play.Find<ScrollView>();

        play.Do("drag 640 500 to 640 312 in 0.4");
        // The finger travels 188 pixels, about 401 units, but the expectation leaves out some 8
        // pixels of it and comes to about 383. Without inertia the content rests where the finger
        // left it.
        Assert.Equal(400 - 8 * 1536f / 720, list.Content!.AnchoredPosition.Y, 2f);
        Assert.Equal(0, clicks);
        // Item0 ends 195 units below the top of the content, so a scroll of 383 takes it wholly
        // out of the mask and it has no visible middle. Item3, from 605 to 795, is still in view
        // and can be tapped.
        Assert.Null(play.Find<Image>("Item0").ScreenMiddle);

        play.Tap("Item3");
        Assert.Equal(1, clicks);

        play.Do("drag 640 200 to 640 600 in 0.3"); // beyond the upper end: it springs back
        play.Wait(1);
        Assert.Equal(1, list.NormalizedPosition.Y, 0.001f);
    }

    private sealed class Apple : Component, IPointerClick, IDrag
    {
        public List<string> heard = [];

        public void OnPointerClick(Pointer pointer) => heard.Add("click");
        public void OnDragBegin(Pointer pointer) => heard.Add("begin");
        /// <summary>
        /// With the camera at z -10, a depth of 10 puts the thing on the plane z = 0.
        /// </summary>
        public void OnDrag(Pointer pointer) => Position = pointer.Camera!.ScreenToWorld(pointer.Position, 10);
        public void OnDragEnd(Pointer pointer) => heard.Add("end");
    }

    [Fact]
    public void Things_of_the_world_are_clicked_and_dragged_where_no_canvas_covers_them()
    {
        using GamePlay play = GamePlay.Start(begin: () =>
        {
            SceneObject eye = new("Camera");
            eye.Transform.LocalPosition = new Vector3(0, 0, -10);
            eye.AddComponent<Camera>();
            SceneObject tray = new("Tray"), apple = new("Apple", tray.Transform);
            tray.AddComponent<RectCollider>().Size = new Vector2(20, 3);
            tray.AddComponent<Apple>();
            apple.Transform.LocalPosition = new Vector3(0, 0, 1); // at its back
            apple.AddComponent<CircleCollider>();
            apple.AddComponent<Apple>();
            Canvas.Create("Page").Transform.Add<Image>("Cloud", 600, 0, 300, 300);
        });
        Apple apple = play.Find<Apple>("Apple"), tray = play.Find<Apple>("Tray");

        // The apple hears this tap although the tray's collider lies nearer to the camera: the
        // child goes before its parent.
        play.Do("tap 640 360");
        play.Do("drag 640 360 to 900 360 in 0.2");
        play.Do("tap 900 360"); // it lies under the cloud now
        Assert.Equal(["click", "begin", "end"], apple.heard);
        // The pointer ended 260 pixels right of the middle, and 80 pixels make one unit of the
        // world: 3.25.
        Assert.Equal(260 / 80f, apple.Position.X, 0.01f);
        // With the apple dragged away, the same spot now belongs to the tray.
        play.Do("tap 640 360");
        Assert.Equal(["click"], tray.heard);
    }

    [Fact]
    public void The_first_movement_decides_which_of_two_nested_lists_scrolls()
    {
        using GamePlay play = GamePlay.Start(begin: () =>
        {
            Canvas canvas = Canvas.Create("Page");
            ScrollView page = AddList(canvas.Transform, "PageList", new Vector2(1200, 1200), new Vector2(1200, 3000));
            ScrollView row = AddList(page.Content!, "Row", new Vector2(1200, 400), new Vector2(3000, 400));
            row.RectTransform.AnchorMin = row.RectTransform.AnchorMax = new Vector2(0.5f, 1);
            // Half of the page's 1200 units down, the row lies across the middle of the screen, so
            // both drags begin on it.
            row.RectTransform.AnchoredPosition = new Vector2(0, -600);
            (row.isHorizontal, row.isVertical) = (true, false);
        });
        ScrollView page = play.Find<ScrollView>("PageList"), row = play.Find<ScrollView>("Row");

        // 100 pixels sideways against 30 upwards gives the drag to the row; the page must not move
        // at all, not even by the 30.
        play.Do("drag 700 360 to 600 330 in 0.2");
        Assert.True(row.Content!.AnchoredPosition.X < -150 && page.Content!.AnchoredPosition.Y == 0);
        float there = row.Content.AnchoredPosition.X;
        // Now the upward part is the larger one, so the page takes the drag although it begins on
        // the row.
        play.Do("drag 700 360 to 670 260 in 0.2");
        Assert.True(page.Content.AnchoredPosition.Y > 150 && row.Content.AnchoredPosition.X == there);

        static ScrollView AddList(Transform parent, string name, Vector2 seen, Vector2 whole)
        {
            ScrollView list = parent.Add<ScrollView>(name, 0, 0, seen.X, seen.Y);
            list.AddComponent<Image>();
            list.hasInertia = false;
            RectTransform content = (RectTransform)new SceneObject("Content", list.Transform).Transform;
            content.SizeDelta = whole;
            content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0, 1);
            list.Content = content;
            return list;
        }
    }
}
