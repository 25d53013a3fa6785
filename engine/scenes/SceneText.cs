/*
 * Turns parsed scene or template text into trees of ObjectText, with templates expanded and
 * differences applied. Read makes each root through Make, which builds the template's object first
 * and then lets Apply lay the text's own members over it; children and parts lead back into Make
 * and Apply. Try surrounds these steps, so a mistake costs its own object or member and lands in
 * Errors while reading goes on. A caller must therefore look at Errors before it uses the roots.
 */
namespace Engine;

/// <summary>
/// Reads scene and template text. A scene is a list of objects, a template a single one:
/// <c>{"name": "Ball", "at": [3, 0.36, 1], "ToyBall": {"impulse": 2.5, "rolling": "Ball/Body"}, "children": [...]}</c>.
/// An object can begin as a copy of a template (<c>"template": "rooms/toys/Ball"</c>) and then says only what differs, for the objects inside
/// it under <c>"parts": {"Body/Roll": {...}}</c>; null takes a component or an object away.
/// </summary>
internal sealed class SceneText(Func<string, string?> readTemplate)
{
    /// <summary>Where a template's text lies, as its errors name it.</summary>
    public const string TEMPLATE_ENDING = ".template";

    /// <summary>
    /// Holds parsed text and not objects, so each use of a template makes its own ObjectText that
    /// can be changed alone.
    /// </summary>
    private readonly Dictionary<string, DataText?> templates = [];
    private readonly Stack<string> open = new();
    private readonly List<ContentError> errors = [];

    public IReadOnlyList<ContentError> Errors => errors;

    public List<ObjectText> Read(DataText whole, string name)
    {
        List<ObjectText> roots = [];
        foreach (DataText one in whole.Kind == TextKind.List ? whole.Items : [whole])
            if (Try(one, () => Make(one, null, name)) is { } root) roots.Add(root);
        // Waits until the roots are complete, because a later key, component or part can still
        // choose another type of transform.
        foreach (ObjectText root in roots) root.SettleTransform();
        return roots;
    }

    private ObjectText Make(DataText text, ObjectText? parent, string? name = null)
    {
        if (text.Kind != TextKind.Group) throw text.Error($"an object in {{ }} belongs here, not {text}");
        ObjectText made;
        if (text["template"] is { } template)
        {
            string path = template.AsText();
            if (open.Contains(path)) throw template.Error($"the template '{path}' contains itself");
            DataText inner = TemplateText(path) ?? throw template.Error($"there is no template '{path}'");
            // The path must come off again even after an error, or the next use of the template
            // would seem to contain itself.
            open.Push(path);
            // The last piece of the path is the name if the template gives none: "rooms/toys/Ball"
            // becomes "Ball".
            try { made = Make(inner, parent, path[(path.LastIndexOf('/') + 1)..]); }
            finally { open.Pop(); }
        }
        else
        {
            made = new ObjectText(text, parent);
            made.Call(text["name"]?.AsText() ?? name ?? throw text.Error("this object needs a \"name\""), text.File);
        }
        Apply(text, made);
        return made;
    }

    private void Apply(DataText text, ObjectText to)
    {
        if (text.Kind != TextKind.Group) throw text.Error($"what differs belongs here in {{ }}, not {text}");
        foreach ((string key, DataText value) in text.Members) Try(value, () => { Apply(key, value, to); return to; });
    }

