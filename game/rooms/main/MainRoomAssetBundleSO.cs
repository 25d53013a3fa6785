/// <summary>What only the main room needs and therefore comes with its bundle.</summary>
public sealed class MainRoomAssetBundleSO : Asset;
