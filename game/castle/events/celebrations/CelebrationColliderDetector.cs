/// <summary>Whoever comes near a party joins it, as soon as she is on her feet.</summary>
public sealed class CelebrationColliderDetector : Component
{
    public CelebrationEventBase celebrationController = null!;

    public override void OnTriggerStayed(Collider3 other)
    {
        if (other.Tag == CreatureBehaviourBase.TAG_FILTER && other.Object.GetComponent<PrincessBehaviour>() is { } princess) celebrationController.AddParticipant(princess);
    }
}
