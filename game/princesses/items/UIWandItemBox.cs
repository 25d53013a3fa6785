/// <summary>The magic wand, which opens the locks of eggs.</summary>
public sealed class UIWandItemBox : ItemBehaviour
{
    /// <summary>Seconds before a new player meets it.</summary>
    public float delay = 4;

    private Routine? appearing;

    /// <summary>At once to those who know it.</summary>
    public void ShowWithDelay()
    {
        Show();
        if (PrincessDataManager.Instance.PrincessExists(PrincessType.baroque)) return;
        Transform.LocalScale = Vector3.Zero;
        appearing?.Stop();
        appearing = StartRoutine(Appear());
    }

    private IEnumerator<Wait> Appear()
    {
        yield return Wait.Seconds(delay);
        Tween.Scale(Transform, 1, 1).With(Ease.OutBack);
        SoundController.Instance.OrNone?.PlayUISound(UISounds.BottleShown);
    }
}
