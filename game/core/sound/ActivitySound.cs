/// <summary>The dishes and drinks of the eating game. Tables and saved scenes hold these names.</summary>
public enum ActivitySound
{
    BatCake, BlueberryPancakes, BubbleTea, ButterflyPotion, CarriageCupcake, FlowerPotion, FroggyPotion, FrostCocktail, GooglyIceCream, HeartsCupcake,
    IceCreamFish, LemonDrink, MagicApple, MonsterJelly, Salad, StrawberryDesert, SweetCocktail, UnicornCake, BubblePop, ScrapingScreen,
}
