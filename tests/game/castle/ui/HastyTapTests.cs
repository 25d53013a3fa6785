/*
 * Plays the same way twice over, once with a single tap at its end and once with three quick ones,
 * and demands the same result. Tap starts a new game for each run, walks the way, taps and returns
 * an Outcome. TapOn turns a name into a tap at a screen position, with FindPrice seeking out
 * something that costs coins. Outcome is a record, so the runs are compared value by value.
 */
using KamoKIDS.Indicators;
using KamoKIDS.Subscription;

namespace Tests;

/// <summary>Small children tap two and three times where once is meant.</summary>
public sealed class HastyTapTests
{
    /// <summary>
    /// The balance before the tap. Anything below it afterwards means that something was paid.
    /// </summary>
    private const int COINS = 5000;

    /// <summary>What taps have done in the end: what was paid, what can be heard, where the player is and what is open there.</summary>
    private sealed record Outcome(int Coins, bool HasSounds, bool HasMusic, string Scene, bool IsMenuOpen, string Popups);

    /// <param name="way">How to get there: the scene, and what is tapped in it first.</param>
    private static Outcome Tap(string way, string target, int taps, float gap)
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 6");
        PlayerDataManager.Instance.Coins = COINS;
        // The first step is the scene and the rest are tapped in turn: "MainRoom, ShopButton,
        // price" goes to the main room, opens the shop and taps a price.
        string[] steps = way.Split(", ");
        play.Do($"go {steps[0]}");
        play.Until($"scene {steps[0]}", 30);
        play.Wait(5);
        foreach (string step in steps[1..])
        {
            play.Do(TapOn(step));
            play.Wait(4);
        }
        string tap = TapOn(target);
        for (int i = 0; i < taps; i++)
        {
            // Set before the tap, so the time that the tap itself takes is part of the gap.
            double next = Clock.ExactGameTime + gap;
            play.Do(tap);
            while (Clock.ExactGameTime < next) play.Step();
        }
        play.Wait(4);
        // The popup names are joined into one string because a record compares strings by content
        // but a list by reference.
        return new Outcome(PlayerDataManager.Instance.Coins, IndicatorManager.GetController(IndicatorType.Sounds).Value, IndicatorManager.GetController(IndicatorType.Music).Value,
            SceneTree.Active.Name, SubscriptionRoot.IsOpen, string.Join(' ', SceneObject.FindAll<PopupController>().Select(static popup => popup.Name)));
    }

    /// <summary>At the same place each time, whatever lies there by then.</summary>
    private static string TapOn(string thing)
    {
        Vector2 at = thing switch
        {
            "price" => FindPrice(),
            "egg" => Flat(Camera.Main!.WorldToScreen(SceneObject.FindFirst<AnimalBabyBehaviour>()!.eggCenterTransform.WorldPosition)),
            _ => Inspect.ScreenMiddle(Inspect.FindActive(thing)) ?? throw new PlayFailed($"{thing} cannot be seen"),
        };
        // The tap command counts from the top and the positions from the bottom, hence the
        // subtraction. The invariant format keeps the decimal point whatever the machine's culture
        // is.
        return FormattableString.Invariant($"tap {at.X} {Screen.Height - at.Y}");
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>The first one in reach.</summary>
    private static Vector2 FindPrice()
    {
        Sprite coin = Assets.Load<Sprite>("ui/coin")!;
        List<Hit> hits = [];
        foreach (Image picture in SceneObject.FindAll<Image>())
        {
            // A price is known by its coin picture. The coin in the player's own CoinsBar is no
            // price and is passed over.
            if (picture.Sprite != coin || picture.GetComponentInParents<CoinsBar>().IsAlive) continue;
            Vector2 middle = Canvases.PixelsOf(picture.RectTransform).Center;
            hits.Clear();
            Pointers.Raycast(middle, hits);
            // Skips coins that are covered or out of view, where a tap would meet nothing
            // clickable.
            if (hits.Count > 0 && Pointers.Find<IPointerClick>(hits[0].Object).IsAlive) return middle;
        }
        throw new PlayFailed("nothing here has a price");
    }

    [Theory]
    [InlineData("MainRoom", "HomeButton", false)]
    [InlineData("MainRoom", "GamesButton", false)]
    [InlineData("MainRoom", "ShopButton", false)]
    [InlineData("MainRoom, GamesButton", "Jumper/Card", false)]
    [InlineData("MainRoom, GamesButton", "GamesPopup/Visuals/CloseButton", false)]
    [InlineData("MainRoom, ShopButton", "price", true)]
    [InlineData("MainRoom, ShopButton, price", "egg", true)]
    [InlineData("MainRoom, ShopButton, price, egg", "price", true)]
    [InlineData("SecondRoom", "HomeButton", false)]
    [InlineData("HorseRanch", "HomeButton", false)]
    [InlineData("Drawing", "price", true)]
    [InlineData("MakeUp", "price", true)]
    [InlineData("NailActivity, NailPicks/Pick", "price", true)]
    [InlineData("HorseWash", "Sponge1/Picture", true)]
    [InlineData("HorseDressUp", "price", true)]
    public void Three_quick_taps_pay_mute_and_leave_no_more_than_one(string way, string target, bool isPaid)
    {
        Outcome once = Tap(way, target, taps: 1, gap: 0);
        // Guards the comparison: if a single tap no longer paid where it should, three taps that
        // pay nothing would look right.
        Assert.Equal(isPaid, once.Coins < COINS);
        foreach (float gap in (ReadOnlySpan<float>)[0.15f, 0.25f]) Assert.Equal(once, Tap(way, target, taps: 3, gap));
    }
}
