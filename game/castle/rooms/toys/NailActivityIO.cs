/// <summary>The nail stand: whoever sits down there gets her nails done.</summary>
public sealed class NailActivityIO : ActivityToy
{
    protected override Scenes Activity => Scenes.NailActivity;

    protected override void EndEquip()
    {
        base.EndEquip();
        GoToActivity();
    }
}
