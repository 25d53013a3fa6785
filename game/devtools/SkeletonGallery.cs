/// <summary>
/// Shows everybody who moves with bones: one from near and all of the same rig beside her, in whatever clip is chosen.
/// Moods, talking and other clothes come on top while the clip goes on.
/// </summary>
public sealed class SkeletonGallery : Component
{
    private const float SIDE_X = 1.9f, SIDE_WIDTH = 12, NEAR_X = -6, NEAR_WIDTH = 4, FLOOR = -3.3f, HEIGHT = 7.4f;
    private const int AVATAR_SKINS = 1; // the others differ only in colour

    /// <summary>
    /// The near figure stands at index 0 and the one in skins[i] at index i + 1; Gather fills the
    /// list in that order and places the figures by it.
    /// </summary>
    private readonly List<SkeletonRenderer> everybody = [];
    private List<SkeletonData> rigs = [];
    private string[] clips = [], skins = [], moods = [], dresses = [];
    private int rig, clip, skin, mood, dress;
    /// <summary>
    /// What the near figure wears now. ShowSkin puts a fresh skin here and ChangeDress adds to that
    /// same one, so choosing a skin again drops the added dresses.
    /// </summary>
    private Skin worn = new("");
    private bool isTalking, isCrownHeld;

    public SkeletonData data = null!;
    public Label who = null!, what = null!;

    /// <summary>What she plays now, for plays that look.</summary>
    public string ClipName => clips[clip];
    public string SkinName => skins[skin];
    public SkeletonRenderer Near => everybody[0];

    public override void OnStarted()
    {
        rigs = Assets.LoadAll<SkeletonData>("");
        rig = rigs.IndexOf(data);
        Gather();
        // An unknown name gives -1 and fails the play here; passed on to ShowClip, it would wrap
        // round to the last clip.
        Script.Add("show", line => ShowClip(Array.IndexOf(clips, line.Rest()) is >= 0 and int wanted ? wanted : throw new PlayFailed($"there is no clip '{line.Rest()}'")));
    }

    public void NextRig() => ShowRig(rig + 1);
    public void PreviousRig() => ShowRig(rig - 1);
    public void NextClip() => ShowClip(clip + 1);
    public void PreviousClip() => ShowClip(clip - 1);
    public void NextSkin() => ShowSkin(skin + 1);
    public void PreviousSkin() => ShowSkin(skin - 1);

    public void ChangeMood()
    {
        if (moods.Length == 0) return;
        // Gather leaves mood one before "happy", so the first press shows that one. Without a
        // "happy" it is -2, and adding the length keeps the index from going negative: with 4
        // moods, (-2 + 1 + 4) % 4 is 3.
        mood = (mood + 1 + moods.Length) % moods.Length;
        // The mood has a track of its own, so the chosen clip goes on beneath it.
        foreach (SkeletonRenderer one in everybody) one.Tracks.Set((int)AnimationTrack.Emotion, data.FindClip(moods[mood]), isLoop: true, mix: 0.15f);
        ShowNames();
    }

    public void Talk()
    {
        isTalking = !isTalking;
        foreach (SkeletonRenderer one in everybody) one.Tracks.Set((int)AnimationTrack.Lips, isTalking ? data.FindClip("talk") : null, isLoop: true);
    }

    /// <summary>Another dress, whatever she is doing.</summary>
    public void ChangeDress()
    {
        if (dresses.Length == 0) return;
        // Gather does not reset the number when the rig changes; the remainder brings it into the
        // range of the new rig's dresses.
        dress = (dress + 1) % dresses.Length;
        worn.Add(data.FindSkin(dresses[dress])!);
        ShowNames();
    }

    /// <summary>Holds a bone above its place that no clip moves.</summary>
    public void TipCrown()
    {
        isCrownHeld = !isCrownHeld;
        // A rig without this bone gives a negative number and is left alone. Only the near figure
        // is tipped, and Gather clears the flag because it builds her anew.
        if (data.Bone("crown") is >= 0 and int crown)
            Near.Skeleton[crown] = isCrownHeld ? BoneValues.Rest with { Turn = 20, Move = new Vector2(30, -50) } : BoneValues.Rest;
    }

    private void ShowRig(int number)
    {
        // Callers may pass one step too far either way: with 5 rigs, 5 becomes 0 and -1 becomes 4.
        // ShowSkin and ShowClip wrap in the same manner.
        rig = (number + rigs.Count) % rigs.Count;
        data = rigs[rig];
        Gather();
    }

