/*
 * Turns windows from lying to upright and back and compares what is seen with a window that had
 * the final shape before. Look writes down rectangles under the path of each object, and Compare
 * goes through the wanted ones and lists those that are missing, displaced or of another width.
 * Scenes and popups are checked this way in both directions. Two further tests look at lists in a
 * narrow window and at a princess who is held while the window changes.
 */
using KamoKIDS;

namespace Tests;

/// <summary>A window that changes its shape shows, at any moment, what it would have shown in that shape from the start.</summary>
public sealed class WindowShapeTests
{
    private const string LYING = "1280x720", UPRIGHT = "600x1000";
    /// <summary>
    /// Allowed shift of a centre, and also the least width that counts when widths are compared.
    /// </summary>
    private const int NEAR = 8; // pixels
    /// <summary>
    /// Widths may differ by this factor either way, from 0.8 to 1.25, since some things are caught
    /// in the middle of a beat.
    /// </summary>
    private const float PULSE = 1.25f;

    [Theory]
    [InlineData("MainRoom"), InlineData("SecondRoom"), InlineData("HorseRanch"), InlineData("HorseWash"), InlineData("HorseSalon"), InlineData("HorseDressUp"), InlineData("DressUp")]
    [InlineData("MakeUp"), InlineData("NailActivity"), InlineData("Drawing"), InlineData("Runner"), InlineData("Jumper"), InlineData("AvatarCustomization"), InlineData("IntroScene")]
    public void Every_place_follows_the_window(string scene)
    {
        (Dictionary<string, Rect> lying, Dictionary<string, Rect> turnedUp) = Open((1280, 720), UPRIGHT);
        (Dictionary<string, Rect> upright, Dictionary<string, Rect> laidDown) = Open((600, 1000), LYING);
        // The results are compared crosswise: what was turned upright in one game against what
        // began upright in the other.
        Compare("set upright", turnedUp, upright);
        Compare("laid down", laidDown, lying);

        (Dictionary<string, Rect>, Dictionary<string, Rect>) Open((int, int) size, string then)
        {
            using GamePlay play = GamePlay.Start(scene, framesPerSecond: 30, size: size);
            // Lets the scene come to rest, so that what is written down is not a passing state of
            // its opening.
            play.Wait(4);
            Dictionary<string, Rect> before = Look();
            play.Do($"resize {then}");
            play.Wait(2);
            return (before, Look());
        }
    }

    [Theory]
    [InlineData(Scenes.MainRoom), InlineData(Scenes.SecondRoom), InlineData(Scenes.HorseRanch), InlineData(Scenes.HorseSalon), InlineData(Scenes.NailActivity), InlineData(Scenes.Drawing)]
    public void Every_open_popup_follows_the_window(Scenes scene)
    {
        using GamePlay play = GamePlay.Start(framesPerSecond: 30, now: new DateTimeOffset(2026, 12, 6, 10, 0, 0, TimeSpan.Zero)); // the advent calendar hangs there
        // The household and the saved progress are set before the scene is entered, so that it is
        // built with them.
        play.Do("household 2");
        SavedData.SetInt("CHRISTMAS_2023", 1);
        (ChristmasEventDataManager.Instance.IsAdventCalendarUnlocked, ChristmasEventDataManager.Instance.UnlockedChristmasGifts) = (true, [true]);
        PlayerDataManager.Instance.CompletedTeleportingTutorial = true;
        play.Do($"go {scene}");
        play.Until($"scene {scene}", 30);
        foreach (PopupKeyValue entry in PopupsManager.Instance!.popups)
        {
            // Only the main room is asked for the calendar; in other scenes the entry is passed
            // over.
            if (entry.popupType == Popups.AdventCalendar && scene != Scenes.MainRoom) continue;
            // Both sides go through the same steps with the same waits, only the first size
            // differs, so the popup is equally old when it is looked at.
            Compare($"{entry.popup.Name}, set upright", Open(LYING, UPRIGHT), Open(UPRIGHT, UPRIGHT));
            Compare($"{entry.popup.Name}, laid down", Open(UPRIGHT, LYING), Open(LYING, LYING));

            Dictionary<string, Rect> Open(string size, string then)
            {
                play.Do($"resize {size}");
                PopupsManager.Instance!.ShowPopup(entry.popupType);
                play.Wait(0.3f); // it still grows
                play.Do($"resize {then}");
                play.Wait(1.2f);
                Dictionary<string, Rect> places = Look(entry.popup.Object);
                // Closed and given time to go, so that the next round opens it anew.
                entry.popup.Close();
                play.Wait(0.5f);
                return places;
            }
        }
    }

