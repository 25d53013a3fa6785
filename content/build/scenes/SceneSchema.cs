/*
 * Builds a JSON schema in which an object has fixed members, such as its name and place, and one
 * member for each component type. Write collects these members, has Describe list the data members
 * of each component, and puts the results under shared definitions that are referred to by name.
 * Unknown members are forbidden throughout, which is what lets an editor mark a misspelt name.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;

namespace ContentBuild.Scenes;

/// <summary>Describes scene text for editors, so that they complete names and mark mistakes while one types.</summary>
internal static class SceneSchema
{
    public const string FILE = "scene.schema.json";

    public static string Write()
    {
        DataSchema schema = new();
        JsonObject numbers = DataSchema.List(DataSchema.Type("number"));
        // A JSON node can have only one parent, and adding it to a second one throws; hence the
        // clones here and below.
        JsonObject oneOrMore = DataSchema.Either(DataSchema.Type("number"), (JsonObject)numbers.DeepClone());
        // Objects hold objects as children and parts, so they are described by reference: written
        // out in place, the description would never end.
        JsonObject self = new() { ["$ref"] = "#/definitions/object" };
        JsonObject members = new()
        {
            ["name"] = DataSchema.Type("string"),
            ["template"] = DataSchema.Type("string"),
            ["tag"] = DataSchema.Type("string"),
            ["layer"] = new JsonObject { ["enum"] = new JsonArray([.. ObjectLayers.Names.Keys.Select(static name => JsonValue.Create(name))]) },
            ["active"] = DataSchema.Type("boolean"),
            ["at"] = numbers.DeepClone(),
            ["turn"] = oneOrMore.DeepClone(),
            ["scale"] = oneOrMore.DeepClone(),
            ["size"] = numbers.DeepClone(),
            ["pivot"] = numbers.DeepClone(),
            ["anchors"] = numbers.DeepClone(),
            ["children"] = DataSchema.List((JsonObject)self.DeepClone()),
            ["parts"] = new JsonObject { ["type"] = "object", ["additionalProperties"] = DataSchema.Either((JsonObject)self.DeepClone(), DataSchema.Type("null")) },
        };
        // A short name serves only while one component has it. If A.Door and B.Door both exist,
        // they are listed as those full names and plain Door is not offered.
        foreach (IGrouping<string, Type> named in TypeNames.Components.GroupBy(static type => type.Name).OrderBy(static group => group.Key, StringComparer.Ordinal))
            foreach (Type type in named)
            {
                JsonObject component = schema.Refer(named.Count() == 1 ? type.Name : type.FullName!, () => Describe(type, schema));
                members[named.Count() == 1 ? type.Name : type.FullName!] = DataSchema.Either(component, DataSchema.List((JsonObject)component.DeepClone()), DataSchema.Type("null"));
            }
        schema.Definitions["object"] = new JsonObject { ["type"] = "object", ["properties"] = members, ["additionalProperties"] = false };
        JsonObject whole = DataSchema.Either((JsonObject)self.DeepClone(), DataSchema.List((JsonObject)self.DeepClone()));
        whole["$schema"] = "http://json-schema.org/draft-07/schema#";
        whole["definitions"] = schema.Definitions;
        return whole.ToJsonString(new JsonSerializerOptions { WriteIndented = true });
    }

    private static JsonObject Describe(Type type, DataSchema schema)
    {
        JsonObject members = [];
        // A member whose type has no data kind is left out, so an editor marks it as a mistake
        // when someone writes it.
        foreach (DataMember member in DataType.Of(type).Members)
            if (DataKind.Of(member.Type) is { } kind) members[member.Name] = kind.Describe(schema);
        return new JsonObject { ["type"] = "object", ["properties"] = members, ["additionalProperties"] = false };
    }
}
