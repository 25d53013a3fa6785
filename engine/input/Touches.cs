using System.Collections.Concurrent;

namespace Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>What one finger, or the mouse with its left button held, does in this frame.</summary>
/// <param name="Id">Stays the same while the finger is down; the first one is 0.</param>
/// <param name="Position">In pixels from the lower left corner of the window.</param>
/// <param name="Movement">Since the last frame.</param>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Movement)
{
    /// <summary>The finger is gone after this frame.</summary>
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}

/// <summary>
/// All that fingers, mouse and keyboard did, frame by frame. However quick a tap was, its beginning and its end come in
/// different frames.
/// </summary>
public static class Touches
{
    private enum Kind { Press, Move, Release, CancelAll, Back, Text, Scroll, KeyDown, KeyUp }

    private readonly record struct News(Kind Kind, long Finger, Vector2 Position, string Text);

    /// <summary>A finger that has stayed for so long where it came down belongs to a hand that rests there.</summary>
    private const float REST_TIME = 0.6f;

    private sealed class Held
    {
        public long Finger;
        public Touch Touch;
        public Vector2 From;
        public double Since;

        public bool IsResting => !Touch.IsOver && Clock.RealTime - Since >= REST_TIME && Vector2.Distance(Touch.Position, From) < Pointers.DragThreshold;
    }

    private sealed class State
    {
        public readonly ConcurrentQueue<News> Arriving = new();
        public readonly List<News> Waiting = [];
        public readonly List<Held> Held = [];
        public Held? Leading;
        public readonly List<Touch> All = [];
        public bool IsSingle, IsBackPressed;
        public readonly List<char> HeldKeys = [], PressedKeys = [];
        public string Typed = "";
        public Vector2 Scroll, ScrolledAt;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The touches of this frame, in the order in which they began.</summary>
    public static IReadOnlyList<Touch> All => state.Value.All;
    /// <summary>While a finger is down, others count for nothing, unless it only rests.</summary>
    public static bool IsSingle
    {
        get => state.Value.IsSingle;
        set => state.Value.IsSingle = value;
    }

    /// <summary>The back key went down in this frame.</summary>
    public static bool IsBackPressed => state.Value.IsBackPressed;

    /// <summary>Whether the back key was pressed; whoever asks later in this frame hears no. For what lies over everything else.</summary>
    public static bool TakeBack()
    {
        bool isPressed = state.Value.IsBackPressed;
        state.Value.IsBackPressed = false;
        return isPressed;
    }
    /// <summary>What was typed since the last frame: letters, and the keys that <see cref="Key"/> names.</summary>
    public static string Typed => state.Value.Typed;

    /// <summary>Whether a key is down: a space, or one of the arrows that <see cref="Key"/> names.</summary>
    public static bool IsHeld(char key) => state.Value.HeldKeys.Contains(key);
    /// <summary>Whether it went down in this frame, however soon it came up again.</summary>
    public static bool IsPressed(char key) => state.Value.PressedKeys.Contains(key);

    /// <summary>What the mouse wheel did in this frame, in notches: up and right count as more.</summary>
    public static Vector2 Scroll => state.Value.Scroll;
    /// <summary>Where the mouse was when its wheel was turned last.</summary>
    public static Vector2 ScrolledAt => state.Value.ScrolledAt;

    /// <summary>The touch with this number, if its finger is down or was until now.</summary>
    public static bool TryGet(int id, out Touch touch)
    {
        foreach (Touch each in state.Value.All)
        {
            touch = each;
            if (each.Id == id) return true;
        }
        touch = default;
        return false;
    }

    /// <summary>The touch of the one finger that paints: the first that came down, but no hand that rests on the screen while another finger comes.</summary>
    public static bool TryGetLeading(out Touch touch)
    {
        touch = state.Value.Leading?.Touch ?? default;
        return state.Value.Leading is not null;
    }

    // ---- what window and scripts report, from any thread

    public static void Press(long finger, Vector2 position) => Report(new News(Kind.Press, finger, position, ""));
    public static void Move(long finger, Vector2 position) => Report(new News(Kind.Move, finger, position, ""));
    public static void Release(long finger, Vector2 position) => Report(new News(Kind.Release, finger, position, ""));
    /// <summary>Every held finger and key counts as lifted, as when the window loses the focus.</summary>
    public static void CancelAll() => Report(new News(Kind.CancelAll, 0, default, ""));
    public static void PressBack() => Report(new News(Kind.Back, 0, default, ""));
    public static void PressKey(char key) => Report(new News(Kind.KeyDown, key, default, ""));
    public static void ReleaseKey(char key) => Report(new News(Kind.KeyUp, key, default, ""));
    public static void Type(string text) => Report(new News(Kind.Text, 0, default, text));

