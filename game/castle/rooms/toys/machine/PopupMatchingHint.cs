/// <summary>Both parents can go into the machine, or somebody is still missing.</summary>
public enum PopupType { Hint = 0, OptionalHint = 1 }

/// <summary>The bubble over the matching machine: two princesses, and whose egg they bring.</summary>
public sealed class PopupMatchingHint : PopupBase
{
    public MatchingHintObject hintObject = null!;
    /// <summary>The first recipe that helps is shown.</summary>
    public MatchingSchemeData matchingSchemeData = null!;
    /// <summary>Seconds that a recipe stays up for which somebody is missing.</summary>
    public float activeTime = 10;
    /// <summary>Seconds of peace after a matching.</summary>
    public float coolDownTime = 10;

    private float activeTimer, coolDownTimer;

    public PopupState State => state;
    public PopupType PopupType { get; private set; }
    /// <summary>None while it is hidden.</summary>
    public PrincessCombination? CurrentlyShownHint { get; private set; }

    private static PrincessDataManager Household => PrincessDataManager.Instance;

    public override void OnStarted()
    {
        base.OnStarted();
        TryShowHint();
    }

    /// <summary>Shows what can be made now, or else whom it takes.</summary>
    public void TryShowHint()
    {
        if (state == PopupState.CoolDown) return;
        PrincessCombination? ready = matchingSchemeData.Combinations.FirstOrDefault(static one => !Exists(one.ResultType) && IsReady(one));
        bool isUp = state is PopupState.BeginShow or PopupState.Active && CurrentlyShownHint is { } shown && !Exists(shown.ResultType);
        if (isUp && (ready is null || state == PopupState.BeginShow || PopupType == PopupType.Hint)) return;
        if (ready is not null) Show(ready, PopupType.Hint);
        else if (matchingSchemeData.Combinations.FirstOrDefault(static one => !Exists(one.ResultType) && Exists(one.Type1) != Exists(one.Type2)) is { } begun) Show(begun, PopupType.OptionalHint);
        else Hide();
    }

    /// <summary>She sits in the machine: whom does she need? Whoever could join her at once comes first.</summary>
    /// <returns>False when nobody new can come of her.</returns>
    public bool TryShowHintWithPrincess(PrincessType _princess)
    {
        PrincessCombination[] hers = [.. matchingSchemeData.Combinations.Where(one => (one.Type1 == _princess || one.Type2 == _princess) && !Exists(one.ResultType))];
        if ((hers.FirstOrDefault(IsReady) ?? hers.FirstOrDefault()) is not { } recipe) return false;
        if (recipe != CurrentlyShownHint) Show(recipe, PopupType.OptionalHint);
        return true;
    }

    /// <summary>An egg was made: the bubble leaves the player alone for a while.</summary>
    public void BeginCoolDown()
    {
        Forget();
        coolDownTimer = 0;
        state = PopupState.CoolDown;
    }

    /// <summary>The player asks for it.</summary>
    public void EndCoolDown()
    {
        if (state == PopupState.CoolDown) state = PopupState.Inactive;
    }

    public override void Hide()
    {
        Forget();
        base.Hide();
    }

    private void Forget()
    {
        CurrentlyShownHint = null;
        activeTimer = 0;
    }

    private void Show(PrincessCombination recipe, PopupType type)
    {
        CurrentlyShownHint = recipe;
        PopupType = type;
        activeTimer = 0;
        hintObject.princess1.Show(recipe.Type1, Exists(recipe.Type1));
        hintObject.princess2.Show(recipe.Type2, Exists(recipe.Type2));
        hintObject.result.Sprite = ShopController.GetPrincessEggSprite(recipe.ResultType);
        Show();
    }

    public override void OnFrame()
    {
        switch (state)
        {
            case PopupState.BeginShow: base.OnFrame(); break;
            case PopupState.BeginHide:
                if (Shrink()) state = PopupState.Inactive;
                break;
            case PopupState.Active:
                if (PopupType == PopupType.OptionalHint) activeTimer += Clock.FrameTime;
                if (activeTimer >= activeTime || Exists(CurrentlyShownHint!.ResultType)) Hide();
                break;
            case PopupState.CoolDown:
                Shrink();
                coolDownTimer += Clock.FrameTime;
                if (coolDownTimer < coolDownTime) break;
                state = PopupState.Inactive;
                TryShowHint();
                break;
        }
    }

    /// <returns>True once nothing is left to see.</returns>
    private bool Shrink()
    {
        scale = Smooth.Follow(scale, 0, ref velocity, smoothTime);
        popupTransform.LocalScale = new Vector3(scale);
        return scale == 0;
    }

    private static bool Exists(PrincessType princess) => Household.PrincessExists(princess);
    private static bool IsReady(PrincessCombination one) => IsAdult(one.Type1) && IsAdult(one.Type2);
    private static bool IsAdult(PrincessType princess) => Household.PrincessExists(princess, PrincessLifeType.Adult);
}
