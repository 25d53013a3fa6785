/// <summary>Buttons, popups, the shop and the eating game's pieces. Tables and saved scenes hold these names.</summary>
public enum UISounds
{
    ButtonClick, ButtonExit, Buy, EarnCoin, NotEnough, Pop, PopupShow, PopupHide, BottleShown, ClothBuy, ClothPutOn, ClothTakeOff, ClothApprove,
    EarnCollectible, EatingItemPickUp, EatingItemPlaceDown, EatingItemSwipe, EatingTransitionIn, EatingTransitionOut, MagicalPurchase,
}
