/// <summary>Whoever swings there wakes the face from which it hangs.</summary>
public sealed class ToySwings : PlainToy
{
    public TreeFace treeface = null!;

    protected override void EndEquip()
    {
        base.EndEquip();
        treeface.SetTreeStateActive(true);
    }

    protected override void Rest()
    {
        base.Rest();
        treeface.SetTreeStateActive(false);
    }
}
