using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A clip on a track. Without a clip it is the track's silence.</summary>
public sealed class TrackEntry : IOperation
{
    private double time;

    internal TrackEntry(Clip? clip, bool isLoop, float mix, bool isMirrored) => Take(clip, isLoop, mix, isMirrored);

    public Clip? Clip { get; private set; }
    public bool IsLoop { get; set; }
    /// <summary>A side view that looks the other way; from the front, left and right change places.</summary>
    public bool IsMirrored { get; set; }
    /// <summary>Seconds since the present run began.</summary>
    public double Time
    {
        get => time;
        set
        {
            time = value;
            if (value < End) IsFinished = false;
        }
    }

    /// <summary>Where a run ends: the clip's length unless set.</summary>
    public double End { get; set; }
    public float TimeScale { get; set; } = 1;
    /// <summary>How many seconds the change to this entry takes.</summary>
    public float Mix { get; set; }
    /// <summary>Seconds between the end of the run before and the start of this one.</summary>
    public double Delay { get; internal set; }
    /// <summary>At least one run has reached its end.</summary>
    public bool IsComplete { get; internal set; }
    /// <summary>A replaced entry will never complete: whoever waits for it goes on.</summary>
    public bool IsDone => IsComplete || IsReplaced;

    /// <summary>Told in the next update, so that it is in time to subscribe after the entry was set.</summary>
    public event Action<TrackEntry>? Started;
    /// <summary>Once for each run.</summary>
    public event Action<TrackEntry>? Completed;
    /// <summary>A moment that the clip names.</summary>
    public event Action<TrackEntry, string>? Happened;

    internal TrackEntry? Next;
    internal bool IsWaiting, IsFinished, HasStarted, IsReplaced;
    /// <summary>Nobody outside knows it, so it can be used again once it was replaced.</summary>
    internal bool IsOwn;

    /// <summary>Begins anew, as if it had just been made.</summary>
    internal void Take(Clip? clip, bool isLoop, float mix, bool isMirrored)
    {
        (Clip, IsLoop, Mix, IsMirrored, End) = (clip, isLoop, mix, isMirrored, clip?.Length ?? mix);
        (time, TimeScale, Delay, Next) = (0, 1, 0, null);
        IsComplete = IsWaiting = IsFinished = HasStarted = IsReplaced = false;
    }

    internal void Tell(News news, string? name)
    {
        if (news == News.Start) Started?.Invoke(this);
        else if (news == News.Completion) Completed?.Invoke(this);
        else Happened?.Invoke(this, name!);
    }

    internal enum News { Start, Completion, Event }
}

/// <summary>
/// What plays on a skeleton. Times are decided first, then handlers run, then the pose is made: what a handler plays shows in the same frame.
/// </summary>
public sealed class Tracks
{
    public const int COUNT = 11;

    private const double TOLERANCE = 0.0001; // sixty sixtieths are a second
    private const int MOST_TURNS = 100; // of a clip that is shorter than the frame
    private const int OWN_ENTRIES = 8; // as many as a lively figure needs at once

    /// <summary>What a cleared track leaves behind, until another clip plays there or the setup pose returns.</summary>
    internal readonly TrackEntry?[] Left = new TrackEntry?[COUNT];
    /// <summary>Entries whose beginning the pose has not seen yet, with what they replace.</summary>
    internal readonly List<(TrackEntry? Old, TrackEntry New)> Changes = new(OWN_ENTRIES);

    /// <summary>Whose tracks they are, for the event log.</summary>
    internal Component? Owner;

    /// <summary>A moment that a clip names, on any track.</summary>
    public event Action<string>? Happened;

    private readonly TrackEntry?[] playing = new TrackEntry?[COUNT];
    private readonly List<(TrackEntry Entry, TrackEntry.News News, string? Name)> news = new(OWN_ENTRIES);
    /// <summary>Own entries: replaced ones that the pose may still need, and free ones.</summary>
    private readonly List<TrackEntry> leaving = new(OWN_ENTRIES), spare = new(OWN_ENTRIES);

    public Tracks()
    {
        for (int i = 0; i < OWN_ENTRIES; i++) spare.Add(new TrackEntry(null, false, 0, false) { IsOwn = true });
    }

