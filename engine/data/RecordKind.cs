/*
 * Writes and reads values made of named parts, either by setting members on a fresh object or by
 * calling a constructor, the head. The constructor of this kind fixes the order of parts, and a
 * part's index there is what the data stores, so Write and Read depend on the same order. Write
 * also tries the value out by reading its own bytes back, so that rules in setters and
 * constructors are reported during the build. That trial is skipped once this value has added an
 * error, because its bytes may then be incomplete.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>
/// A value with named parts. In text they stand in { } by their names; those of a record's head can also stand in [ ] in their order.
/// </summary>
internal sealed class RecordKind : DataKind
{
    private readonly Type type;
    private readonly ConstructorInfo? head;
    private readonly object?[] headDefaults;
    private readonly Part[] parts;

    private sealed record Part(string Name, Type Type, DataMember? Member, bool IsRequired)
    {
        /// <summary>
        /// Looked up on use, so a type with an unsupported part can still be handled as long as no
        /// data sets that part.
        /// </summary>
        public DataKind Kind => Of(Type) ?? throw new ContentError($"'{Name}' cannot be set by data: it is a {Type.Name}");
    }

    public RecordKind(Type type)
    {
        this.type = type;
        IReadOnlyList<DataMember> members = DataType.Of(type).Members;
        // The head is the public constructor with the most parameters, provided that each of them
        // matches a settable member by name, ignoring case. Without such a constructor it is null,
        // and the type is created without arguments.
        head = type.GetConstructors().Where(maker => maker.GetParameters() is { Length: > 0 } all && all.All(one => Twin(one) is not null))
            .MaxBy(static maker => maker.GetParameters().Length);
        ParameterInfo[] inHead = head?.GetParameters() ?? [];
        // Zero or null merely holds the place of a parameter without a default; such a part is
        // required, and Write reports its absence.
        headDefaults = [.. inHead.Select(static one => one.HasDefaultValue ? one.DefaultValue : one.ParameterType.IsValueType ? RuntimeHelpers.GetUninitializedObject(one.ParameterType) : null)];
        // Head parts come first, so their index is also their argument index, and a null Member
        // marks them. With a head (Name, Count = 1) and a further member Tint, the places are 0, 1
        // and 2; only Name is required, unless Tint is declared so.
        parts =
        [
            .. inHead.Select(one => new Part(Twin(one)!.Name, one.ParameterType, null, !one.HasDefaultValue)),
            .. members.Where(member => !inHead.Any(one => Twin(one) == member))
                .Select(static member => new Part(member.Name, member.Type, member, member.Info.IsDefined(typeof(RequiredMemberAttribute)))),
        ];

        DataMember? Twin(ParameterInfo parameter) => members.FirstOrDefault(member => member.Name.Equals(parameter.Name, StringComparison.OrdinalIgnoreCase));
    }

    public override void Write(DataText text, DataWriter to)
    {
        IReadOnlyList<(string Name, DataText Value)> given = text.Kind switch
        {
            TextKind.Group => text.Members,
            TextKind.List when head is not null && text.Items.Count <= headDefaults.Length => [.. text.Items.Select((item, at) => (parts[at].Name, item))],
            _ => throw text.Error($"the parts of a {type.Name} in {{ }} belong here, not {text}"),
        };
        // Without a head, each value can be tried on this object as soon as it is written, which
        // ties a setter's complaint to that value. With a head, the trial has to wait until the
        // arguments are complete.
        object? probe = head is null ? Activator.CreateInstance(type) : null;
        long start = to.BaseStream.Position;
        int mistakes = to.Errors.Count;
        to.WriteCount(given.Count);
        foreach ((string name, DataText value) in given)
        {
            to.Try(value, () =>
            {
                int place = Array.FindIndex(parts, part => part.Name == name);
                if (place < 0) throw value.Error($"{type.Name} has no '{name}'.{Nearest.Hint(name, parts.Select(static part => part.Name))}");
                to.WriteCount(place);
                long at = to.BaseStream.Position;
                parts[place].Kind.Write(value, to);
                if (probe is not null && to.Errors.Count == mistakes) Check(() => parts[place].Member!.Set(probe, to.ReadBack(at, parts[place].Kind)));
            });
        }
        // A part that was given but failed is not reported as missing too, since this looks at the
        // given names and not at what was written.
        foreach (Part part in parts)
            if (part.IsRequired && !given.Any(one => one.Name == part.Name)) to.Errors.Add(text.Error($"this {type.Name} needs '{part.Name}'"));
        if (probe is null && to.Errors.Count == mistakes) Check(() => to.ReadBack(start, this));
    }

    /// <summary>Lets the type's own rules speak. Assets and objects are absent meanwhile, so other failures say nothing.</summary>
    private static void Check(Action set)
    {
        try { set(); }
        catch (Exception exception)
        {
            // Reflection wraps what a setter or constructor throws, so the ContentError is taken
            // out for DataWriter.Try to catch.
            if ((exception as TargetInvocationException)?.InnerException is ContentError inner) throw inner;
            if (exception is ContentError) throw;
        }
    }

    public override object? Read(DataReader from)
    {
        int count = from.ReadCount();
        object? made = null;
        if (head is null) made = Activator.CreateInstance(type);
        // A copy, because the defaults are shared by later reads.
        object?[]? arguments = head is null ? null : [.. headDefaults];
        List<(DataMember, object?)>? rest = null;
        for (int i = 0; i < count; i++)
        {
            int place = from.ReadCount();
            Part part = parts[place];
            object? value = part.Kind.Read(from);
            if (part.Member is null) arguments![place] = value;
            else if (made is not null) part.Member.Set(made, value);
            else (rest ??= []).Add((part.Member, value));
        }
        made ??= head!.Invoke(arguments);
        if (rest is not null)
            foreach ((DataMember member, object? value) in rest) member.Set(made, value);
        return made;
    }

    public override JsonObject Describe(DataSchema schema) => schema.Refer(type.Name, () =>
    {
        JsonObject members = [];
        foreach (Part part in parts)
            if (Of(part.Type) is { } kind) members[part.Name] = kind.Describe(schema);
        JsonObject group = new() { ["type"] = "object", ["properties"] = members, ["additionalProperties"] = false };
        string[] needed = [.. parts.Where(static part => part.IsRequired).Select(static part => part.Name)];
        if (needed.Length > 0) group["required"] = new JsonArray([.. needed.Select(static name => JsonValue.Create(name))]);
        return head is null ? group : DataSchema.Either(group, DataSchema.Type("array"));
    });
}
