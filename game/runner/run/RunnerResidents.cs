/// <summary>
/// Who lives beside the way. Onlookers pop up behind the hedge and cheer, one here and there and a crowd before the chest; others cross the sky.
/// </summary>
[StepOrder(1000)] // after the camera has moved
public sealed class RunnerResidents : Component
{
    private const int ONLOOKERS = 12;
    private const float EDGE = 1, CROWD_OFFSET = 12, TRAVELLER_EDGE = 2.5f, TRAVELLER_SPEED = 0.9f;

    /// <summary>Where an onlooker stands, counted on the layer behind which all of them are.</summary>
    private struct Place
    {
        public SkeletonRenderer Figure;
        /// <summary>It pops up this far from the middle of the view.</summary>
        public float X, Appears;
    }

    public Camera view = null!;
    public Template onlooker = null!;
    public SkeletonRenderer traveller = null!;
    public ClipReference popAnimation = null!, cheerAnimation = null!;
    /// <summary>The share of the camera's way by which that layer passes.</summary>
    public float rate = 0.6f;
    /// <summary>From one to the next, on the way and in the crowd.</summary>
    public Vector2 alone = new(11, 19), inCrowd = new(2.3f, 2.9f);
    /// <summary>How high somebody crosses the sky, and after how many seconds the next one comes.</summary>
    public Vector2 travellerHeight = new(4.1f, 5.3f), travellerPause = new(5, 14);

    private readonly Place[] places = new Place[ONLOOKERS];
    private Skin[] looks = [];
    private Dice dice;
    private float lastX, crowdX, travellerX;
    private int next;

    private float HalfWidth => view.HalfHeight(0) * view.Aspect;

    /// <param name="levelDistance">Where the crowd begins to wait.</param>
    public void Show(RunnerActChunkDataSO act, int levelDistance)
    {
        dice = new Dice((ulong)Chance.Range(1, int.MaxValue));
        looks = [.. act.Onlookers.Select(look => onlooker.Root.GetComponent<SkeletonRenderer>()!.data.FindSkin(look)!)];
        crowdX = (levelDistance + CROWD_OFFSET) * rate;
        lastX = -alone.X / 2;
        if (looks.Length > 0)
            for (int i = 0; i < places.Length; i++)
            {
                places[i].Figure = onlooker.Copy(Transform).GetComponent<SkeletonRenderer>()!;
                places[i].Figure.Prepare();
                GoOn(ref places[i]);
            }
        if (act.Air.IsAlive) act.Air.Copy(view.Transform);
        if (act.Traveller == "") return;
        traveller.Wear(traveller.data.FindSkin(act.Traveller));
        traveller.Object.Active = true;
        SetOut(HalfWidth * dice.Value);
    }

    public override void OnLateFrame()
    {
        float x = view.Position.X, halfWidth = HalfWidth;
        if (looks.Length > 0)
            for (int i = 0; i < places.Length; i++)
            {
                ref Place place = ref places[i];
                float fromMiddle = place.X - x * rate;
                if (fromMiddle < -halfWidth - EDGE) GoOn(ref place);
                else if (!place.Figure.Object.Active && fromMiddle < MathF.Min(place.Appears, halfWidth - EDGE)) PopUp(place.Figure);
                place.Figure.Position = place.Figure.Position with { X = x + place.X - x * rate };
            }
        if (!traveller.Object.Active) return;
        travellerX -= TRAVELLER_SPEED * Clock.FrameTime;
        traveller.Position = traveller.Position with { X = x + travellerX };
        if (travellerX < -halfWidth - TRAVELLER_EDGE) SetOut(halfWidth + TRAVELLER_EDGE + TRAVELLER_SPEED * dice.Between(travellerPause));
    }

    /// <summary>Whoever was left behind waits further on.</summary>
    private void GoOn(ref Place place)
    {
        bool isInCrowd = lastX > crowdX;
        place.X = lastX += dice.Between(isInCrowd ? inCrowd : alone);
        place.Appears = isInCrowd ? float.MaxValue : dice.Value * HalfWidth;
        place.Figure.Object.Active = false;
        place.Figure.Wear(looks[next++ % looks.Length]);
    }

    private void PopUp(SkeletonRenderer figure)
    {
        figure.Object.Active = true;
        figure.Tracks.Set(0, popAnimation, mix: 0);
        figure.Tracks.Queue(0, cheerAnimation, isLoop: true);
    }

    private void SetOut(float x)
    {
        travellerX = x;
        traveller.Position = traveller.Position with { Y = dice.Between(travellerHeight) };
    }
}
