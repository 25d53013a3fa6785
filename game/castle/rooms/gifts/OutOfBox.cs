/// <summary>What was in a present comes out of it and grows on the way to its place.</summary>
[StepOrder(100)] // everything in it knows its place by then
public sealed class OutOfBox : Component
{
    /// <summary>Seconds until the lid is off, and those in which it grows.</summary>
    private const float LID_TIME = 0.3f, GROW_TIME = 0.7f;
    /// <summary>Seconds from the tap until it stands in its place.</summary>
    public const float TIME = LID_TIME + GROW_TIME;
    private const float SMALL = 0.01f;
    /// <summary>How high it hops over the edge of the box.</summary>
    private const float HOP = 1;

    private Vector3 box;

    /// <param name="box">The middle of the open box.</param>
    public static void Bring(UnlockableItem? item, Vector3 box)
    {
        if (item.IsAlive) item.Object.AddComponent<OutOfBox>().box = box;
    }

    public override void OnStarted()
    {
        // A ball would fall meanwhile, and whoever stands beside the box would be drawn into a toy as small as a thimble.
        Component[] solid = [.. Object.GetComponentsInChildren<Component>().Where(static part => part is { Enabled: true } and (Body3 or Collider3))];
        foreach (Component part in solid) part.Enabled = false;
        Transform home = Transform.Parent!, way = new SceneObject("OutOfBox", home).Transform;
        way.WorldPosition = box with { Z = Position.Z };
        Transform.SetParent(way);
        way.LocalScale = new Vector3(SMALL);
        Tween.Y(way, box.Y + HOP, GROW_TIME / 2).With(Ease.OutQuad).PingPong(1).After(LID_TIME);
        Tween.Scale(way, 1, GROW_TIME).With(Ease.OutBack).After(LID_TIME).OnStart(() => RoomBase.Instance.StarFXPrefab.Copy(box - Vector3.UnitZ, Quaternion.Identity, RoomBase.Instance.GameParent)).OnComplete(() =>
        {
            Transform.SetParent(home);
            way.Object.Destroy();
            foreach (Component part in solid) part.Enabled = true;
            Destroy();
        });
    }
}
