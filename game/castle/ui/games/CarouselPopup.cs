/// <summary>Where somebody stands in a carousel.</summary>
public enum CarouselPosition { LeftOuter = -2, Left = -1, Middle = 0, Right = 1, RightOuter = 2 }

/// <summary>Who stands at a place of a carousel, and what she does there.</summary>
public sealed class CarouselPlace
{
    public CarouselPosition position;
    public SkeletonGraphic skeletonAnimation = null!;

    internal ClipReference? CurrentAnimation { get; set; }
    internal Vector2 Home { get; set; }
}

/// <summary>A carousel of figures. The one in the middle comes along.</summary>
public abstract class CarouselPopup<T> : SelectionPopup where T : struct, Enum
{
    private const float TURN_TIME = 0.3f, JOY_TIME = 0.8f;

    /// <summary>The nearer to the middle, the sooner a place is dressed.</summary>
    private static readonly IReadOnlyList<CarouselPosition> positionIndexList = [CarouselPosition.Middle, CarouselPosition.Right, CarouselPosition.Left, CarouselPosition.RightOuter, CarouselPosition.LeftOuter];

    /// <summary>All five places. The outer ones lie out of sight and come in when the carousel turns.</summary>
    public List<CarouselPlace> animationDatas = [];
    /// <summary>At least four, so that neighbours never do the same.</summary>
    public List<ClipReference> idleAnimations = [];
    /// <summary>What somebody does who comes into the middle, and who may come along.</summary>
    public ClipReference greeting = null!, joy = null!;
    public EntitySpawnDataHolder creatures = null!;
    public Label nameText = null!;
    public SceneObject leftArrowButton = null!, rightArrowButton = null!, leftClickableAreaButton = null!, rightClickableAreaButton = null!;

    private readonly Dictionary<CarouselPosition, CarouselPlace> places = [];
    private readonly List<T> candidates = [];
    private int selectedIndex;
    private bool isChosen;

    private T Selected => candidates[selectedIndex];

    /// <summary>Everybody who could come along, in the order of the carousel.</summary>
    protected abstract IEnumerable<T> FindCandidates();
    protected abstract int SavedIndex { get; set; }
    /// <summary>How many there were the last time.</summary>
    protected abstract int SavedCount { get; set; }
    /// <summary>Told to the game that is played next.</summary>
    protected abstract void Choose(T one);
    /// <summary>How somebody sounds who may come along.</summary>
    protected abstract void Cheer();
    protected abstract string NameOf(T one);
    protected abstract void Dress(T one, SkeletonGraphic skeleton);

    public override int CandidateCount => FindCandidates().Count();

    public override void OnCreated()
    {
        base.OnCreated();
        selectedIndex = SavedIndex;
        foreach (CarouselPlace place in animationDatas)
        {
            place.Home = place.skeletonAnimation.RectTransform.AnchoredPosition;
            places[place.position] = place;
        }
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        (isChosen, CharacterSelectionClosed) = (false, true);
        candidates.Clear();
        candidates.AddRange(FindCandidates());
        int count = candidates.Count;
        if (selectedIndex < 0 || selectedIndex >= count || SavedCount > count) selectedIndex = 0;
        SavedCount = count;
        SetPopupSkins();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        SavedIndex = selectedIndex;
        if (CharacterSelectionClosed) Choose(default); // also if somebody was glad to come already
    }

    public void OnLeftArrowButtonClick() => Turn(-1);
    public void OnRightArrowButtonClick() => Turn(1);

    /// <summary>The chosen one is glad, and off it goes.</summary>
    public void OnCheckmarkClick()
    {
        if (isChosen) return;
        isChosen = true;
        Choose(Selected);
        UISounds.ButtonClick.Play();
        places[CarouselPosition.Middle].skeletonAnimation.Tracks.Set(joy.Clip.Track, joy);
        Cheer();
        StartRoutine(Leave());

        IEnumerator<Wait> Leave()
        {
            yield return Wait.Seconds(JOY_TIME);
            CharacterSelectionClosed = false;
            SoundController.Instance.OrNone?.LeaveOutInFrame(UISounds.ButtonClick); // it was heard when she was chosen
            OnActionPerformed?.Invoke();
            Close();
        }
    }

    public override void Close()
    {
        if (!IsOpen) return;
        base.Close();
        OnActionPerformed?.Invoke();
    }

    /// <summary>Everybody goes one place on.</summary>
    private void Turn(int by)
    {
        if (isChosen) return;
        UISounds.ButtonClick.Play();
        selectedIndex = Wrap(selectedIndex + by);
        SetPopupSkins();
        foreach ((CarouselPosition position, CarouselPlace place) in places)
        {
            if (!places.TryGetValue(position + by, out CarouselPlace? before)) continue;
            RectTransform figure = place.skeletonAnimation.RectTransform;
            Tween.CancelAll(figure);
            figure.AnchoredPosition = before.Home;
            figure.LocalScale = new Vector3(before.skeletonAnimation.size / place.skeletonAnimation.size);
            Tween.AnchoredPosition(figure, place.Home, TURN_TIME).With(Ease.OutQuad);
            Tween.Scale(figure, 1, TURN_TIME).With(Ease.OutQuad);
        }
        CarouselPlace middle = places[CarouselPosition.Middle];
        middle.skeletonAnimation.Tracks.Set(greeting.Clip.Track, greeting);
        middle.skeletonAnimation.Tracks.Queue(greeting.Clip.Track, middle.CurrentAnimation!, isLoop: true);
    }

    private int Wrap(int index) => (index + candidates.Count) % candidates.Count;

    private void SetPopupSkins()
    {
        int count = candidates.Count;
        // Two stand side by side; nobody stands on both sides of herself.
        bool hasLeft = count > 2 || count == 2 && selectedIndex == 1, hasRight = count > 2 || count == 2 && selectedIndex == 0;
        leftArrowButton.Active = leftClickableAreaButton.Active = hasLeft;
        rightArrowButton.Active = rightClickableAreaButton.Active = hasRight;
        foreach (CarouselPosition position in positionIndexList)
        {
            CarouselPlace place = places[position];
            bool isTaken = position == CarouselPosition.Middle || count > 2 || position == CarouselPosition.Left && hasLeft || position == CarouselPosition.Right && hasRight;
            place.skeletonAnimation.Object.Active = isTaken;
            if (!isTaken) continue;
            SetNonRepeatingAnimationReference(place);
            Dress(candidates[Wrap(selectedIndex + (int)position)], place.skeletonAnimation);
        }
        nameText.Text = NameOf(Selected);
    }

    /// <summary>Something else than before, and than the neighbours do.</summary>
    private void SetNonRepeatingAnimationReference(CarouselPlace place)
    {
        List<ClipReference> choice = [.. idleAnimations];
        choice.Remove(place.CurrentAnimation!);
        if (place.position is CarouselPosition.Left or CarouselPosition.Right) choice.Remove(places[CarouselPosition.Middle].CurrentAnimation!);
        if (place.position == CarouselPosition.Left) choice.Remove(places[CarouselPosition.Right].CurrentAnimation!);
        place.CurrentAnimation = choice[Chance.Range(0, choice.Count)];
        place.skeletonAnimation.Tracks.Loop(place.CurrentAnimation.Clip.Track, place.CurrentAnimation);
    }
}
