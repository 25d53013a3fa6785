using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// What data can set on a type. On components these are public fields and properties marked <c>[Data]</c>;
/// on records and other plain types all public fields and properties that can be set.
/// </summary>
internal sealed class DataType
{
    private const BindingFlags PUBLIC = BindingFlags.Public | BindingFlags.Instance;
    [OutlivesRuns] private static readonly ConcurrentDictionary<Type, DataType> known = new();

    private IReadOnlyList<DataMember>? needed;

    private DataType(Type type)
    {
        Type = type;
        bool isComponent = type.IsAssignableTo(typeof(Component));
        Members =
        [
            .. type.GetFields(PUBLIC)
                .Where(field => !field.IsInitOnly && !field.IsDefined(typeof(NotDataAttribute)) && !field.FieldType.IsAssignableTo(typeof(Delegate)))
                .Select(field => new DataMember(field)),
            .. type.GetProperties(PUBLIC)
                .Where(property => property is { GetMethod: not null, SetMethod: not null } && property.GetIndexParameters().Length == 0
                    && (isComponent ? property.IsDefined(typeof(DataAttribute), inherit: false) : property.SetMethod.IsPublic))
                .Select(property => new DataMember(property)),
        ];
    }

    public Type Type { get; }
    public IReadOnlyList<DataMember> Members { get; }

    /// <summary>What must be set: it may not be empty, and the class brings nothing for it (<c>= null!</c>).</summary>
    public IReadOnlyList<DataMember> Needed
    {
        get
        {
            if (needed is not null) return needed;
            object fresh = Activator.CreateInstance(Type)!;
            NullabilityInfoContext nullability = new();
            return needed = [.. Members.Where(member => !member.Type.IsValueType && member.Get(fresh) is null && State(member.Info) == NullabilityState.NotNull)];

            NullabilityState State(MemberInfo info) => info is FieldInfo plain ? nullability.Create(plain).WriteState : nullability.Create((PropertyInfo)info).WriteState;
        }
    }

    public static DataType Of(Type type) => known.GetOrAdd(type, static t => new DataType(t));

    public DataMember? Find(string name)
    {
        foreach (DataMember member in Members)
            if (member.Name == name) return member;
        return null;
    }
}
