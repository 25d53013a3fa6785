namespace Tests;

public sealed class PointerTests
{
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
        group.interactable = false;
        play.Tap("Above");
        group.blocksInput = false;
        play.Tap("Above");

        Assert.Equal(["above", "below"], clicked);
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
            content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0.5f, 1);
            list.Content = content;
            for (int i = 0; i < 10; i++) AddButton(content, $"Item{i}", 0, 900 - i * 200, 600, 190).Clicked.Add(() => clicks++);
        });
        ScrollView list = play.Find<ScrollView>();

        play.Do("drag 640 500 to 640 312 in 0.4");
        Assert.Equal(400 - 8 * 1536f / 720, list.Content!.AnchoredPosition.Y, 2f);
        Assert.Equal(0, clicks);
        Assert.Null(play.Find<Image>("Item0").ScreenMiddle);

        play.Tap("Item3");
        Assert.Equal(1, clicks);

        play.Do("drag 640 200 to 640 600 in 0.3"); // beyond the upper end: it springs back
        play.Wait(1);
        Assert.Equal(1, list.NormalizedPosition.Y, 0.001f);
    }
}
