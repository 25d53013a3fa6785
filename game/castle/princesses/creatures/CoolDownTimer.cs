public enum TimerState { None = 0, Counting = 1, Completed = 2 }

/// <summary>Remembers what a creature has just left, so that it is not taken in again at once.</summary>
public sealed class CoolDownTimer : Component
{
    private readonly List<(int Object, float Left)> timerObjects = new(4);
    /// <summary>Seconds in which nothing at all takes the creature.</summary>
    private float globalCooldown;

    /// <summary>Seconds, unless a call says otherwise.</summary>
    public float time = 2.5f;

    public TimerState State { get; private set; }

    /// <summary>Starts the creature's cooldown for a thing anew.</summary>
    /// <param name="customTimeValue">Seconds for this thing; NaN for the ordinary time.</param>
    /// <param name="useGlobalCooldown">All other things wait for the ordinary time instead.</param>
    public void StartTimer(SceneObject obj, float customTimeValue, bool useGlobalCooldown)
    {
        float own = float.IsNaN(customTimeValue) ? time : customTimeValue;
        globalCooldown = useGlobalCooldown ? time : own;
        for (int i = timerObjects.Count - 1; i >= 0; i--)
            if (timerObjects[i].Object == obj.Id) timerObjects.RemoveAt(i);
        timerObjects.Add((obj.Id, own));
        State = TimerState.Counting;
    }

    public bool IsCooldownCompleteForObject(SceneObject obj)
    {
        if (globalCooldown > 0) return false;
        foreach ((int thing, float left) in timerObjects)
            if (thing == obj.Id) return left <= 0;
        return true;
    }

    public void Reset()
    {
        timerObjects.Clear();
        globalCooldown = 0;
        State = TimerState.None;
    }

    public override void OnFrame()
    {
        if (State != TimerState.Counting) return;
        for (int i = timerObjects.Count - 1; i >= 0; i--)
        {
            timerObjects[i] = timerObjects[i] with { Left = timerObjects[i].Left - Clock.FrameTime };
            if (timerObjects[i].Left <= 0) timerObjects.RemoveAt(i);
        }
        globalCooldown -= Clock.FrameTime;
        if (timerObjects.Count == 0 && globalCooldown <= 0) Reset();
    }
}
