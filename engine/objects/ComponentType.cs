using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Where a component type stands in every step: lower numbers first, 0 unless said. Within a number the tree's order holds.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StepOrderAttribute(int order) : Attribute
{
    public int Order => order;
}

/// <summary>What the engine knows of a component type: its order, and which steps it has at all. A step nobody wrote costs nothing.</summary>
internal sealed class ComponentType
{
    [OutlivesRuns] private static readonly ConcurrentDictionary<Type, ComponentType> known = new();

    public readonly int Order;
    public readonly bool HasFixedStep, HasFrame, HasLateFrame, IsSeen, IsCamera, IsCanvasPart;
    public readonly Touching Feels;

    private ComponentType(Type type)
    {
        Order = type.GetCustomAttribute<StepOrderAttribute>(inherit: true)?.Order ?? 0;
        HasFixedStep = Has(nameof(Component.OnFixedStep));
        HasFrame = Has(nameof(Component.OnFrame));
        HasLateFrame = Has(nameof(Component.OnLateFrame));
        IsSeen = type.IsAssignableTo(typeof(Renderer));
        IsCamera = type == typeof(Camera);
        IsCanvasPart = type.IsAssignableTo(typeof(ICanvasPart));
        if (Has(nameof(Component.OnContactBegun), typeof(Contact)) || Has(nameof(Component.OnContactStayed), typeof(Contact))
            || Has(nameof(Component.OnContactEnded), typeof(Contact))) Feels |= Touching.Contact;
        if (HasTrigger(typeof(Collider3))) Feels |= Touching.RoomTrigger;
        if (HasTrigger(typeof(Collider2))) Feels |= Touching.FlatTrigger;

        bool Has(string step, params Type[] arguments) => type.GetMethod(step, arguments)!.DeclaringType != typeof(Component);
        bool HasTrigger(Type collider) => Has(nameof(Component.OnTriggerEntered), collider) || Has(nameof(Component.OnTriggerStayed), collider)
            || Has(nameof(Component.OnTriggerLeft), collider);
    }

    public static Component Make(Type type) => (Component)Activator.CreateInstance(type)!;

    public static ComponentType Of(Type type) => known.GetOrAdd(type, static t => new ComponentType(t));
}
