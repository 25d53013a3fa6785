/// <summary>The trough. A horse eats what it finds first; a princess takes an apple.</summary>
public sealed class HorseRanchFoodMultipurposeToy : MultipurposeToyBase
{
    /// <summary>Stands beside it.</summary>
    public InGameAd inGameAd = null!;

    public override void OnStarted()
    {
        base.OnStarted();
        inGameAd.TryEnableAd();
        if (inGameAd.IsEffective) InGameAd.EnabledClick = true;
    }

    protected override void BeginVisit() => TryTrackToyEvent(AnalyticsEventGroups.HorseRanch, "horse_ranch", "food_multipurpose_toy");
}

/// <summary>
/// The numbers matter: the horse's handler draws from Apple to Corn as integers, so the foods must
/// stay without gaps and None outside that range.
/// </summary>
public enum HorseFoodType { None = 0, Apple = 1, Cabbage = 2, Corn = 3 }

/// <summary>A guest eats something. After a while there is more of it.</summary>
public abstract class RanchFoodToyAnimationHandler<T> : CreatureMultipurposeToyHandler<T> where T : CreatureBehaviourBase
{
    /// <summary>
    /// The food vanishes half a second into the meal. Eating clips must last at least that long,
    /// since the delay is taken off their length for the second wait.
    /// </summary>
    private const float SPRITE_APPEAR_BACK_DURATION = 1, SPRITE_DISAPPEAR_DELAY_DURATION = 0.5f;

    /// <summary>
    /// Held so that the looping sound can be stopped both at the end of a meal and when it is
    /// cancelled; null while nobody eats.
    /// </summary>
    private PlayedSound? eating;

    protected abstract SpriteRenderer SelectedFoodSpriteRenderer { get; }

    /// <returns>Seconds.</returns>
    protected abstract float Eat(T creature);
    /// <summary>Neither faster nor slower than the mouth moves.</summary>
    protected abstract PlayedSound? PlayEatingSound(float x);

    /// <summary>
    /// With an eating clip of 3 seconds, the food disappears at 0.5, the clip ends at 3 and the
    /// food has faded in again at 4. Only then does the sound stop and onComplete run.
    /// </summary>
    protected override IEnumerator<Wait> PlayAnimations(T creature, bool isFirst, Action onComplete)
    {
        float time = Eat(creature);
        eating = PlayEatingSound(creature.Position.X);
        yield return Wait.Seconds(SPRITE_DISAPPEAR_DELAY_DURATION);
        SelectedFoodSpriteRenderer.Alpha = 0;
        yield return Wait.Seconds(time - SPRITE_DISAPPEAR_DELAY_DURATION);
        yield return Wait.For(Tween.Change(SelectedFoodSpriteRenderer, 1, SPRITE_APPEAR_BACK_DURATION, static food => food.Alpha, static (food, now) => food.Alpha = now));
        StopEating();
        onComplete();
    }

    private void StopEating()
    {
        SoundController.Instance.OrNone?.StopAudioSource(eating);
        eating = null;
    }

    public override void TryCancelAnimations()
    {
        StopEating();
        // The fade is cancelled before the alpha is set, as a running one would overwrite it. This
        // way a meal broken off at any point leaves the food fully visible.
        Tween.CancelAll(SelectedFoodSpriteRenderer);
        SelectedFoodSpriteRenderer.Alpha = 1;
    }
}

public sealed class RanchFoodToyHorseAnimationHandler : RanchFoodToyAnimationHandler<HorseBehaviour>
{
    public Transform snapPositionCorn = null!, snapPositionCabbage = null!, snapPositionApple = null!;
    public SpriteRenderer appleSpriteRenderer = null!, cabbageSpriteRenderer = null!, cornSpriteRenderer = null!;

    /// <summary>
    /// Chosen in TryHandleAnimationSelection and read by Eat and SelectedFoodSpriteRenderer, so
    /// that place, clip and vanishing sprite belong to the same food.
    /// </summary>
    private HorseFoodType food = HorseFoodType.Apple;

    protected override SpriteRenderer SelectedFoodSpriteRenderer => food switch
    {
        HorseFoodType.Cabbage => cabbageSpriteRenderer,
        HorseFoodType.Corn => cornSpriteRenderer,
        _ => appleSpriteRenderer,
    };

    /// <summary>
    /// Must run before the meal starts, since it draws the food that the other methods go by. Every
    /// guest draws anew, whether first or not.
    /// </summary>
    public override Transform TryHandleAnimationSelection(bool isFirst)
    {
        // The bounds passed are 1 and 4, the upper one lying one past Corn, so that Corn can be
        // drawn too.
        food = (HorseFoodType)Chance.Range((int)HorseFoodType.Apple, (int)HorseFoodType.Corn + 1);
        return food switch { HorseFoodType.Cabbage => snapPositionCabbage, HorseFoodType.Corn => snapPositionCorn, _ => snapPositionApple };
    }

    protected override float Eat(HorseBehaviour creature)
    {
        HorseAnimationsData all = creature.AnimationsData;
        AniTrackRef eat = food switch { HorseFoodType.Cabbage => all.FoodCabbage, HorseFoodType.Corn => all.FoodCorn, _ => all.FoodApple };
        creature.PlayAnimation(eat, loop: false);
        creature.AddToPlaySequence(all.MapIdle1, loop: true);
        // Counts only the bite itself; the idle loop queued behind it covers the time in which the
        // food comes back.
        return eat.RefAni.Duration;
    }

    protected override PlayedSound? PlayEatingSound(float x) => SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.EatingFood, _isSpatial: true, _positionX: x, _customPitch: 1, _isLooping: true);
}

public sealed class RanchFoodToyPrincessAnimationHandler : RanchFoodToyAnimationHandler<PrincessBehaviour>
{
    public SpriteRenderer appleSpriteRenderer = null!;

    /// <summary>
    /// There is just one food for her, so she needs no draw and keeps the base class's choice of
    /// place.
    /// </summary>
    protected override SpriteRenderer SelectedFoodSpriteRenderer => appleSpriteRenderer;

    protected override float Eat(PrincessBehaviour creature)
    {
        SpineAni eat = creature.AnimationsData.FoodApple;
        creature.PlayAnimation(eat, loop: false);
        creature.AddToPlaySequence(creature.AnimationsData.Idle, loop: true);
        return eat.RefAni.Duration;
    }

    protected override PlayedSound? PlayEatingSound(float x) => SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.RanchFood, _isSpatial: true, _positionX: x, _customPitch: 1, _isLooping: true);
}