    public TrackEntry? this[int track] => playing[track];
    /// <summary>Seconds in which a clip takes over from the one before, unless its call says otherwise.</summary>
    public float DefaultMix { get; set; }
    /// <summary>All tracks go at this speed.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Plays a clip at once, in place of the track's present one and of all that waits there.</summary>
    /// <param name="clip">Without one, the track goes back to what lies below.</param>
    [OverloadResolutionPriority(1)]
    public TrackEntry Set(int track, Clip? clip, bool isLoop = false, float? mix = null, bool isMirrored = false)
    {
        TrackEntry entry = new(clip, isLoop, mix ?? DefaultMix, isMirrored);
        Drop(track);
        Begin(track, entry);
        return entry;
    }

    public TrackEntry Set(int track, ClipReference clip, bool isLoop = false, float? mix = null) => Set(track, clip.Clip, isLoop, mix, clip.IsMirrored);
    /// <summary>Plays a clip once on the track that it was made for.</summary>
    public TrackEntry Set(ClipReference clip) => Set(clip.Clip.Track, clip);
    public TrackEntry Queue(int track, ClipReference clip, bool isLoop = false, double delay = 0, float? mix = null) => Queue(track, clip.Clip, isLoop, delay, mix, clip.IsMirrored);

    /// <summary>Plays a clip over and over. Nobody can wait for it, and in exchange it costs no memory.</summary>
    /// <param name="clip">Without one, the track goes back to what lies below.</param>
    public void Loop(int track, ClipReference? clip) => Begin(track, clip, isLoop: clip.IsAlive);

    /// <summary>Plays a clip once and stays in its last moment, at the same price.</summary>
    public void Play(int track, ClipReference clip) => Begin(track, clip, isLoop: false);

    private void Begin(int track, ClipReference? clip, bool isLoop)
    {
        TrackEntry entry = TakeOwn(clip, isLoop);
        Drop(track);
        Begin(track, entry);
    }

    /// <summary>Plays a clip once on the track that it was made for, and stays in its last moment.</summary>
    public void Play(ClipReference clip) => Play(clip.Clip.Track, clip);
    /// <summary>Plays a clip over and over on the track that it was made for.</summary>
    public void Loop(ClipReference clip) => Loop(clip.Clip.Track, clip);
    /// <summary>What plays on the clip's own track comes to its end, and then this goes on.</summary>
    public void ThenLoop(ClipReference clip) => ThenLoop(clip.Clip.Track, clip);

    /// <summary>Lets what was last told to the track play only once, and then this clip over and over, at the same price.</summary>
    public void ThenLoop(int track, ClipReference clip)
    {
        if (playing[track] is not { } last)
        {
            Loop(track, clip);
            return;
        }
        while (last.Next is not null) last = last.Next;
        last.IsLoop = false;
        last.Next = TakeOwn(clip, isLoop: true);
    }

    /// <summary>Loops clips on their own tracks. Those of one track stand side by side and follow one another; the last of them goes on.</summary>
    public void LoopInTurn(IReadOnlyList<ClipReference> clips)
    {
        for (int i = 0; i < clips.Count; i++)
        {
            int track = clips[i].Clip.Track;
            if (i > 0 && clips[i - 1].Clip.Track == track) ThenLoop(track, clips[i]);
            else Loop(track, clips[i]);
        }
    }

    private TrackEntry TakeOwn(ClipReference? reference, bool isLoop)
    {
        (Clip? clip, bool isMirrored) = reference.IsAlive ? (reference.Clip, reference.IsMirrored) : (null, false);
        if (spare.Count == 0) return new TrackEntry(clip, isLoop, DefaultMix, isMirrored) { IsOwn = true };
        TrackEntry entry = spare[^1];
        spare.RemoveAt(spare.Count - 1);
        entry.Take(clip, isLoop, DefaultMix, isMirrored);
        return entry;
    }

    /// <summary>After the pose is made, nothing of what was replaced is needed any more but what cleared tracks left.</summary>
    internal void Reuse()
    {
        for (int i = leaving.Count - 1; i >= 0; i--)
        {
            if (Array.IndexOf(Left, leaving[i]) >= 0) continue;
            spare.Add(leaving[i]);
            leaving.RemoveAt(i);
        }
    }

