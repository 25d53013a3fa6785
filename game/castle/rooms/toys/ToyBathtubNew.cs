/// <summary>A princess takes off what she wears, bathes among bubbles and dresses again.</summary>
public sealed class ToyBathtubNew : PlainToy
{
    private PrincessBehaviour? undressed;

    protected override void EndEquip()
    {
        undressed = princess;
        princess!.HideAllClothes();
        base.EndEquip();
    }

    protected override void Rest()
    {
        base.Rest();
        undressed.OrNone?.ShowAllHiddenClothes();
        undressed = null;
    }
}