    public static void Turn(Vector2 notches, Vector2 position)
    {
        Report(new News(Kind.Scroll, 0, notches, ""));
        state.Value.ScrolledAt = position;
    }

    private static void Report(News news) => state.Value.Arriving.Enqueue(news);

    /// <summary>Begins a frame: what was reported until now becomes this frame's touches.</summary>
    internal static void BeginFrame()
    {
        State now = state.Value;
        now.IsBackPressed = false;
        now.Typed = "";
        now.Scroll = default;
        now.PressedKeys.Clear();
        for (int i = now.Held.Count - 1; i >= 0; i--)
        {
            Held held = now.Held[i];
            if (held.Touch.IsOver)
            {
                now.Held.RemoveAt(i);
                if (now.Leading == held) now.Leading = null;
            }
            else held.Touch = held.Touch with { Phase = TouchPhase.Stationary, Movement = default };
        }
        while (now.Arriving.TryDequeue(out News news)) now.Waiting.Add(news);
        int kept = 0;
        for (int i = 0; i < now.Waiting.Count; i++)
            if (!Take(now, now.Waiting[i], kept)) now.Waiting[kept++] = now.Waiting[i];
        now.Waiting.RemoveRange(kept, now.Waiting.Count - kept);

        now.All.Clear();
        foreach (Held held in now.Held) now.All.Add(held.Touch);
    }

    /// <summary>A finger begins or ends once a frame; what it did afterwards waits for the next one.</summary>
    private static bool Take(State now, News news, int earlier)
    {
        switch (news.Kind)
        {
            case Kind.Back:
                now.IsBackPressed = true;
                return true;
            case Kind.Scroll:
                now.Scroll += news.Position;
                return true;
            case Kind.Text:
                now.Typed += news.Text;
                return true;
            case Kind.KeyDown:
                if (now.HeldKeys.Contains((char)news.Finger)) return true; // a held key goes on reporting itself
                now.HeldKeys.Add((char)news.Finger);
                now.PressedKeys.Add((char)news.Finger);
                return true;
            case Kind.KeyUp:
                now.HeldKeys.Remove((char)news.Finger);
                return true;
            case Kind.CancelAll:
                now.HeldKeys.Clear();
                foreach (Held each in now.Held)
                    if (!each.Touch.IsOver) each.Touch = each.Touch with { Phase = TouchPhase.Canceled };
                return true;
        }
        for (int i = 0; i < earlier; i++)
            if (now.Waiting[i].Finger == news.Finger) return false;
        Held? held = now.Held.Find(each => each.Finger == news.Finger && !each.Touch.IsOver);
        if (news.Kind == Kind.Press)
        {
            if (held is not null) return true; // it is down already
            if (now.IsSingle && now.Held.Exists(static each => !each.Touch.IsOver && !each.IsResting)) return true;
            if (now.Held.Exists(each => each.Finger == news.Finger && each.Touch.Phase == TouchPhase.Ended)) return false;
            int id = 0;
            while (now.Held.Exists(each => each.Touch.Id == id)) id++;
            Held come = new() { Finger = news.Finger, Touch = new Touch(id, TouchPhase.Began, news.Position, default), From = news.Position, Since = Clock.RealTime };
            if (now.IsSingle)
                foreach (Held each in now.Held)
                    if (!each.Touch.IsOver) each.Touch = each.Touch with { Phase = TouchPhase.Canceled };
            if (now.Leading is null or { Touch.IsOver: true } or { IsResting: true }) now.Leading = come;
            now.Held.Add(come);
            return true;
        }
        if (held is null) return true; // it was ended before it was lifted
        if (held.Touch.Phase == TouchPhase.Began) return false;
        Vector2 before = held.Touch.Position - held.Touch.Movement;
        TouchPhase phase = news.Kind == Kind.Release ? TouchPhase.Ended : TouchPhase.Moved;
        held.Touch = held.Touch with { Phase = phase, Position = news.Position, Movement = news.Position - before };
        return true;
    }
}
