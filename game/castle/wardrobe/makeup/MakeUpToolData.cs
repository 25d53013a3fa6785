/// <summary>Something on the make-up table. Its name is its type and its number among them.</summary>
public sealed class MakeUpToolData : CustomizationItemDataBase<MakeUpType>;
