/// <summary>One finger from near, whose nail takes polish. What was painted stays as long as the visit.</summary>
public sealed class NailDrawingController : Component
{
    private const float PAINTING_VOLUME = 0.17f, PAINTING_PITCH = 2, SPARKLE_GAP = 0.07f;
    /// <summary>Pixels of the painted texture to one of the drawing.</summary>
    private const int FINENESS = 2;
    /// <summary>How far beside the nail a stroke may begin, as a share of it.</summary>
    private const float MARGIN = 0.25f;

    public Paintbrush paintbrush = null!;
    /// <summary>The nail's root lies on it.</summary>
    public RectTransform finger = null!;
    /// <summary>Follows the finger that paints.</summary>
    public RectTransform brush = null!;
    public Image brushHandle = null!, brushTip = null!;
    public SceneObject drawingWidthButtonParent = null!;
    public List<DrawingWidthButton> drawingWidthButtons = [];
    public UIParticleSpawner sparkles = null!;
    public NailActivityData things = null!;

    /// <summary>
    /// A slot stays null until SetUpNail first opens that finger, and its texture then lives until
    /// OnDestroyed, so going back to a finger finds its polish.
    /// </summary>
    private readonly RenderTexture?[] paints = new RenderTexture?[HandItemData.FINGER_COUNT];
    /// <summary>
    /// Kept apart from the textures because a texture exists as soon as its finger is set up, even
    /// when nothing was painted on it.
    /// </summary>
    private readonly bool[] isPainted = new bool[HandItemData.FINGER_COUNT];
    private PlayedSound? coloringSound;
    private Color sparkleColor;
    private float sparkleIn;
    /// <summary>Where on the nail the brush was in the frame before.</summary>
    private Vector2 last;
    private int fingerIndex;
    /// <summary>
    /// The first is decided once, when a touch begins; the second means polish that
    /// TryStopPaintingNail still has to save.
    /// </summary>
    private bool isStrokeOnNail, isChanged;

    public NailPicture Nail { get; private set; } = null!;
    /// <summary>
    /// True while a bottle is open, even with no finger down. A stroke under way is
    /// paintbrush.IsPainting.
    /// </summary>
    public bool IsPainting { get; private set; }
    /// <summary>Polish was added, or all of it taken off.</summary>
    public event Action? Changed;
    /// <summary>The open bottle's brush was taken out, or put back.</summary>
    public event Action<bool>? BrushTaken;
    /// <summary>A finger strokes the nail, but no bottle is open.</summary>
    public event Action? IsDry;

    /// <summary>None where there is no polish.</summary>
    public Texture? PaintOf(int finger) => isPainted[finger] ? paints[finger] : null;

    public void Init(SkinColorType skin)
    {
        // Later children lie over earlier ones, so the skin comes first, then the bare nail, then
        // the layers of Nail.
        NailPicture.Add("Finger", finger, NailImageSetter.LoadPart(skin, "finger"));
        NailPicture.Add("Bare", finger, NailImageSetter.LoadPart(skin, "nail"));
        Nail = new NailPicture("Nail", finger);
        // Setting the same sprite again is not idle: Put also takes over its pivot and native
        // size.
        NailPicture.Put(brushHandle, brushHandle.Sprite);
        NailPicture.Put(brushTip, brushTip.Sprite);
        brush.SiblingIndex = finger.ChildCount - 1; // over the nail
        foreach (DrawingWidthButton button in drawingWidthButtons) button.OnClick += SetDrawingWidth;
        // Needs at least two buttons in the list, and a paintbrush whose OnCreated has run,
        // because Width is passed on to its inner brush.
        SetDrawingWidth(drawingWidthButtons[1]);
        drawingWidthButtonParent.Active = brush.Object.Active = false;
    }

    /// <summary>
    /// Puts the brush back and stops the looping sound, but saves nothing: the bottle stays open
    /// and isChanged stays set.
    /// </summary>
    public override void OnDisabled() => EndStroke();

    public override void OnDestroyed()
    {
        foreach (RenderTexture? paint in paints) paint.OrNone?.Release();
    }

    public void SetUpNail(int index, FingerItemData wears)
    {
        // TryStopPaintingNail saves under this index, so it has to run before another finger is
        // set up.
        fingerIndex = index;
        if (!paints[index].IsAlive)
        {
            // The mask is also the sprite of the area that takes polish, so shares of that area
            // fit the texture. A mask of 200 by 300 gives 400 by 600 pixels.
            Vector2 size = Assets.Load<Sprite>("styling/nails/mask")!.Size * FINENESS;
            paints[index] = new RenderTexture((int)size.X, (int)size.Y) { HasSmallCopies = true }; // on the hand it is far smaller
        }
        Show(wears);
    }

    /// <summary>
    /// Hands over the texture even while it is blank, unlike PaintOf, so the polish layer is
    /// already active when the first stroke lands.
    /// </summary>
    public void Show(FingerItemData wears) => Nail.Show(wears, paints[fingerIndex], things);

    /// <summary>The bare nail again.</summary>
    public void Clean()
    {
        Clean(fingerIndex);
        Changed?.Invoke();
    }

    public void CleanAll()
    {
        // Raises no Changed, unlike Clean for the open finger.
        for (int i = 0; i < paints.Length; i++) Clean(i);
    }

    private void Clean(int finger)
    {
        paints[finger].OrNone?.Clear(Color.Clear);
        // With isChanged off, closing the bottle does not write back the file that is deleted
        // next.
        isPainted[finger] = isChanged = false;
        HandItemDataController.TryDeleteTempNailFile(finger);
    }