    [Theory]
    [InlineData("HorseSalon"), InlineData("HorseDressUp"), InlineData("DressUp")]
    public void A_window_on_half_a_screen_shows_whole_lists(string scene)
    {
        using GamePlay play = GamePlay.Start(scene, framesPerSecond: 30, size: (960, 1040));
        play.Wait(4);
        foreach (RecyclingList list in SceneObject.FindAll<RecyclingList>())
        {
            Rect place = Canvases.PixelsOf((RectTransform)list.Transform);
            // Only top and bottom matter here: a list must lie wholly within the 1040 pixels of
            // height.
            Assert.True(place.Min.Y >= 0 && place.Max.Y <= 1040, $"{list.Object.Path}: {place}");
        }
    }

    [Fact]
    public void Who_is_in_the_hand_when_the_window_changes_comes_down_in_the_room()
    {
        using GamePlay play = GamePlay.Start("GalleryPrincesses");
        play.Do("household 1");
        // She can be picked up only once she is in the room and waiting.
        play.Until("princess_baroque.PrincessBehaviour.State == Waiting");
        PrincessBehaviour princess = play.Find<PrincessBehaviour>("princess_baroque");
        play.Press("princess_baroque/TouchArea");
        play.Do("move 700 200 in 0.3");
        Assert.Equal(CreatureState.Dragging, princess.State);
        // The finger is still down at this moment; the resize itself has to end the dragging.
        play.Do($"resize {UPRIGHT}");
        play.Wait(2);
        Assert.NotEqual(CreatureState.Dragging, princess.State);
        // GetYFromZ gives the height of the floor at her depth, so she must stand on it and not
        // hang where she was held.
        Assert.Equal(RoomBase.GetYFromZ(princess.Position.Z), princess.Position.Y, 0.1f);
    }

    private static void Compare(string when, Dictionary<string, Rect> turned, Dictionary<string, Rect> wanted)
    {
        // A width below 8 counts as 8, so parts of 3 and 6 pixels are alike and zero never
        // divides. A wanted width of 100 accepts 80 to 125.
        string[] wrong = [.. wanted.Where(part => !turned.TryGetValue(part.Key, out Rect now) || Vector2.Distance(now.Center, part.Value.Center) > NEAR
                || MathF.Max(now.Width, NEAR) / MathF.Max(part.Value.Width, NEAR) is < 1 / PULSE or > PULSE)
            .Select(part => $"{part.Key}: {turned.GetValueOrDefault(part.Key)} in place of {part.Value}")];
        Assert.True(wrong.Length == 0, $"{when}:\n" + string.Join('\n', wrong));
    }

    /// <summary>Where everything of the interface lies that does not turn, how near the cameras are, and what has a place of its own in an upright window.</summary>
    private static Dictionary<string, Rect> Look(SceneObject? within = null)
    {
        Dictionary<string, Rect> places = [];
        // Takes all graphics, or those within the given object. A part counts if it is not
        // rotated, its canvas is not in the world and its rectangle is not empty.
        foreach (Graphic part in within.OrNone?.GetComponentsInChildren<Graphic>() ?? SceneObject.FindAll<Graphic>())
            if (part.Transform.WorldAngles.Z == 0 && part.Object.GetComponentInParents<Canvas>() is { isInWorld: false } && Canvases.PixelsOf(part.RectTransform) is { IsEmpty: false } place) places[part.Object.Path] = place;
        // The camera's size and half height become a rectangle, times 100, so that Compare can
        // treat them like pixels: a difference of 0.16 in either moves the centre by 8.
        foreach (Camera camera in SceneObject.FindAll<Camera>()) places[camera.Object.Path] = new Rect(0, 0, camera.size * 100, camera.HalfHeight(0) * 100);
        // The added word keeps this entry apart from a graphic with the same path, which would
        // otherwise be overwritten.
        foreach (UprightPlace part in SceneObject.FindAll<UprightPlace>()) places[part.Object.Path + " itself"] = new Rect(part.Position.X * 100, part.Position.Y * 100, part.Transform.LocalScale.X * 100, 0);
        return places;
    }
}
