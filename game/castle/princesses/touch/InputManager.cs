/// <summary>Gives every new finger to what it meets: the interface, something in the room, or else the camera, which it pans.</summary>
[StepOrder(-100)] // whoever follows a finger sees where it is in this frame
public sealed class InputManager : Component
{
    /// <summary>Marks touch areas that a carried creature looks past: what lies behind them counts.</summary>
    public const string COLLIDEABLE_TAG_STRING = "Collideable", PRINCESS_EGG_COLLIDEABLE_TAG_STRING = "AnimalBaby";
    private const int MOST_AT_A_POINT = 32;

    private static readonly Current<InputManager> current = new();

    public CameraMovement? camMov;
    public Camera gameCamera = null!;
    public InputBlocker[] inputBlockingItems = [];

    private readonly List<KamoTouch> activeTouches = [];
    private readonly List<IDragableCreature> creaturesBeingDragged = [];
    private readonly List<Hit> uiHits = [];
    private readonly Collider2[] found = new Collider2[MOST_AT_A_POINT];
    /// <summary>Fingers may be off because something lies over the room, or because scenes in it lead the player. The end of one is not that of another.</summary>
    private readonly HashSet<Component> leaders = [];
    private bool isTouchOn = true;

    /// <summary>The one of the scene that is played, or none.</summary>
    public static InputManager? Instance => current.Value;

    /// <summary>New fingers are taken. Those that are down are followed in any case.</summary>
    public bool CanInteract => isTouchOn && leaders.Count == 0;
    /// <summary>They also reach the room: nothing lies over it.</summary>
    public bool IsRoomOpen => CanInteract && gameCamera.IsAlive && !IsBlocked();
    public CameraMovement? CamMovement => camMov.OrNone;
    /// <summary>The creatures that fingers carry, the longest carried first.</summary>
    public IReadOnlyList<IDragableCreature> CreatureBeingDragged => creaturesBeingDragged;
    public bool IsDraggingCreature => creaturesBeingDragged.Count > 0;
    /// <summary>A finger holds something of the room, or the room itself.</summary>
    public bool IsHolding => activeTouches.Count > 0;
    /// <summary>A finger of this frame met the interface.</summary>
    public bool UIWasHitThisFrame { get; private set; }

    public static void EnableTouch() => SetTouch(true);
    public static void DisableTouch() => SetTouch(false);

    /// <summary>Whether fingers reach the room's things and pan its camera: not while anybody leads both.</summary>
    public static void SetRoomInput(bool isOn, Component leader)
    {
        if (Instance is not { } manager) return;
        if (isOn) manager.leaders.Remove(leader);
        else manager.leaders.Add(leader);
        if (CameraMovement.Instance is not { } camera) return;
        camera.AllowMovement = manager.leaders.Count == 0;
        if (!camera.AllowMovement) camera.ClearTouch(); // or the room would jump after the finger as soon as the player has it back
    }

    private static void SetTouch(bool isOn)
    {
        if (Instance is { } manager) manager.isTouchOn = isOn;
    }

    public override void OnCreated() => current.Value = this;

    public override void OnFrame()
    {
        FollowTouches();
        UIWasHitThisFrame = false;
        if (!IsRoomOpen) return;
        for (int i = 0; i < Touches.All.Count; i++)
            if (Touches.All[i].Phase == TouchPhase.Began) Dispatch(Touches.All[i]);
    }

    private bool IsBlocked()
    {
        foreach (InputBlocker blocker in inputBlockingItems)
            if (blocker.IsAlive && blocker.IsBlocking) return true;
        return false;
    }

    /// <summary>A lifted finger stays for one frame more, so that everyone sees it end.</summary>
    private void FollowTouches()
    {
        for (int i = 0; i < activeTouches.Count; i++)
        {
            KamoTouch known = activeTouches[i];
            if (!known.Active) activeTouches.RemoveAt(i--);
            else known.Follow(Touches.TryGet(known.Touch.Id, out Touch touch) ? touch : known.Touch with { Phase = TouchPhase.Canceled });
        }
    }

