/// <summary>Shows the tools for one part of the face.</summary>
public sealed class MakeUpTypeButton : CustomizationItemTypeButton<MakeUpType>
{
    public MakeUpType makeUpType;
    public Sprite picture = null!;

    public void Init() => SetData(new CustomizationTypeButtonData<MakeUpType>(makeUpType.ToString(), (int)makeUpType, [makeUpType], picture), "");
}
