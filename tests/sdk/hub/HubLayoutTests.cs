/*
 * Checks the hub's small tools for layout and input: rows and columns, placing by window shape,
 * the wording of times, swipes and password rules. The layout tests build bare parts with Make,
 * add the component under test, and let a few steps pass before they measure, since the components
 * do their work as the game steps. The remaining tests call a function or drag across a part and
 * compare what is told.
 */
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.UI;

namespace Tests;

public sealed class HubLayoutTests
{
    /// <summary>
    /// Without a parent the part gets a canvas of its own. The pivot at the upper left makes
    /// LocalPosition.X the part's left edge, on which the sums below rely.
    /// </summary>
    private static RectTransform Make(float width, float height, Transform? parent = null)
    {
        RectTransform made = (RectTransform)new SceneObject("Part", parent.OrNone ?? Canvas.Create("Page").Transform).Transform;
        (made.Pivot, made.SizeDelta) = (new Vector2(0, 1), new Vector2(width, height));
        return made;
    }

    [Fact]
    public void Rows_and_columns_are_as_long_as_what_is_shown_in_them()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        RectTransform row = Make(0, 50), column = Make(50, 0);
        RectTransform[] inRow = [Make(100, 50, row), Make(100, 50, row), Make(100, 50, row)];
        Make(50, 40, column);
        SimpleHorizontalLayout across = row.Object.AddComponent<SimpleHorizontalLayout>();
        (across.leftPadding, across.rightPadding, across.spacing, across.updateWidth) = (10, 10, 5, [row]);
        SimpleVerticalLayout down = column.Object.AddComponent<SimpleVerticalLayout>();
        (down.topPadding, down.botPadding, down.updateHeight) = (7, 3, [column, Make(1, 1)]);
        int changes = 0;
        down.OnSizeChanged.Add(() => changes++);
        play.Step(3);
        // Paddings, three parts and two gaps: 10 + 300 + 2 * 5 + 10 = 330. The third part begins
        // at 10 + 2 * (100 + 5) = 220.
        Assert.Equal(330, row.Size.X);
        Assert.Equal(220, inRow[2].LocalPosition.X);
        // The column is 7 + 40 + 3 = 50 high. Three steps have passed, yet the change is told only
        // once, because the size stayed the same after the first.
        Assert.Equal((50f, 1), (column.Size.Y, changes));
        inRow[0].Object.Active = false;
        play.Step();
        // A hidden part takes neither room nor a gap: 10 + 100 + 5 + 100 + 10 = 225, and the
        // second part moves up to the left padding.
        Assert.Equal((225f, 10f), (row.Size.X, inRow[1].LocalPosition.X));
    }

    /// <summary>
    /// The shares lie on a line from 0 at an aspect of 1.2 to 1 at 2.7: (1.95 - 1.2) / 1.5 = 0.5
    /// and (1.5 - 1.2) / 1.5 = 0.2. An aspect of 3 is beyond its end and stays at 1.
    /// </summary>
    [Theory, InlineData(1.95f, 0.5f), InlineData(3, 1), InlineData(1.5f, 0.2f)]
    public void Places_and_sizes_follow_the_shape_of_the_window(float aspect, float share)
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        RectTransform part = Make(100, 100);
        AspectPositionInterpolatorCurve place = part.Object.AddComponent<AspectPositionInterpolatorCurve>();
        (place.targetTransform, place.positionAtNarrowestResolution, place.ratioCurve, place.affectY) = (part, new Vector2(100, 100), Curve.Linear, false);
        AspectRatioScaler scaler = part.Object.AddComponent<AspectRatioScaler>();
        (scaler.targetTransform, scaler.z) = (part, false);
        play.Step(2);
        Screen.Resize((int)(1000 * aspect), 1000);
        play.Step(2);
        Assert.Equal(100 * share, part.AnchoredPosition.X, 0.01f);
        // The target's Y is 100 as well, but with affectY off it must not be applied.
        Assert.Equal(0, part.AnchoredPosition.Y);
        Assert.Equal(new Vector3(0.6f, 0.6f, 1), part.LocalScale);
    }

    /// <summary>
    /// Only the largest unit and the one directly below it are told, and a zero there is left out:
    /// one day and thirty minutes is "1d", not "1d 30m". Smaller rests are cut off, not rounded,
    /// and a negative time keeps its sign.
    /// </summary>
    [Theory]
    [InlineData("1.00:30:00", "1d"), InlineData("1.11:00:00", "1d 11h"), InlineData("02:05:00", "2h 5m"), InlineData("12:00:59", "12h"), InlineData("00:10:05", "10m 5s")]
    [InlineData("00:01:00", "1m"), InlineData("00:00:59", "59s"), InlineData("-00:00:05", "-5s")]
    public void Times_are_told_in_their_two_largest_units(string time, string text) =>
        Assert.Equal(text, TimeFormatter.FormatTimespanToString(TimeSpan.Parse(time, System.Globalization.CultureInfo.InvariantCulture)));

    [Fact]
    public void A_swipe_is_told_once_and_only_when_it_is_long_enough()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        Canvas page = Canvas.Create("Page", order: 50);
        RectTransform part = Make(0, 0, page.Transform);
        part.Fill();
        part.Object.AddComponent<Image>();
        SwipeDetector detector = part.Object.AddComponent<SwipeDetector>();
        List<SwipeDirection> told = [];
        detector.OnSwiped.Add(told.Add);
        play.Step(2);
        // The first drag covers 10 units and is too short; the second, with 60, counts. The
        // direction told is opposite to the horizontal movement: dragging right, to 700, gives
        // Left, and dragging to 400 gives Right.
        foreach (string way in new[] { "630 360", "700 360", "400 360", "640 200", "640 500" }) play.Do($"drag 640 360 to {way} in 0.3");
        Assert.Equal([SwipeDirection.Left, SwipeDirection.Right, SwipeDirection.Down, SwipeDirection.Up], told);
    }

    [Fact]
    public void A_weak_password_is_told_what_it_lacks_in_order()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        Assert.False(SubscriptionUtils.IsPasswordValid("abc", out string message));
        // "abc" has lower case letters, so nothing is said about those. Each line ends with a line
        // break, the last one too.
        Assert.Equal(string.Concat(new[] { "password_should_include_digit", "password_should_include_upper", "password_length_error" }
            .Select(static key => SubscriptionLocalizationManager.GetUIValue(key) + "\n")), message);
    }
}
