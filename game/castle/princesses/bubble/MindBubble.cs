/// <summary>What somebody thinks of. Icons stand in this order.</summary>
public enum MindBubbleState { BabyEat = 0, AdultEat = 1, Poop = 2, GrowUp = 3, Love = 4, Heart = 5, Happy = 6, Hungry = 7, AdmiringDrawing = 8 }

/// <summary>How a bubble behaves: the first and third stay until somebody hides them, the others go by themselves.</summary>
public enum MindBubbleType { Feed = 0, AdultFeed = 1, GrowUp = 2, Communicate = 3 }

public enum MindBubbleDisplayState { Hide = 0, Show = 1 }

/// <summary>The bubble above a head that shows a thought. It bounces under a finger, which goes on to whoever thinks.</summary>
public sealed class MindBubble : Touchable
{
    private const float SMOOTH_TIME = 0.2f, MAX_SCALE = 2, PULSATE_SCALE = 0.25f, PULSATE_FREQUENCY = 4;
    /// <summary>How fast it swells when a finger comes, before it settles again.</summary>
    private const float BOUNCE = 14;
    /// <summary>Pixels that the larger side of an icon spans.</summary>
    private const float CONST_MAX_SIZE = 100, PORTRAIT_SIZE = 52;
    /// <summary>How far the cloud reaches from where it hangs.</summary>
    private const float REACH = 0.9f;

    public List<Sprite> icons = [];
    public List<Sprite> communicateIcons = [];
    public SpriteRenderer iconPlaceholder = null!;
    /// <summary>Greetings from far away, in place of an icon.</summary>
    public SceneObject? goPostcard;
    /// <summary>Seconds, unless a call says otherwise.</summary>
    public float displayTime = 4;
    /// <summary>Gets the touches of the bubble.</summary>
    public Touchable? parentTouchable;
    public Collider2 boxCollider2D = null!;
    /// <summary>The picture that it shows is not to be changed.</summary>
    public bool ignoreSpriteSize;

    private float displayTimer, customTime, scale, velocity, side = 1;
    private Vector3 place;

    public MindBubbleType BubbleType { get; private set; }
    public MindBubbleDisplayState DisplayState { get; private set; }
    public bool IsShowing => DisplayState == MindBubbleDisplayState.Show;
    public bool CanGrowUp => BubbleType == MindBubbleType.GrowUp;
    public override bool CameraMovementAllowed => false;

    public override void OnCreated()
    {
        place = Transform.LocalPosition;
        Transform.LocalScale = default;
    }

    /// <param name="customTime">Seconds; 0 stands for the bubble's usual time.</param>
    public void Show(MindBubbleState state, float customTime = 0, bool postcard = false)
    {
        SetBubbleType(state);
        Show(icons[(int)state], CONST_MAX_SIZE, customTime, postcard);
        if (postcard) PrincessSounds.AnimalHappy.Play();
    }

    /// <summary>She thinks of somebody.</summary>
    public void ShowPrincessIcon(PrincessType princess, float customTime = 0)
    {
        if (EntitySpawnData.FaceOf(princess) is { } face) Show(face, PORTRAIT_SIZE, customTime);
    }

    /// <param name="look">Her thought hangs behind her if it is seen there: over whomever she looks at, it would be that one's.</param>
    public void ShowRandomEmoji(float customTime, Direction look)
    {
        ShowCustomIcon(Chance.Pick(communicateIcons), CONST_MAX_SIZE, customTime);
        float behind = look == Direction.Right ? -1 : 1;
        HangOn(behind);
        if (Camera.Main is { } eye && !eye.IsBetweenEdges(Position + new Vector3(behind * REACH, 0, 0))) HangOn(-behind);
    }

    public void ShowCustomIcon(Sprite icon, float customSize, float customTime = 0)
    {
        BubbleType = MindBubbleType.Communicate;
        Show(icon, customSize, customTime);
    }

    private void Show(Sprite icon, float size, float time, bool postcard = false)
    {
        displayTimer = 0;
        customTime = time > 0 ? time : displayTime;
        HangOn(1);
        SetImage(icon, size);
        if (goPostcard.IsAlive) (goPostcard.Active, iconPlaceholder.Object.Active) = (postcard, !postcard);
        DisplayState = MindBubbleDisplayState.Show;
        boxCollider2D.Enabled = true;
        Enabled = true;
    }

    /// <summary>The cloud is drawn for the right side. On the left it is mirrored, and the icon in it mirrored back.</summary>
    private void HangOn(float newSide)
    {
        side = newSide;
        Transform.LocalPosition = place with { X = side * place.X };
        iconPlaceholder.Transform.LocalScale = iconPlaceholder.Transform.LocalScale with { X = side * iconPlaceholder.Transform.LocalScale.Y };
    }

    public void Hide()
    {
        DisplayState = MindBubbleDisplayState.Hide;
        boxCollider2D.Enabled = false;
    }

    public void SetBubbleType(MindBubbleState state) => BubbleType = state switch
    {
        MindBubbleState.BabyEat => MindBubbleType.Feed,
        MindBubbleState.AdultEat => MindBubbleType.AdultFeed,
        MindBubbleState.GrowUp => MindBubbleType.GrowUp,
        MindBubbleState.Love or MindBubbleState.Heart or MindBubbleState.Happy => MindBubbleType.Communicate,
        _ => BubbleType,
    };

    private void SetImage(Sprite sprite, float size)
    {
        if (ignoreSpriteSize) return;
        iconPlaceholder.sprite = sprite;
        iconPlaceholder.Transform.LocalScale = new Vector3(size / MathF.Max(sprite.Size.X, sprite.Size.Y));
    }

    public override void OnFrame()
    {
        float target = !IsShowing ? 0 : MAX_SCALE + (CanGrowUp ? PULSATE_SCALE * MathF.Sin(Clock.GameTime * PULSATE_FREQUENCY) : 0);
        scale = Smooth.Follow(scale, target, ref velocity, SMOOTH_TIME);
        Transform.LocalScale = new Vector3(side * scale, scale, scale);
        if (!IsShowing && scale == 0) Enabled = false; // until it shows again
        if (!IsShowing || BubbleType is MindBubbleType.Feed or MindBubbleType.GrowUp) return;
        displayTimer += Clock.FrameTime;
        if (displayTimer >= customTime) Hide();
    }

    /// <summary>Where nobody may touch whoever thinks, the thought stays. So does hunger: picked up by her thought, she would fly off without her meal.</summary>
    public override void OnTouch(KamoTouch touch)
    {
        velocity = BOUNCE;
        if (BubbleType == MindBubbleType.AdultFeed && parentTouchable is PrincessBehaviour { IsDestroyed: false, IsEffective: true } hungry)
        {
            UISounds.Pop.Play();
            RoomBase.Current.OrNone?.UiManager.FoodItemsManager.OrNone?.ShowFoodFor(hungry);
        }
        else if (parentTouchable is { IsDestroyed: false, IsEffective: true }) parentTouchable.OnTouch(touch);
        else UISounds.Pop.Play();
    }
}
