/// <summary>Something for Christmas that pops up where it belongs.</summary>
public sealed class ChristmasDecoration : Component
{
    /// <summary>Where the player looks to see it.</summary>
    public Transform mainPivot = null!;
    public List<Transform> parts = [];

    public Transform Pivot => mainPivot;

    public void SetScale(Vector3 scale) => parts.ForEach(part => part.LocalScale = scale);

    public void PlayPopInAnimation(Action onAnimComplete, float animDuration)
    {
        for (int i = 0; i < parts.Count; i++)
        {
            Tween growing = Tween.Scale(parts[i], 1, animDuration).With(Ease.OutBounce);
            if (i == 0) growing.OnComplete(onAnimComplete);
        }
    }
}
