/// <summary>Lets pictures appear one by one, each with a pop and a flash.</summary>
public sealed class AnimatedImage : Component
{
    /// <summary>Each has a LerpScale and a LerpColor.</summary>
    public List<RectTransform> objList = [];
    /// <summary>Seconds.</summary>
    public float minDelay, maxDelay = 1;

    public override void OnStarted()
    {
        foreach (RectTransform picture in objList)
        {
            picture.GetComponent<LerpScale>()!.StartLerp(Chance.Range(minDelay, maxDelay));
            picture.GetComponent<LerpColor>()!.StartLerp(Chance.Range(minDelay, maxDelay));
        }
    }
}
