/*
 * Stores links to assets, scene objects and components as small numbers instead of paths. Write
 * resolves the path during the build and reports one that leads nowhere; Read follows the numbers
 * through the DataReader and gives null when the target is absent. A leading truth value or Lead
 * byte says what follows, so both sides must treat it alike.
 */
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>An asset by its path.</summary>
internal sealed class AssetKind(Type type) : DataKind
{
    public override void Write(DataText text, DataWriter to)
    {
        to.Write(text.Kind != TextKind.Empty);
        if (text.Kind != TextKind.Empty) to.WriteAsset(type, text);
    }

    /// <summary>
    /// The asset number is read only after a true. An asset that is absent or of another type
    /// becomes null rather than an error.
    /// </summary>
    public override object? Read(DataReader from) => from.ReadBoolean() && from.ReadAsset() is { } asset && type.IsInstanceOfType(asset) ? asset : null;
    public override JsonObject Describe(DataSchema schema) => DataSchema.Type("string");
}

/// <summary>
/// An object, a component or an interface that a component has. The text is a path to an object of the same file, or that of a template.
/// </summary>
internal sealed class ObjectKind(Type type) : DataKind
{
    /// <summary>
    /// Nowhere is followed by nothing, Object by an object number, Component by an object number
    /// and a component place, and Template by an asset number.
    /// </summary>
    private enum Lead { Nowhere, Object, Component, Template }

    public override void Write(DataText text, DataWriter to)
    {
        if (text.Kind == TextKind.Empty)
        {
            to.Write((byte)Lead.Nowhere);
            return;
        }
        string path = text.AsText();
        // Holds both when there are no scene objects at all and when none has this path. An object
        // therefore wins over a template with the same path.
        if (to.Objects?.Has(text) != true)
        {
            if (to.Objects is not null && !to.HasAsset(typeof(Template), path))
                throw text.Error($"there is no object or template '{path}'.{Nearest.Hint(path, to.Objects.Names.Concat(to.AssetsOf(typeof(Template))))}");
            to.Write((byte)Lead.Template);
            to.WriteAsset(typeof(Template), text);
            if (type != typeof(SceneObject) && !to.ComponentsOf(path).Any(one => one.IsAssignableTo(type))) throw text.Error($"the template '{path}' has no {type.Name}");
            return;
        }
        int place = to.Objects.Find(text);
        to.Write((byte)(type == typeof(SceneObject) ? Lead.Object : Lead.Component));
        to.WriteCount(place);
        if (type == typeof(SceneObject)) return;
        int component = to.Objects.FindComponent(place, type);
        if (component < 0) throw text.Error($"'{path}' has no {type.Name}, only {string.Join(", ", to.Objects.ComponentsOf(place).Select(static one => one.Name))}");
        to.WriteCount(component);
    }

    public override object? Read(DataReader from)
    {
        switch ((Lead)from.ReadByte())
        {
            case Lead.Object: return from.ReadObject();
            case Lead.Component:
                SceneObject? holder = from.ReadObject();
                // Read even if the holder is missing, so that the reader ends up at the next
                // value.
                int place = from.ReadCount();
                return holder.OrNone?.Components[place];
            case Lead.Template:
                SceneObject? root = (from.ReadAsset() as Template).OrNone?.Root;
                // No component place is stored for templates, so the first fitting component on
                // the root is searched for here.
                return type == typeof(SceneObject) ? root : root.OrNone?.Components.FirstOrDefault(type.IsInstanceOfType);
            default: return null;
        }
    }

    public override JsonObject Describe(DataSchema schema) => DataSchema.Type("string");
}
