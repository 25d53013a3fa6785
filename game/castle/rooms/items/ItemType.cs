/// <summary>The boxes at the edge of the screen, and what comes out of them.</summary>
public enum ItemType { Wand = 0, FoodBox = 1, BirthdayCake = 2, Drink = 3 }
