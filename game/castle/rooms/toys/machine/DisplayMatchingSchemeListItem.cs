/// <summary>A recipe in the chart: who comes of whom. Of those who are still to come only the outline is seen.</summary>
public sealed class DisplayMatchingSchemeListItem : Component
{
    /// <summary>Still pictures: the chart shows many at once.</summary>
    public Image spineObject1 = null!, spineObject2 = null!, spineResult = null!;

    public static bool IsHere(PrincessType princess) => PrincessDataManager.Instance.PrincessExists(princess, PrincessLifeType.Adult);

    public void Init(PrincessCombination recipe)
    {
        Init(spineObject1, recipe.Type1);
        Init(spineObject2, recipe.Type2);
        Init(spineResult, recipe.ResultType);
    }

    private static void Init(Image face, PrincessType princess) => face.Sprite = IsHere(princess) ? EntitySpawnData.FaceOf(princess) : EntitySpawnData.SilhouetteOf(princess);
}
