/// <summary>
/// Figures that stand behind the ground, one here and there. Who is left behind waits further on in another look. Some wait out of sight
/// until she is near, and in a crowd before the chest.
/// </summary>
[StepOrder(1000)] // after the camera has moved
public sealed class RunnerRow : Component
{
    private const float CROWD_OFFSET = 12;

    private struct Place
    {
        public SkeletonRenderer Figure;
        /// <summary>Where it stands on its layer, and how far from the middle of the view it shows itself.</summary>
        public float X, Appears;
    }

    public Camera view = null!;
    public Template figure = null!;
    public int amount;
    /// <summary>The share of the camera's way by which they pass: that of the layer behind which they stand.</summary>
    public float rate;
    /// <summary>From one to the next, on the way and in the crowd. Without a crowd they stand there from the beginning.</summary>
    public Vector2 gap, crowdGap;
    /// <summary>How one comes, and what it does then.</summary>
    public ClipReference? popAnimation, cheerAnimation;
    /// <summary>Half of the widest one.</summary>
    public float edge = 1;

    private Place[] places = [];
    private Skin[] looks = [];
    private Dice dice;
    private float lastX, crowdX;
    private int next;

    private float HalfWidth => view.HalfHeight(0) * view.Aspect;

    /// <param name="names">Their skins.</param>
    /// <param name="levelDistance">Where the crowd begins to wait.</param>
    public void Show(IReadOnlyList<string> names, int levelDistance)
    {
        if (names.Count == 0) return;
        SkeletonData data = figure.Root.GetComponent<SkeletonRenderer>()!.data;
        looks = [.. names.Select(name => data.FindSkin(name)!)];
        dice = new Dice((ulong)Chance.Range(1, int.MaxValue));
        next = Chance.Range(0, looks.Length);
        crowdX = crowdGap == default ? float.MaxValue : (levelDistance + CROWD_OFFSET) * rate;
        lastX = -gap.X / 2;
        places = new Place[amount];
        for (int i = 0; i < amount; i++)
        {
            places[i].Figure = figure.Copy(Transform).GetComponent<SkeletonRenderer>()!;
            places[i].Figure.Prepare();
            GoOn(ref places[i]);
        }
    }

    public override void OnLateFrame()
    {
        float x = view.Position.X, halfWidth = HalfWidth;
        for (int i = 0; i < places.Length; i++)
        {
            ref Place place = ref places[i];
            if (place.X - x * rate < -halfWidth - edge) GoOn(ref place);
            float fromMiddle = place.X - x * rate;
            place.Figure.Position = place.Figure.Position with { X = x + fromMiddle };
            if (!place.Figure.Object.Active && fromMiddle < MathF.Min(place.Appears, halfWidth - edge)) PopUp(place.Figure);
        }
    }

    private void GoOn(ref Place place)
    {
        bool isInCrowd = lastX >= crowdX;
        place.X = lastX = isInCrowd ? lastX + dice.Between(crowdGap) : MathF.Min(lastX + dice.Between(gap), crowdX);
        place.Appears = isInCrowd ? float.MaxValue : dice.Value * HalfWidth;
        place.Figure.Wear(looks[next++ % looks.Length]);
        place.Figure.Object.Active = !popAnimation.IsAlive;
    }

    private void PopUp(SkeletonRenderer figure)
    {
        figure.Object.Active = true;
        figure.Tracks.Set(0, popAnimation!, mix: 0);
        figure.Tracks.Queue(0, cheerAnimation!, isLoop: true);
    }
}
