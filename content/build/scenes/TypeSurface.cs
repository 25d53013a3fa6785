using System.Collections.Concurrent;
using System.Reflection;
using Engine;

namespace ContentBuild.Scenes;

/// <summary>Texts that change when data can say something else about a type: not with what the type does.</summary>
internal static class TypeSurface
{
    private static readonly ILookup<string, Type> named = TypeNames.Components.Concat(TypeNames.DataAssets)
        .SelectMany(static type => new[] { (type.Name, type), (Name: type.FullName!, type) }).Distinct().ToLookup(static one => one.Name, static one => one.type);
    private static readonly ConcurrentDictionary<Type, string> known = [];

    /// <summary>Of the component or kind of data with this name; nothing when there is none.</summary>
    public static string Of(string name) => string.Concat(named[name].Select(static type => known.GetOrAdd(type, static whole => BuildMemory.Hash(Describe(whole)))));

    private static string Describe(Type whole)
    {
        List<Type> parts = [whole];
        List<string> lines = [];
        for (int i = 0; i < parts.Count; i++)
        {
            lines.Add($"{parts[i]} {parts[i].BaseType} {parts[i].Assembly.GetName().Name}"); // built files name the program part, too
            if (parts[i].IsEnum) lines.AddRange(Enum.GetNames(parts[i]).Select(name => $"{name} {Enum.Format(parts[i], Enum.Parse(parts[i], name), "d")}"));
            foreach (MemberInfo member in parts[i].GetMembers(BindingFlags.Public | BindingFlags.Instance))
            {
                lines.Add($"{member} {string.Join(' ', member.CustomAttributes.Select(static one => one.AttributeType.Name))}");
                if ((member as FieldInfo)?.FieldType is { } field) Reach(field);
                if ((member as PropertyInfo)?.PropertyType is { } property) Reach(property);
            }
        }
        return string.Join('\n', lines);

        void Reach(Type type)
        {
            foreach (Type inner in type.IsGenericType ? type.GetGenericArguments() : type.HasElementType ? [type.GetElementType()!] : []) Reach(inner);
            // Other components and assets are only referred to.
            if (TypeNames.Assemblies.Contains(type.Assembly) && !type.IsAssignableTo(typeof(Component)) && !type.IsAssignableTo(typeof(Asset)) && !parts.Contains(type)) parts.Add(type);
        }
    }
}
