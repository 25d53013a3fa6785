/// <summary>What a child chooses for the princess of her own making. Members' names are part of saved games.</summary>
public enum AvatarCustomizationItemType { Skin = 0, Eyes = 1, Eyebrows = 2, Hair = 3, Costumes = 4 }