    private void Apply(string key, DataText value, ObjectText to)
    {
        switch (key)
        {
            case "template": break;
            case "name": to.Call(value.AsText(), value.File); break;
            case "tag": to.Tag = value.AsText(); break;
            case "active": to.Active = value.AsTruth(); break;
            case "layer":
                to.Layer = ObjectLayers.Names.TryGetValue(value.AsText(), out int layer) ? layer
                    : throw value.Error($"there is no layer '{value.Raw}'.{Nearest.Hint(value.Raw, ObjectLayers.Names.Keys)}");
                break;
            // Kept under the short name; SceneWriter turns it into the member that suits the final
            // type of transform.
            case "at" or "turn" or "scale": to.Transform.Members[key] = value; break;
            case "size" or "pivot" or "anchors":
                to.ChooseTransform(typeof(RectTransform));
                to.Transform.Members[key] = value;
                break;
            case "children":
                if (value.Kind != TextKind.List) throw value.Error($"a list of objects belongs here, not {value}");
                // Added after the children that a template brought, not in place of them.
                foreach (DataText child in value.Items)
                    if (Try(child, () => Make(child, to)) is { } made) to.Children.Add(made);
                break;
            case "parts":
                // Reaches only the children that exist by now: those of the template and of a
                // "children" handled before.
                foreach ((string path, DataText part) in value.Members) Try(part, () => { ApplyToPart(path, part, to); return to; });
                break;
            default: ApplyComponent(key, value, to); break;
        }
    }

    private void ApplyToPart(string path, DataText text, ObjectText whole)
    {
        ObjectText? part = whole;
        // Goes down one child for each piece: "Body/Roll" finds Body in the whole, then Roll in
        // Body. A missing piece leaves null for the rest.
        foreach (string name in path.Split('/')) part = part?.Children.Find(child => child.NameIn(text.File) == name);
        if (part is null) throw text.Error($"'{whole.Name}' has no part '{path}'.{Nearest.Hint(path, Paths(whole, ""))}");
        if (text.Kind == TextKind.Empty) part.Parent!.Children.Remove(part);
        else Apply(text, part);

        static IEnumerable<string> Paths(ObjectText at, string before) =>
            at.Children.SelectMany(child => Paths(child, $"{before}{child.Name}/").Prepend(before + child.Name));
    }

    private void ApplyComponent(string name, DataText value, ObjectText to)
    {
        // A small first letter is taken for a misspelt key and not for a component, so the hint
        // offers the object's own keys.
        if (name.Length > 0 && char.IsLower(name[0]) && !TypeNames.IsComponent(name))
            throw value.Error($"an object has no '{name}'.{Nearest.Hint(name, ["name", "tag", "active", "layer", "at", "turn", "scale", "size", "pivot", "anchors", "children", "parts", "template"])}");
        Type type = TypeNames.Component(value, name);
        // An object has one transform, so its type is changed instead of a component added. Null
        // cannot take it away: Fill refuses it.
        if (type.IsAssignableTo(typeof(Transform)))
        {
            to.ChooseTransform(type);
            Fill(to.Transform, value);
            return;
        }
        if (value.Kind == TextKind.Empty)
        {
            if (to.Components.RemoveAll(component => component.Type == type) == 0) throw value.Error($"there is no {name} here to take away");
            return;
        }
        // Item i goes to the i-th component of exactly this type, and items beyond those add new
        // ones: with two in the template, a list of three changes both and adds a third. A single
        // group changes the first.
        IReadOnlyList<DataText> several = value.Kind == TextKind.List ? value.Items : [value];
        for (int i = 0; i < several.Count; i++)
        {
            ComponentText? component = to.Components.Where(one => one.Type == type).ElementAtOrDefault(i);
            if (component is null) to.Components.Add(component = new ComponentText(type, several[i]));
            Fill(component, several[i]);
        }
    }

    private static void Fill(ComponentText component, DataText text)
    {
        if (text.Kind != TextKind.Group) throw text.Error($"the fields of {component.Type.Name} in {{ }} belong here, not {text}");
        // Fields that the text leaves out keep what the template gave them.
        foreach ((string name, DataText value) in text.Members) component.Members[name] = value;
    }

    private DataText? TemplateText(string path)
    {
        // A missing template is remembered as null, so readTemplate is asked only once for it.
        if (!templates.TryGetValue(path, out DataText? text))
            templates[path] = text = readTemplate(path) is { } source ? DataText.Parse(path + TEMPLATE_ENDING, source) : null;
        return text;
    }

    private ObjectText? Try(DataText at, Func<ObjectText> make)
    {
        try { return make(); }
        catch (ContentError error)
        {
            errors.Add(error.File is null ? at.Error(error.Message) : error);
            return null;
        }
    }
}
