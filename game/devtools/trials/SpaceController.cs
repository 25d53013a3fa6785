/// <summary>
/// A little game to try the flat world and several fingers with: a stick flies the player about, she shoots by herself, and what comes
/// flying bursts when it is hit.
/// </summary>
public sealed class SpaceController : Component
{
    private const string JOYSTICK = "Joystick";
    private static readonly Vector2 farthest = new(10, 7);

    public Transform playerTransform = null!, playerFirePoint = null!;
    public RectTransform transformJoystick = null!;
    public Template projectile = null!, enemy = null!;
    public Transform[] enemySpawns = [];
    public float playerSpeed = 9;
    /// <summary>The stick's reach, in pixels.</summary>
    public float joystickDistance = 128;
    /// <summary>Seconds from one to the next.</summary>
    public float fireRate = 0.5f, enemyRate = 1;

    private readonly List<Hit> hits = [];
    private float fireTimer, enemyTimer;
    /// <summary>The finger on the stick.</summary>
    private int joystickClicked = -1;

    public override void OnFrame()
    {
        if (IsDue(ref enemyTimer, enemyRate)) enemy.Copy(Chance.Pick(enemySpawns).WorldPosition, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2), Transform);
        if (IsDue(ref fireTimer, fireRate)) projectile.Copy(playerFirePoint.WorldPosition, Quaternion.Identity, Transform);
        Vector2 way = MoveStick() / joystickDistance * Clock.FrameTime * playerSpeed;
        if (way == Vector2.Zero) return;
        Vector3 place = playerTransform.LocalPosition;
        playerTransform.LocalPosition = new Vector3(Math.Clamp(place.X + way.X, -farthest.X, farthest.X), Math.Clamp(place.Y + way.Y, -farthest.Y, farthest.Y), place.Z);
    }

    private static bool IsDue(ref float timer, float rate)
    {
        timer += Clock.FrameTime;
        if (timer < rate) return false;
        timer -= rate;
        return true;
    }

    /// <summary>How far it is held from its middle, in pixels.</summary>
    private Vector2 MoveStick()
    {
        foreach (Touch touch in Touches.All)
        {
            if (touch.Phase != TouchPhase.Began || joystickClicked >= 0) continue;
            hits.Clear();
            Pointers.RaycastCanvases(touch.Position, hits);
            if (hits.Count > 0 && hits[0].Object.Tag == JOYSTICK) joystickClicked = touch.Id;
        }
        Vector2 offset = default;
        if (Touches.TryGet(joystickClicked, out Touch held) && !held.IsOver)
        {
            Vector3 middle = transformJoystick.Parent!.WorldPosition;
            offset = held.Position - new Vector2(middle.X, middle.Y);
            if (offset.Length() > joystickDistance) offset = Vector2.Normalize(offset) * joystickDistance;
        }
        else joystickClicked = -1;
        transformJoystick.AnchoredPosition = offset / Canvases.Of(transformJoystick)!.Scale;
        return offset;
    }
}