    /// <summary>Plays a clip when the last one on the track has ended its run and the delay is over.</summary>
    [OverloadResolutionPriority(1)]
    public TrackEntry Queue(int track, Clip? clip, bool isLoop = false, double delay = 0, float? mix = null, bool isMirrored = false)
    {
        if (playing[track] is null && delay <= 0) return Set(track, clip, isLoop, mix, isMirrored);
        TrackEntry last = playing[track] ?? Set(track, null);
        while (last.Next is not null) last = last.Next;
        return last.Next = new TrackEntry(clip, isLoop, mix ?? DefaultMix, isMirrored) { Delay = delay };
    }

    /// <summary>Stops a track. The pose stays as it is: an empty clip in its place is what returns it.</summary>
    public void Clear(int track)
    {
        Drop(track);
        if (playing[track]?.Clip is not null) Left[track] = playing[track];
        playing[track] = null;
    }

    internal void Advance(double seconds)
    {
        for (int track = 0; track < COUNT; track++) Advance(track, seconds * TimeScale);
        // handlers may play, queue and clear anything; what they replace is not heard any more
        for (int i = 0; i < news.Count; i++)
        {
            if (news[i].Entry.IsReplaced) continue;
            try
            {
                news[i].Entry.Tell(news[i].News, news[i].Name);
                if (news[i].Name is { } moment) Happened?.Invoke(moment);
            }
            catch (Exception exception) { Log.Exception(exception, news[i].Entry.Clip?.Name); }
        }
        news.Clear();
    }

    private void Drop(int track)
    {
        for (TrackEntry? old = playing[track]; old is not null; old = old.Next)
        {
            if (old is { IsOwn: true, IsReplaced: false }) leaving.Add(old);
            old.IsReplaced = true;
        }
    }

    private void Begin(int track, TrackEntry entry)
    {
        Changes.Add((playing[track] ?? Left[track], entry));
        if (entry.Clip is not null) Left[track] = null;
        playing[track] = entry;
    }

    private void Advance(int track, double seconds)
    {
        for (int turn = 0; turn < MOST_TURNS && playing[track] is { } entry; turn++)
        {
            if (!entry.HasStarted)
            {
                entry.HasStarted = true;
                news.Add((entry, TrackEntry.News.Start, null));
                if (EventLog.IsOpen && entry.Clip is { } clip && Owner.IsAlive) EventLog.Write("animation", ("object", Owner.Object.Path), ("track", track), ("name", clip.Name));
            }
            if (entry.IsFinished && entry.Next is { IsWaiting: false } late) late.IsWaiting = true; // queued after the end
            // up to the next thing that happens: the run's end, or the end of the next one's delay
            double end = entry.IsFinished || entry.TimeScale <= 0 ? double.MaxValue : (entry.End - entry.Time) / entry.TimeScale;
            double wait = entry.Next is { IsWaiting: true } next ? next.Delay : double.MaxValue;
            double step = Math.Min(seconds, Math.Min(end, wait));
            if (Math.Min(end, wait) > seconds + TOLERANCE)
            {
                Pass(entry, entry.Time + seconds * entry.TimeScale, isEnd: false);
                if (wait < double.MaxValue) entry.Next!.Delay -= seconds;
                return;
            }
            seconds = Math.Max(0, seconds - step);
            if (wait <= end)
            {
                Pass(entry, entry.Time + step * entry.TimeScale, isEnd: false);
                if (entry.IsOwn) leaving.Add(entry);
                Begin(track, entry.Next!);
                continue;
            }
            EndRun(entry, step);
        }
    }

    private void EndRun(TrackEntry entry, double step)
    {
        Pass(entry, entry.End, isEnd: true);
        entry.IsComplete = true;
        news.Add((entry, TrackEntry.News.Completion, null));
        if (entry.Next is { IsWaiting: true }) entry.Next.Delay -= step;
        else if (entry.Next is not null) entry.Next.IsWaiting = true;
        if (entry.IsLoop && entry.End > 0 && entry.Next is not { Delay: <= TOLERANCE }) entry.Time = 0;
        else entry.IsFinished = true;
    }

    /// <summary>Moves an entry's time on and notes the events on the way. The end belongs to the run that reaches it.</summary>
    private void Pass(TrackEntry entry, double time, bool isEnd)
    {
        if (entry.IsFinished) return;
        if (entry.Clip is { Events.Length: > 0 } clip)
            foreach (ClipEvent one in clip.Events)
                if (one.Time >= entry.Time - TOLERANCE && (isEnd ? one.Time <= time + TOLERANCE : one.Time < time - TOLERANCE)) news.Add((entry, TrackEntry.News.Event, one.Name));
        entry.Time = time;
    }
}
