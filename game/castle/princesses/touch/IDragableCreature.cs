/// <summary>A creature that a finger can carry.</summary>
public interface IDragableCreature
{
    /// <summary>The finger that carries it.</summary>
    KamoTouch? Touch { get; set; }
    Transform Transform { get; }
    Vector3 Position { get; set; }
    /// <summary>Toys swell while it is carried over them.</summary>
    bool HasHoverFeedback { get; }

    /// <summary>They begin something if it is dropped on the other.</summary>
    bool Likes(CreatureBehaviourBase other);

    /// <param name="checkIfShouldEquip">It looks for a toy below itself; otherwise it only falls.</param>
    void OnDragEnd(bool checkIfShouldEquip);
}
