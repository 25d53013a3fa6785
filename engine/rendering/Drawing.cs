using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>Draws a frame: every camera in its order, then what lies over all of them.</summary>
public static class Drawing
{
    private sealed class State
    {
        public readonly DrawList List = new();
        public readonly List<Camera> Cameras = [];
        public readonly Stack<(SortingGroup Group, int Limit)> Groups = new();
        public readonly List<Renderer> Watched = [];
        public readonly List<WeakReference<Texture>> Textures = [];
    }

    private static readonly PerRun<State> state = new();
    [OutlivesRuns] private static Painter? painter;

    /// <summary>Something is drawn in this run. Without a window no draw lists, glyphs or mesh points are made.</summary>
    public static bool IsOn => Run.Options.HasWindow && painter is not null;

    internal static Painter Painter => painter ?? throw new InvalidOperationException("There is no window to draw in");
    internal static GraphicsDevice Device => Painter.Device;

    /// <summary>The window lies wholly behind others. The game goes on and is heard, but none of its frames is drawn.</summary>
    [field: OutlivesRuns] internal static bool IsCovered { get; set; }

    /// <summary>How many textures this run has on the graphics card, and what they take there.</summary>
    public static (int Count, long Bytes) Textures
    {
        get
        {
            List<WeakReference<Texture>> all = state.Value.Textures;
            all.RemoveAll(static known => !known.TryGetTarget(out Texture? texture) || !texture.IsAlive);
            long bytes = 0;
            foreach (WeakReference<Texture> known in all)
                if (known.TryGetTarget(out Texture? texture)) bytes += 4L * texture.Width * texture.Height;
            return (all.Count, bytes);
        }
    }

    internal static void Remember(Texture texture) => state.Value.Textures.Add(new WeakReference<Texture>(texture));

    /// <summary>Called once by whoever owns the window. Its graphics device serves all runs of the process.</summary>
    public static void Attach(GraphicsDevice device) => painter = new Painter(device);

    /// <summary>Every effective camera, in the order in which they draw.</summary>
    internal static List<Camera> Cameras
    {
        get
        {
            List<Camera> cameras = state.Value.Cameras;
            cameras.Clear();
            foreach (Component component in Life.Cameras())
            {
                int at = cameras.Count;
                while (at > 0 && cameras[at - 1].order > ((Camera)component).order) at--;
                cameras.Insert(at, (Camera)component);
            }
            return cameras;
        }
    }

    /// <summary>Draws the frame as the player sees it.</summary>
    /// <param name="picture">Where it lands instead of the window.</param>
    public static void DrawFrame(RenderTexture? picture = null)
    {
        if (!IsOn || (IsCovered && !picture.IsAlive))
        {
            DrawAll(null, isSeen: false);
            return;
        }
        BodyDrawing.Begin();
        try { DrawAll(picture, isSeen: true); }
        finally { BodyDrawing.End(); }
    }

    private static void DrawAll(RenderTexture? picture, bool isSeen)
    {
        State now = state.Value;
        List<Camera> cameras = Cameras;
        for (int i = 0; i < now.Watched.Count; i++)
            if (!now.Watched[i].TellVisibility()) now.Watched.RemoveAt(i--);
        // Those with a texture of their own come first: others show what they see.
        foreach (Camera camera in cameras)
            if (camera.target.IsAlive) Draw(now, camera, isSeen);
        if (isSeen) painter!.BeginScreen(picture);
        foreach (Camera camera in cameras)
            if (!camera.target.IsAlive) Draw(now, camera, isSeen);
        if (!isSeen)
        {
            Life.ForgetUnseen();
            return;
        }
        Fill(now, null);
        Sketch.Draw(now.List);
        painter!.Draw(now.List, null);
        painter.EndScreen();
        if (!Run.Options.IsStepped) painter.Rehearse();
    }

