/// <summary>What a horse can wear, one of each. Members' names are part of saved games.</summary>
public enum HorseDressUpCustomizationItemType { Accessory = 0, Halter = 1, StableRug = 2, Saddle = 3, Shoes = 4, TailAccessory = 5, HeadAccessory = 6 }
