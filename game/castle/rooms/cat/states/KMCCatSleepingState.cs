/*
 * Takes the cat out of physics while the house's Visit routine sets its position, so that neither
 * gravity nor contacts disturb the jumps and the sleep.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>The cat is in its house, which leads it.</summary>
public sealed class KMCCatSleepingState : ICreatureStateBehaviour<KMCCatBehaviour>
{
    public KMCCatBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(KMCCatBehaviour cat)
    {
        CreatureBehaviour = cat;
        (cat.rigidBody.isKinematic, cat.rigidBody.usesGravity, cat.sphereCollider.Enabled) = (true, false, false);
        cat.EnableShadow(false);
    }

    /// <summary>
    /// Also runs when the house is taken, as SetSleepingState enters before it asks.
    /// </summary>
    public void OnStateExit(CreatureState creatureState)
    {
        KMCCatBehaviour cat = CreatureBehaviour;
        (cat.rigidBody.isKinematic, cat.rigidBody.usesGravity, cat.sphereCollider.Enabled) = (false, true, true);
        cat.EnableShadow(true);
    }
}
