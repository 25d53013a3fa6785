/// <summary>An egg of glass, in which the child's own princess waits for the first time.</summary>
public sealed class AvatarEgg : Component
{
    private const float SHAKE = 5, SHAKE_TIME = 0.3f;

    /// <summary>One for each crack; the tap after the last opens it.</summary>
    public List<Sprite> glassBreakingStagesSprites = [];
    public SpriteRenderer glassBreakingStagesSpriteRenderer = null!;
    public Button tap = null!;
    /// <summary>Where splinters fly, and where she stands.</summary>
    public Transform eggCenterTransform = null!, princessFeet = null!;
    public Template glassBurstParticles = null!, glassCrackParticles = null!, princessAppearSwirlParticles = null!;

    private int cracks;

    public event Action? OnEggHatched;

    public override void OnEnabled() => tap.Clicked.Add(OnClick);
    public override void OnDisabled() => tap.Clicked.Remove(OnClick);

    private void OnClick()
    {
        if (cracks < glassBreakingStagesSprites.Count)
        {
            SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.EggCrack, _index: cracks);
            glassCrackParticles.Copy(eggCenterTransform.WorldPosition, Quaternion.Identity);
            glassBreakingStagesSpriteRenderer.sprite = glassBreakingStagesSprites[cracks++];
            Tween.CancelAll(this);
            Tween.Value(1, 0, SHAKE_TIME, left => Transform.LocalAngles = new Vector3(0, 0, SHAKE * left * MathF.Sin(left * 3 * MathF.Tau)), this);
            return;
        }
        PrincessSounds.EggOpen.Play();
        glassBurstParticles.Copy(eggCenterTransform.WorldPosition, Quaternion.Identity);
        princessAppearSwirlParticles.Copy(princessFeet.WorldPosition, Quaternion.Identity);
        tap.Object.Active = Object.Active = false;
        OnEggHatched?.Invoke();
    }
}
