/// <summary>A toy for one horse and nobody else. Up there it shows what it can do.</summary>
public class HorseToyBase : MultipurposeToyBase
{
    protected override void BeginVisit()
    {
        if (Creature is not HorseBehaviour horse) return;
        horse.PlayAnimation(horse.horseAnimationsList.GetRandomReactionAnimation(), loop: false);
        horse.AddToPlaySequence(horse.AnimationsData.Happy2, loop: true);
        horse.Neigh();
    }
}
