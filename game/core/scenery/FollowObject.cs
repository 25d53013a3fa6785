/// <summary>Is always where another thing is, but neither turns nor grows with it.</summary>
[StepOrder(1000)] // after that one has moved
public sealed class FollowObject : Component
{
    [Data] public Transform? ObjectToFollow { get; set; }

    public override void OnLateFrame()
    {
        if (ObjectToFollow.IsAlive) Position = ObjectToFollow.WorldPosition;
    }
}
