/*
 * Shows the game's speed as a number and as a strip with one bar a frame. A copy placed in a scene
 * only starts things: it builds a canvas that outlives scenes, puts another monitor on it and
 * destroys itself. That monitor writes one column a frame into one of two textures, which both
 * slide left by one under a mask and take turns at its right edge.
 */
using System.Globalization;
using KamoKIDS.Utils;

/// <summary>
/// Draws a bar for the time of each frame into a strip that moves past, in every scene from where it was placed on. A press in the
/// upper left corner hides and shows the strip.
/// </summary>
public sealed class PerformanceMonitor : Component
{
    /// <summary>Columns of a strip, and twice as many rows. They are drawn flatter.</summary>
    private const int MAX_MS_COUNT = 300, HEIGHT = 2 * MAX_MS_COUNT;
    private const float FLATNESS = 0.15f;
    /// <summary>The frame time that fills a bar.</summary>
    private const float MAX_DELTA_TIME = 0.1f;
    /// <summary>How often a second the number changes.</summary>
    private const float FPS_UPDATE_RATE = 1;
    private const int ORDER = 970;

    private static readonly Color textColor = new(0, 0, 0.5f);

    private readonly byte[] column = new byte[HEIGHT * 4];
    private readonly RawImage[] strips = new RawImage[2];
    private readonly char[] label = new char[16];
    private SceneObject? mask;
    private int msCount, current, frameCount;
    private float fps, deltaTime;

    /// <summary>
    /// The monitor on the canvas got its mask before it was added, so it stays. A placed one has
    /// none, and a count of 1 means that no other monitor is running yet.
    /// </summary>
    public override void OnStarted()
    {
        if (mask.IsAlive) return;
        if (SceneObject.FindAll<PerformanceMonitor>().Count == 1) CreateCanvas();
        DestroyNow();
    }

    /// <summary>The one that stays lives on a sheet of its own.</summary>
    private static void CreateCanvas()
    {
        Canvas canvas = Canvas.Create("PerformanceMonitorCanvas", ORDER);
        canvas.referenceSize = Screen.Size;
        canvas.Object.SurviveScenes();
        PerformanceMonitor monitor = new();
        monitor.CreateImages(canvas);
        canvas.Object.AddComponent(monitor);
    }

    private void CreateImages(Canvas canvas)
    {
        mask = new SceneObject("Mask", canvas.Transform);
        mask.AddComponent<RectMask>();
        RectTransform area = (RectTransform)mask.Transform;
        area.AnchorMin = area.AnchorMax = Vector2.Zero;
        area.SizeDelta = new Vector2(MAX_MS_COUNT, HEIGHT);
        area.AnchoredPosition = Screen.Size * 0.025f + new Vector2(MAX_MS_COUNT, MAX_MS_COUNT / 2f) / 2;
        area.LocalScale = new Vector3(1, FLATNESS, 1);
        for (int i = 0; i < strips.Length; i++)
        {
            RawImage strip = strips[i] = new SceneObject("RawImage", area).AddComponent<RawImage>();
            strip.Texture = new Texture(MAX_MS_COUNT, HEIGHT);
            strip.isHit = false;
            strip.RectTransform.SizeDelta = area.SizeDelta;
            strip.RectTransform.AnchoredPosition = new Vector2(i * MAX_MS_COUNT, 0);
        }
        // Strip 1 starts just right of the mask, so its column 0 is the first to slide in.
        current = 1;
    }

    public override void OnFrame()
    {
        if (!mask.IsAlive) return;
        CalculateFps();
        DrawBar();
        // The monitor sits on the canvas and not under the mask, so it still runs while the strip
        // is hidden and sees the press that brings it back.
        if (Touches.All.Count > 0 && Touches.All[0] is { Phase: TouchPhase.Began } touch && touch.Position.X <= 0.12f * Screen.Width && touch.Position.Y >= 0.935f * Screen.Height) mask.Active = !mask.Active;
        foreach (RawImage strip in strips) MoveOn(strip.RectTransform);
        label.AsSpan().TryWrite(CultureInfo.InvariantCulture, $"{fps:0.0} fps", out int length);
        float size = Screen.Height / 15;
        Sketch.Label(label.AsSpan(0, length), new Vector2(0, Screen.Height - size), textColor, size);
    }

    private void CalculateFps()
    {
        frameCount++;
        deltaTime += TimeUtils.CappedUnscaledDeltaTime;
        // 31 frames that took 1.02 s give 30.4, and the 0.02 s left over goes into the next count.
        if (deltaTime <= 1 / FPS_UPDATE_RATE) return;
        fps = frameCount / deltaTime;
        deltaTime -= 1 / FPS_UPDATE_RATE;
        frameCount = 0;
    }

    private void DrawBar()
    {
        // A frame of 0.0168 s gives 100, which lights the last 101 rows. From 0.1 s on the whole
        // column is lit.
        int top = (int)(Clock.UnscaledFrameTime * HEIGHT / MAX_DELTA_TIME);
        for (int row = 0; row < HEIGHT; row++)
        {
            bool isBar = HEIGHT - 1 - row <= top;
            (column[row * 4 + 1], column[row * 4 + 3]) = isBar ? ((byte)255, (byte)255) : ((byte)0, (byte)51);
        }
        strips[current].Texture!.Write(msCount, 0, 1, HEIGHT, column);
        if (++msCount < MAX_MS_COUNT) return;
        msCount = 0;
        current = 1 - current;
    }

    private static void MoveOn(RectTransform strip)
    {
        // At -300 a strip has left the mask and jumps to the right of the other, in the same frame
        // in which DrawBar has turned to it.
        float x = strip.AnchoredPosition.X - 1;
        strip.AnchoredPosition = new Vector2(x <= -MAX_MS_COUNT ? MAX_MS_COUNT : x, 0);
    }
}