    /// <summary>A bottle was opened.</summary>
    public void SetDrawingVariables(NailColorData polish)
    {
        IsPainting = drawingWidthButtonParent.Active = true;
        // A polish with a material is dipped in white, while the brush tip and the sparkles still
        // take its plain colour.
        paintbrush.Dip(polish.Material.IsAlive ? Color.White : polish.Color, polish.Material);
        brushTip.Color = sparkleColor = polish.Color;
    }

    /// <summary>The bottle is closed, and the nail is kept as it is.</summary>
    public void TryStopPaintingNail()
    {
        if (!IsPainting) return;
        EndStroke();
        IsPainting = drawingWidthButtonParent.Active = false;
        // A bottle opened and closed without touching the nail writes no file.
        if (!isChanged) return;
        isChanged = false;
        HandItemDataController.SaveNailToTempFile(fingerIndex, paints[fingerIndex]!.ToPng());
    }

    private void SetDrawingWidth(DrawingWidthButton chosen)
    {
        paintbrush.Width = chosen.width;
        foreach (DrawingWidthButton button in drawingWidthButtons) button.SetButtonActivity(button == chosen);
    }

    public override void OnFrame()
    {
        if (!IsPainting)
        {
            // Only the frame in which a touch begins counts, so a finger held on the nail raises
            // IsDry once. MARGIN does not apply here.
            if (Touches.TryGetLeading(out Touch dry) && dry.Phase == TouchPhase.Began && Canvases.TryLocate(dry.Position, Nail.Area, out Vector2 at) && Nail.Area.Rect.Contains(at)) IsDry?.Invoke();
            return;
        }
        if (AdServices.state == AdServices.STATE_SHOWING_AD || !Touches.TryGetLeading(out Touch touch) || touch.IsOver || !Canvases.TryLocate(touch.Position, Nail.Area, out Vector2 point))
        {
            EndStroke();
            return;
        }
        Rect area = Nail.Area.Rect;
        // Shares of the area, whatever its pivot: with a left edge at -100 and a width of 200, a
        // point at 0 becomes 0.5.
        Vector2 place = (point - area.Min) / area.Size;
        if (touch.Phase == TouchPhase.Began)
        {
            // A new touch must not be joined by a line to the stroke before it.
            EndStroke();
            bool isMeant = Pointers.Get(touch.Id) is { IsStray: false } hand && !(hand.Pressed.OrNone?.GetComponentInParents<Canvas>()).IsAlive; // no popup lies over it
            // Tested only at the start: a touch at -0.2 may paint and one at -0.3 may not, but a
            // stroke once begun may leave the nail and come back.
            isStrokeOnNail = isMeant && place.X > -MARGIN && place.X < 1 + MARGIN && place.Y > -MARGIN && place.Y < 1 + MARGIN;
        }
        if (isStrokeOnNail) Stroke(place, touch.Position);
    }

    private void Stroke(Vector2 place, Vector2 pixel)
    {
        RenderTexture paint = paints[fingerIndex]!;
        if (!paintbrush.IsPainting)
        {
            // Must come before PaintTo, which works out its point from the size of the texture
            // aimed at.
            paintbrush.Aim(paint);
            brush.Object.Active = true;
            BrushTaken?.Invoke(true);
            last = place;
        }
        paintbrush.PaintTo(place);
        brush.WorldPosition = new Vector3(pixel, brush.WorldPosition.Z);
        // The box around this frame's piece of the stroke, widened by half the brush. A width of
        // 40 on a texture 400 wide reaches 0.05, so moving from -0.2 to -0.1 ends at -0.05 and
        // misses the nail.
        Vector2 reach = new Vector2(paintbrush.Width / 2) / paint.Size, from = Vector2.Min(last, place) - reach, to = Vector2.Max(last, place) + reach;
        last = place;
        // Beside the nail the brush stays in hand, but there is no sound, no sparkle and nothing
        // to save.
        if (from.X > 1 || from.Y > 1 || to.X < 0 || to.Y < 0)
        {
            StopSound();
            return;
        }
        coloringSound ??= SoundController.Instance.OrNone?.PlayMinigameSound(MinigameSounds.DrawLoop, PAINTING_VOLUME, _isLooping: true, _customPitch: PAINTING_PITCH);
        // True once for each bottle and again after a cleaning, so Changed is not raised in every
        // frame of a stroke.
        bool isFirst = !isPainted[fingerIndex] || !isChanged;
        isPainted[fingerIndex] = isChanged = true;
        if (isFirst) Changed?.Invoke();
        // Runs only while the brush touches the nail. At 60 frames a second, 0.07 is used up in
        // the fifth frame, so every fifth one sparkles.
        sparkleIn -= Clock.FrameTime;
        if (sparkleIn > 0) return;
        sparkleIn = SPARKLE_GAP;
        sparkles.SpawnParticlesAtLocation(new Vector3(pixel, 0), sparkleColor);
    }

    private void EndStroke()
    {
        // Makes repeated calls harmless and pairs each BrushTaken(false) with an earlier true. The
        // paintbrush may already be gone when this is called from OnDisabled.
        if (!paintbrush.IsAlive || !paintbrush.IsPainting) return;
        paintbrush.Lift();
        brush.Object.Active = false;
        BrushTaken?.Invoke(false);
        StopSound();
    }

    private void StopSound()
    {
        SoundController.Instance.OrNone?.StopAudioSource(coloringSound);
        // Lets the ??= in Stroke start a new loop at the next contact.
        coloringSound = null;
    }
}