    private void Dispatch(Touch touch)
    {
        if (Pointers.Get(touch.Id) is { IsStray: true }) return;
        uiHits.Clear();
        Pointers.RaycastCanvases(touch.Position, uiHits);
        if (uiHits.Count > 0)
        {
            UIWasHitThisFrame = true;
            if (uiHits[0].Object.GetComponent<Collideable>() is not { } part) return;
            KamoTouch onInterface = new(touch, gameCamera);
            activeTouches.Add(onInterface);
            part.Touchable.OnTouch(onInterface);
            return;
        }
        KamoTouch finger = new(touch, gameCamera);
        activeTouches.Add(finger);
        TouchRoom(finger);
    }

    /// <summary>What lies in front gets the finger; only what lets it through shares it with others and with the camera.</summary>
    private void TouchRoom(KamoTouch finger)
    {
        int count = World2.QueryPoint(new Vector2(finger.Pos.X, finger.Pos.Y), -1, found);
        bool isTouching = false;
        for (int i = FindFirst(count); i < count; i++)
        {
            if (!found[i].IsAlive || found[i].Object.GetComponent<Collideable>() is not { } thing || !thing.Touchable.IsAlive) continue;
            isTouching = true;
            thing.Touchable.OnTouch(finger);
            if (thing.Touchable.CameraMovementAllowed) CamMovement.OrNone?.BeginDragging(finger);
            else CamMovement.OrNone?.GiveWay();
            if (!thing.Touchable.TransferTouch) break;
        }
        found.AsSpan(0, count).Clear();
        if (!isTouching) CamMovement.OrNone?.BeginDragging(finger);
    }

    /// <summary>Where in what was found the thing lies that gets the finger before all others: mostly in front, but a creature or litter that is seen behind something that gives way comes before that.</summary>
    private int FindFirst(int count)
    {
        for (int i = 0; i < count; i++)
            if (At(i) is { ComesFirst: true }) return i;
        int behind = 0;
        while (behind < count && At(behind) is { GivesWay: true }) behind++;
        return behind < count && At(behind) is CreatureBehaviourBase or TrashBehaviour ? behind : 0;
    }

    private Touchable? At(int place) => found[place].OrNone?.Object.GetComponent<Collideable>().OrNone?.Touchable.OrNone;

    public void OnCreatureDragStart(IDragableCreature creature)
    {
        if (!creaturesBeingDragged.Contains(creature)) creaturesBeingDragged.Add(creature);
        CamMovement.OrNone?.GiveWay();
    }

    public void OnCreatureDragEnd(IDragableCreature creature)
    {
        creaturesBeingDragged.Remove(creature);
        if (creature.Touch is { } finger) activeTouches.Remove(finger);
    }

    /// <summary>Lets everything fall that fingers carry. Whoever takes the room away from the player does this first.</summary>
    public void DropAllDraggingCreatures()
    {
        for (int i = creaturesBeingDragged.Count - 1; i >= 0; i--)
            if (i < creaturesBeingDragged.Count) creaturesBeingDragged[i].OnDragEnd(checkIfShouldEquip: false);
    }

    /// <summary>The thing at a point of the world, as a creature sees it that is carried there with its own colliders off.</summary>
    public SceneObject? GetCollisionObject(float x, float y)
    {
        if (World2.At(new Vector2(x, y)) is not { } first) return null;
        if (first.Tag is not (COLLIDEABLE_TAG_STRING or PRINCESS_EGG_COLLIDEABLE_TAG_STRING)) return first.Object;
        first.Enabled = false;
        Collider2 seen = World2.At(new Vector2(x, y)).OrNone ?? first;
        first.Enabled = true;
        return seen.Object;
    }

    public override void OnPaused(bool isPaused) => DropEverything();
    public override void OnFocused(bool hasFocus) => DropEverything();

    private void DropEverything()
    {
        if (!IsDraggingCreature) return;
        DropAllDraggingCreatures();
        CamMovement.OrNone?.ClearTouch();
    }
}
