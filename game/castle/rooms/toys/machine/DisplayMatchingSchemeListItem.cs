/// <summary>A recipe in the chart: who comes of whom. Princesses of the castle are lit.</summary>
public sealed class DisplayMatchingSchemeListItem : Component
{
    /// <summary>Still pictures: the chart shows everybody at once.</summary>
    public Image spineObject1 = null!, spineObject2 = null!, spineResult = null!;
    /// <summary>Over those who are still to come.</summary>
    public Color missing = Color.White;

    public void Init(PrincessCombination recipe)
    {
        Init(spineObject1, recipe.Type1);
        Init(spineObject2, recipe.Type2);
        Init(spineResult, recipe.ResultType);
    }

    private void Init(Image face, PrincessType princess)
    {
        face.Sprite = EntitySpawnData.FaceOf(princess);
        face.Color = PrincessDataManager.Instance.PrincessExists(princess, PrincessLifeType.Adult) ? Color.White : missing;
    }
}