    private void Gather()
    {
        foreach (SkeletonRenderer one in everybody) one.Object.Destroy();
        everybody.Clear();
        // Ordinal order keeps the clip numbers the same whatever the language of the machine.
        clips = [.. data.Clips.Keys.Order(StringComparer.Ordinal)];
        moods = [.. data.Clips.Values.Where(static one => one.Track == (int)AnimationTrack.Emotion && one.IsLoop).Select(static one => one.Name)];
        string[] avatars = [.. data.Skins.Keys.Where(static name => name.StartsWith("skins/", StringComparison.Ordinal) && !name.Contains(' '))];
        // Parts that Dressed adds by itself are left out, as are items and types. A name that is
        // no avatar has index -1 and passes the last test; of the avatars only index 0 does.
        skins = [.. data.Skins.Keys.Where(name => name.Split('/')[0] is not ("items" or "types") && !name.EndsWith(" dressup", StringComparison.Ordinal)
            && !name.EndsWith(" hair", StringComparison.Ordinal) && Array.IndexOf(avatars, name) < AVATAR_SKINS)];
        dresses = [.. data.Skins.Keys.Where(static name => name.StartsWith("items/Dresses", StringComparison.Ordinal))];
        (skin, clip, mood, isTalking, isCrownHeld) = (0, Math.Max(0, Array.IndexOf(clips, "idle")), Array.IndexOf(moods, "happy") - 1, false, false);

        everybody.Add(Stand(skins[0], isCloseUp: true));
        foreach (string name in skins) everybody.Add(Stand(name, isCloseUp: false));
        // One area that holds everybody. All are scaled by it, so that within the grid their sizes
        // can be compared.
        Rect room = everybody.Select(static one => one.ShownArea).Aggregate(static (all, one) => Rect.Between(Vector2.Min(all.Min, one.Min), Vector2.Max(all.Max, one.Max)));
        Place(Near, Rect.Between(new Vector2(NEAR_X - NEAR_WIDTH / 2, FLOOR), new Vector2(NEAR_X + NEAR_WIDTH / 2, FLOOR + HEIGHT)));
        // Chooses columns so that cells come out nearly square. For 12 skins, the root of 12 * 12
        // / 7.4 is about 4.4, which gives 5 columns, 3 rows and cells of 2.4 by 2.47.
        int columns = (int)MathF.Ceiling(MathF.Sqrt(skins.Length * SIDE_WIDTH / HEIGHT)), rows = (skins.Length + columns - 1) / columns;
        Vector2 cell = new(SIDE_WIDTH / columns, HEIGHT / rows);
        for (int i = 0; i < skins.Length; i++)
        {
            // Fills rows from the left and from the top down: the first of 12 skins has its lower
            // left corner at about (-4.1, 1.63).
            Vector2 low = new(SIDE_X - SIDE_WIDTH / 2 + i % columns * cell.X, FLOOR + HEIGHT - (i / columns + 1) * cell.Y);
            Place(everybody[i + 1], Rect.Between(low, low + cell));
        }
        ShowSkin(0);
        ShowClip(clip);

        void Place(SkeletonRenderer one, Rect cell)
        {
            // The smaller ratio lets the shared area fit both ways; the offset then puts its
            // centre on the centre of the cell.
            float scale = MathF.Min(cell.Width / room.Width, cell.Height / room.Height);
            one.Transform.LocalPosition = new Vector3(cell.Center - room.Center * scale, 0);
            one.Transform.LocalScale = new Vector3(scale);
        }
    }

    private SkeletonRenderer Stand(string name, bool isCloseUp)
    {
        SceneObject figure = SceneObject.Draft(isCloseUp ? "Near" : name);
        SkeletonRenderer shown = figure.AddComponent<SkeletonRenderer>();
        (shown.data, shown.isCloseUp) = (data, isCloseUp);
        figure.Transform.SetParent(Transform, keepsPlace: false);
        shown.Wear(Dressed(name));
        // A step of no time, after the skin is on and before Gather reads ShownArea.
        shown.Advance(0);
        return shown;
    }

    private Skin Dressed(string name)
    {
        // The dress-up and hair parts go into a copy, as do the dresses of ChangeDress, so the
        // rig's own skin does not gather them up.
        Skin whole = data.FindSkin(name)!.Copy(name);
        foreach (string ending in (string[])[" dressup", " hair"])
            if (data.FindSkin(name + ending) is { } more) whole.Add(more);
        return whole;
    }

    private void ShowSkin(int number)
    {
        skin = (number + skins.Length) % skins.Length;
        Near.Wear(worn = Dressed(skins[skin]));
        ShowNames();
    }

    private void ShowClip(int number)
    {
        clip = (number + clips.Length) % clips.Length;
        Clip chosen = data.FindClip(clips[clip])!;
        foreach (SkeletonRenderer one in everybody)
        {
            // A clip with a view takes the place of any other such clip, whichever track that one
            // is on; moods or lips without a view play on. A chosen clip without a view clears
            // nothing and only takes its own track.
            if (chosen.View >= 0)
                for (int track = 0; track < Tracks.COUNT; track++)
                    if (one.Tracks[track]?.Clip is { View: >= 0 }) one.Tracks.Set(track, null);
            one.Tracks.Set(chosen.Track, chosen, isLoop: true, mix: 0.15f);
        }
        ShowNames();
    }

    private void ShowNames()
    {
        who.Text = $"{data.Name}: {skins[skin]}";
        what.Text = $"{clips[clip]}  ({clip + 1} of {clips.Length})";
    }
}
