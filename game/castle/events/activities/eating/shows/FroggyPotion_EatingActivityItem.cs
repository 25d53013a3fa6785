/// <summary>She sits in the reeds as a frog. When she turns back, she comes from before everything.</summary>
public sealed class FroggyPotion_EatingActivityItem : TransformationItem
{
    private const float PRINCESS_ANIMATION_TRANSITION_Z_POSITION = -6, TRANSITION_TIME = 1;

    protected override void BeginReturn()
    {
        PrincessVisuals.LocalPosition = new Vector3(0, 0, PRINCESS_ANIMATION_TRANSITION_Z_POSITION);
        Keep(Tween.Call(TRANSITION_TIME, () => PrincessVisuals.LocalPosition = Vector3.Zero, this));
    }
}
