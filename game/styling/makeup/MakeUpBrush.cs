/// <summary>
/// The tool in the child's hand. It follows the finger, wherever that touches the picture, and paints where its tip is; let go, it waits
/// at the side.
/// </summary>
public sealed class MakeUpBrush : Component, IPointerDown, IDrag, IPointerUp
{
    /// <summary>Only the brush's own camera looks at this layer.</summary>
    private const int BRUSH_LAYER = 31;
    private const float PARK_TIME = 0.73f, LOOK_BACK_TIME = 0.4f, TAKE_TIME = 0.12f, TILT = 24, SOUND_FADE = 0.2f, REST_TIME = 0.25f;
    /// <summary>A swipe for make-up that fades in: seconds since the one before, and how far the finger went, in pixels of the picture.</summary>
    private const float SWIPE_TIME = 0.25f, SWIPE_LENGTH = 20;

    public Image picture = null!;
    /// <summary>For face paint, which comes in no tool of its own.</summary>
    public Sprite faceBrush = null!;
    public Canvas canvas = null!;
    /// <summary>Where it waits.</summary>
    public RectTransform parkingPlace = null!;
    public ParticleSystem paintParticles = null!;
    /// <summary>Round a tool of the second page while it is held.</summary>
    public ParticleSystem onHoldParticles = null!;
    public MakeUpSoundController soundsController = null!;
    /// <summary>Her eyes, which watch the tool unless it works on them.</summary>
    public EyeFollower eyes = null!;

    private Brush brush = null!;
    private MakeUpToolData? tool;
    private MakeUpPaintArea? area;
    private PlayedSound? painting, tinkling;
    private Vector2 last;
    private float swipeTimer, swipeLength, restTimer;
    private bool isDown, isSpecial;

    /// <summary>Where the child paints now. None while she turns her face.</summary>
    public MakeUpPaintArea? Area
    {
        get => area;
        set
        {
            area = value;
            brush.End();
            (swipeTimer, swipeLength) = (SWIPE_TIME, 0);
        }
    }

    /// <summary>Colour came onto the face.</summary>
    public event Action? Painted;

    /// <summary>Where its tip is, in the world.</summary>
    public Vector3 Tip { get; private set; }

    public override void OnCreated()
    {
        SceneObject paper = new("Strokes");
        paper.Transform.WorldPosition = new Vector3(0, -100, 0);
        Camera camera = new SceneObject("StrokesCamera", paper.Transform).AddComponent<Camera>();
        (camera.layers, camera.Enabled) = (1 << BRUSH_LAYER, false);
        brush = new Brush { camera = camera, circle = BrushStamps.MakeDab(), bar = BrushStamps.MakeBand() };
        paper.AddComponent(brush);
        Object.Active = false;
    }

    public Sprite? PictureOf(MakeUpToolData data) => data.Type == MakeUpType.Facepaint ? faceBrush : data.InHand.OrNone ?? data.Icon;

    /// <param name="isSpecial">From the second page: it sparkles and tinkles while it is held.</param>
    public void Take(MakeUpToolData data, Vector3 from, bool isSpecial)
    {
        (tool, this.isSpecial) = (data, isSpecial);
        Object.Active = true;
        picture.Sprite = PictureOf(data);
        Tween.CancelAll(picture);
        picture.Transform.WorldPosition = from;
        picture.Transform.LocalAngles = new Vector3(0, 0, 0);
        Park();
    }

    /// <summary>Back on the tray.</summary>
    public void PutAway()
    {
        StopPainting();
        StopGlittering();
        eyes.ResetEyeFollower(Camera.Main.OrNone?.Position ?? default, LOOK_BACK_TIME);
        Area = null;
        tool = null;
        Object.Active = false;
    }

    // ---- the finger

    public void OnPointerDown(Pointer pointer) => MoveTo(pointer.Position);
    public void OnPointerUp(Pointer pointer) => Park();
    public void OnDrag(Pointer pointer) => MoveTo(pointer.Position);

    public void MoveTo(Vector2 pixel)
    {
        if (!tool.IsAlive || Camera.Main is not { } eye) return;
        if (!isDown)
        {
            Tween.CancelAll(picture);
            Tween.Angle(picture.Transform, TILT, TAKE_TIME);
            (isDown, last) = (true, pixel);
            eyes.ActivateEyeFollower(1);
            if (isSpecial) Glitter();
        }
        if (canvas.TryLocate(pixel, canvas.Transform, out Vector2 place)) picture.Transform.WorldPosition = canvas.Transform.ToWorld(new Vector3(place, 0));
        Tip = eye.ScreenToWorld(pixel, 0);
        if (tool.Type is not (MakeUpType.Eyelids or MakeUpType.Eyelash)) eyes.MoveEyeFollower(Tip, default);
        Paint(pixel - last);
        last = pixel;
    }

    public void Park()
    {
        isDown = false;
        brush.End();
        StopPainting();
        StopGlittering();
        eyes.ResetEyeFollower(Camera.Main.OrNone?.Position ?? default, LOOK_BACK_TIME);
        if (!tool.IsAlive) return;
        Tween.CancelAll(picture);
        Tween.Towards(picture.Transform, parkingPlace, PARK_TIME).With(Ease.OutSine);
        Tween.Angle(picture.Transform, 0, PARK_TIME / 2);
    }

    private void Paint(Vector2 way)
    {
        if (area is not { IsCompleted: false } || way == Vector2.Zero && brush.IsPainting) return;
        bool isOn = area.Covers(Tip);
        if (area.Mode == MakeUpApplyMode.FadeIn)
        {
            swipeLength += way.Length();
            if (isOn && swipeTimer >= SWIPE_TIME && swipeLength > SWIPE_LENGTH)
            {
                area.Swipe();
                (swipeTimer, swipeLength) = (0, 0);
            }
        }
        else if (area.Mode == MakeUpApplyMode.EyelashesPaint && way.Y <= MathF.Abs(way.X) / 2)
        {
            brush.End(); // lashes are brushed upwards
            return;
        }
        else isOn = area.PaintTo(brush, Tip);
        if (!isOn) return;
        restTimer = 0;
        Painted?.Invoke();
        paintParticles.Transform.WorldPosition = Tip with { Z = paintParticles.Position.Z };
        if (!paintParticles.IsEmitting) paintParticles.Play();
        painting ??= soundsController.PlayMakeUpLoopSound(MakeUpSoundController.SoundOf(tool!.Type), SOUND_FADE);
    }

    public override void OnFrame()
    {
        swipeTimer += Clock.FrameTime;
        if ((restTimer += Clock.FrameTime) > REST_TIME) StopPainting();
    }

    private void StopPainting()
    {
        if (paintParticles.IsEmitting) paintParticles.Stop();
        Silence(ref painting);
    }

    private void Glitter()
    {
        onHoldParticles.Play();
        tinkling ??= SoundController.Instance.OrNone?.PlayMinigameSound(MinigameSounds.MakeUpToolHoldingSparkles, _isLooping: true);
    }

    private void StopGlittering()
    {
        onHoldParticles.Stop();
        Silence(ref tinkling);
    }

    private static void Silence(ref PlayedSound? sound)
    {
        if (sound is null) return;
        SoundController.Instance.OrNone?.StopAudioSourceWithFade(sound, SOUND_FADE);
        sound = null;
    }
}