    /// <summary>Draws what one camera sees into its texture, between two frames or just before another camera.</summary>
    internal static void Draw(Camera camera)
    {
        if (!camera.target.IsAlive) throw new InvalidOperationException($"{camera} has no texture to draw into");
        Fill(state.Value, camera);
        if (!IsOn)
        {
            HandPainter.Draw(state.Value.List, camera);
            return;
        }
        painter!.Draw(state.Value.List, camera);
        painter.Return();
    }

    /// <summary>
    /// For a cover that hides a new scene: lets its pictures arrive and draws it once, since what the graphics driver and the code do for
    /// the first time takes long. A stepped run goes on at once.
    /// </summary>
    public static IEnumerator<Wait> Settle()
    {
        const int MOST = 20; // frames
        if (!IsOn || Run.Options.IsStepped) yield break;
        yield return Wait.EndOfFrame;
        for (int i = 0; i < MOST && Uploads.IsBusy; i++) yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
    }

    internal static void Watch(Renderer renderer) => state.Value.Watched.Add(renderer);

    internal static bool IsVisible(Renderer renderer)
    {
        if (renderer.IsOverlay) return true;
        foreach (Component component in Life.Cameras())
        {
            Camera camera = (Camera)component;
            if (IsSeenBy(renderer, camera) && (renderer.Bounds is not { } box || new ViewSpace(camera.View * camera.Projection).Meets(box))) return true;
        }
        return false;
    }

    private static void Draw(State now, Camera camera, bool isSeen)
    {
        camera.TellBeforeDrawing();
        if (!isSeen || !camera.IsEffective) return;
        // Nobody sees it behind the cover, and pictures arrive sooner in textures that the card is not drawing from.
        if (Assets.IsScreenCovered && Uploads.IsBusy && !camera.target.IsAlive) return;
        Fill(now, camera);
        painter!.Draw(now.List, camera);
    }

    /// <summary>Collects what one camera sees. Groups lie in the tree's order around what belongs to them.</summary>
    private static void Fill(State now, Camera? camera)
    {
        DrawList list = now.List;
        list.Begin(camera);
        ViewSpace space = camera.IsAlive ? new ViewSpace(camera.View * camera.Projection) : default;
        int endOfCanvas = 0;
        foreach (Component component in Life.Seen())
        {
            Renderer renderer = (Renderer)component;
            if (renderer is Canvas) endOfCanvas = Math.Max(endOfCanvas, renderer.Object.TreeEnd);
            else if (renderer is ICanvasPart && renderer.Object.TreeOrder < endOfCanvas) continue; // the canvas draws it
            while (now.Groups.TryPeek(out (SortingGroup Group, int Limit) open) && renderer.Object.TreeOrder >= open.Group.Object.TreeEnd) Close(now);
            if (!renderer.IsEffective || !IsSeenBy(renderer, camera) || !(IsOn || renderer is SpriteRenderer or MeshRenderer)) continue;
            int limit = list.Limit;
            if (renderer is SortingGroup group)
            {
                now.Groups.Push((group, limit));
                list.OpenGroup();
                group.mask.OrNone?.Confine(list);
                continue;
            }
            if (camera.IsAlive && renderer.Bounds is { } box && !space.Meets(box)) continue;
            renderer.mask.OrNone?.Confine(list);
            renderer.Draw(list);
            list.Limit = limit;
        }
        while (now.Groups.Count > 0) Close(now);
    }

    private static void Close(State now)
    {
        (SortingGroup group, int limit) = now.Groups.Pop();
        now.List.Limit = limit;
        now.List.CloseGroup(group.sortingLayer, group.sortingOrder, now.List.Depth(group.Position));
    }

    private static bool IsSeenBy(Renderer renderer, Camera? camera)
    {
        if (renderer.IsOverlay) return !camera.IsAlive;
        if (!camera.IsAlive) return false;
        return renderer.OnlyFor.IsAlive ? ReferenceEquals(renderer.OnlyFor, camera) : (camera.layers >> renderer.Object.Layer & 1) != 0;
    }
}
