/// <summary>Plays the movements of one figure. Every creature and every toy that moves with bones has one.</summary>
public sealed class SpineAnimationsController(Skeleton skeleton)
{
    private readonly SpineTrack[] tracks = [.. Enumerable.Range(0, Tracks.COUNT).Select(index => new SpineTrack(skeleton.Tracks, index))];

    /// <summary>The entry for whose end somebody waits.</summary>
    public TrackEntry? TrackableEntry { get; set; }

    public SpineTrack GetTrackByIndex(int index) => tracks[index];

    /// <summary>Plays it now, in place of what plays on its track.</summary>
    public TrackEntry PlayAnimation(SpineAni ani, bool loop) => PlayAnimation(ani.RefAni, ani.Ind, loop);
    public TrackEntry PlayAnimation(AniTrackRef ani, bool loop) => PlayAnimation(ani.RefAni, ani.Ind, loop);

    /// <summary>Plays it over and over, in place of what plays on its track. For whoever does not care when it ends.</summary>
    public void Loop(SpineAni ani) => Loop(ani.RefAni, ani.Ind);
    public void Loop(AniTrackRef ani) => Loop(ani.RefAni, ani.Ind);

    private void Loop(ClipReference ani, int track)
    {
        skeleton.Tracks.Loop(track, ani);
        GetTrackByIndex(track).Continue();
    }

    /// <summary>Plays it once and stays as it ends. For whoever does not care when that is.</summary>
    public void Play(SpineAni ani)
    {
        skeleton.Tracks.Play(ani.Ind, ani.RefAni);
        GetTrackByIndex(ani.Ind).Continue();
    }

    /// <summary>Plays one movement once and then another of the same track over and over.</summary>
    public void Loop(SpineAni first, SpineAni then)
    {
        Loop(first);
        ThenLoop(then);
    }

    /// <summary>Lets what loops on its track come to its end, and goes on with this.</summary>
    public void ThenLoop(SpineAni ani) => skeleton.Tracks.ThenLoop(ani.Ind, ani.RefAni);

    /// <param name="endTime">Where a run ends, if that is not the clip's end.</param>
    public TrackEntry PlayAnimation(ClipReference ani, int track, bool loop, float endTime = 0)
    {
        if (ani.Data != skeleton.Data) Log.Error($"INCORRECT ANIMATION USED: {ani.Name} {ani.Data.Name}");
        TrackEntry entry = skeleton.Tracks.Set(track, ani, loop);
        if (endTime > 0) entry.End = endTime;
        GetTrackByIndex(track).Continue();
        return entry;
    }

    /// <summary>So that several figures do not move in step.</summary>
    public TrackEntry PlayAnimationAtRandomTime(SpineAni ani, bool loop)
    {
        TrackEntry entry = PlayAnimation(ani, loop);
        entry.Time = Chance.Range(0, ani.RefAni.Duration);
        return entry;
    }

    /// <summary>One of several; none if there are none.</summary>
    public void PlayRandomAnimation(IReadOnlyList<SpineAni> anis, bool loop)
    {
        if (anis.Count == 0) return;
        if (loop) Loop(Chance.Pick(anis));
        else PlayAnimation(Chance.Pick(anis), loop);
    }

    /// <summary>Plays it when what plays on its track has come to its end.</summary>
    public TrackEntry AddToPlaySequence(SpineAni ani, bool loop, float delay = 0) => AddToPlaySequence(ani.RefAni, ani.Ind, loop, delay);
    public TrackEntry AddToPlaySequence(AniTrackRef ani, bool loop, float delay = 0) => AddToPlaySequence(ani.RefAni, ani.Ind, loop, delay);

    public TrackEntry AddToPlaySequence(ClipReference ani, int track, bool loop, float delay = 0) => skeleton.Tracks.Queue(track, ani, loop, delay);

    public TrackEntry AddToPlaySequence(SpineAni ani, Action? onComplete, Action? onStart, float delay, bool loop)
    {
        TrackEntry entry = AddToPlaySequence(ani, loop, delay);
        if (onComplete is not null) entry.Completed += _ => onComplete();
        if (onStart is not null) entry.Started += _ => onStart();
        return entry;
    }

    /// <summary>Stops a track; the figure keeps its pose until something else plays there.</summary>
    public void ClearTrack(int track) => skeleton.Tracks.Clear(track);

    /// <summary>Stops a track and lets the figure go back to how it stands by itself.</summary>
    public void ResetTrack(int track)
    {
        skeleton.Rest();
        skeleton.Tracks.Loop(track, null);
    }

    public void ResetTrack(SpineTrack track) => ResetTrack(track.Index);

    /// <summary>Leaves the figure in the first moment of a movement.</summary>
    public void SetSlotsToAnimStart(SpineAni ani, int track)
    {
        PlayAnimation(ani, loop: false);
        skeleton.Update(0);
        ClearTrack(track);
    }
}
