/*
 * Builds the bytes of a scene or template in two passes over its objects. Build reads the text
 * with SceneText, and the constructor numbers the objects; Write then puts down a header for each,
 * with its component types, and after that the values. Types and members get their numbers when
 * first used, so BuiltData.Join receives their names last. The writer hands itself to the
 * DataWriter as IObjectNames, and Find searches from the object at Current, so it depends on Write
 * moving Current along.
 */
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Builds scene and template text into the form the game loads, and checks everything on the way.</summary>
internal sealed class SceneWriter : IObjectNames
{
    private readonly List<ObjectText> objects = [];
    private readonly Dictionary<ObjectText, int> places = [];
    private readonly List<int> ends = [];
    /// <summary>
    /// Places are added in growing order, so each list is sorted; the binary search in Fitting
    /// relies on it.
    /// </summary>
    private readonly Dictionary<string, List<int>> byName = [];
    private readonly List<Type> types = [];
    private readonly Dictionary<Type, List<string>> members = [];
    private readonly DataWriter to;

    private SceneWriter(IReadOnlyList<ObjectText> roots, IAssetNames assets)
    {
        to = new DataWriter(assets) { Objects = this };
        foreach (ObjectText root in roots) Number(root);
    }

    /// <summary>
    /// The object whose values are being written. After the loop in Write it equals the count, so
    /// Find works only while that loop runs.
    /// </summary>
    public int Current { get; private set; }

    /// <param name="file">Path below <c>content</c>, for errors.</param>
    /// <param name="readTemplate">The text of another template, or none.</param>
    public static (byte[] Built, IReadOnlyList<ContentError> Errors) Build(string file, string text, Func<string, string?> readTemplate, IAssetNames assets)
    {
        SceneText reader = new(readTemplate);
        IReadOnlyList<ObjectText> roots;
        // The file's name without its ending goes to a root that has no name of its own.
        try { roots = reader.Read(DataText.Parse(file, text), Path.GetFileNameWithoutExtension(file)); }
        catch (ContentError error) { return ([], [error]); }
        if (reader.Errors.Count > 0) return ([], reader.Errors); // what refers to the missing parts would only repeat them
        SceneWriter writer = new(roots, assets);
        return (writer.Write(), writer.to.Errors);
    }

    private void Number(ObjectText one)
    {
        // Goes depth first, so an object and all below it have one unbroken run of numbers. With
        // Ball 0, Body 1, Roll 2 inside Body and Shadow 3 beside Body, the ends are 4, 3, 3 and 4.
        places.Add(one, objects.Count);
        foreach (string name in one.AllNames)
        {
            if (!byName.TryGetValue(name, out List<int>? named)) byName.Add(name, named = []);
            named.Add(objects.Count);
        }
        int place = objects.Count;
        objects.Add(one);
        ends.Add(0);
        foreach (ObjectText child in one.Children) Number(child);
        ends[place] = objects.Count; // all below it have the numbers in between
    }

    private byte[] Write()
    {
        to.WriteCount(objects.Count);
        foreach (ObjectText one in objects)
        {
            to.WriteText(one.Name);
            to.WriteText(one.Tag);
            to.WriteCount(one.Layer);
            to.Write(one.Active);
            // 0 means no parent, so the place goes up by one. A parent has a lower number and is
            // written before its children.
            to.WriteCount(one.Parent is null ? 0 : places[one.Parent] + 1);
            to.WriteCount(one.Components.Count + 1);
            // The transform comes first. ComponentsOf must keep this order, or the numbers from
            // FindComponent would mean other components. NumberOf also enters each type in
            // members, where MemberNumber needs it in the next pass.
            foreach (ComponentText component in one.Components.Prepend(one.Transform)) to.WriteCount(NumberOf(component.Type));
        }
        for (Current = 0; Current < objects.Count; Current++)
        {
            WriteValues(objects[Current].Transform.Type, objects[Current].Transform.At, TransformMembers(objects[Current].Transform));
            foreach (ComponentText component in objects[Current].Components) WriteValues(component.Type, component.At, component.Members);
        }
        return BuiltData.Join(to, types.Select(type => (type, (IReadOnlyList<string>)members[type])));
    }

    private void WriteValues(Type type, DataText at, Dictionary<string, DataText> given)
    {
        DataType data = DataType.Of(type);
        to.WriteCount(given.Count);
        foreach ((string name, DataText value) in given)
        {
            to.Try(value, () =>
            {
                DataMember member = data.Find(name) ?? throw value.Error($"{type.Name} has no '{name}'.{Nearest.Hint(name, data.Members.Select(static one => one.Name))}");
                DataKind kind = DataKind.Of(member.Type) ?? throw value.Error($"{type.Name}.{name} is a {member.Type.Name}, which scene data cannot set");
                to.WriteCount(MemberNumber(type, name));
                kind.Write(value, to);
            });
        }
        // Null counts as missing. The error points at the null if there is one, otherwise at the
        // component's own text, and is added instead of thrown so that the check goes on.
        foreach (DataMember member in data.Needed)
            if (!given.TryGetValue(member.Name, out DataText? value) || value.Kind == TextKind.Empty) to.Errors.Add((value ?? at).Error($"{type.Name} on '{objects[Current].Path}' needs '{member.Name}' (a {member.Type.Name})"));
    }

    /// <summary>The short forms that objects have for their place: at, turn, scale, and for rectangles size, pivot and anchors.</summary>
    private static Dictionary<string, DataText> TransformMembers(ComponentText transform)
    {
        bool isRect = transform.Type == typeof(RectTransform);
        Dictionary<string, DataText> members = [];
        foreach ((string name, DataText value) in transform.Members)
        {
            switch (name)
            {
                // A rectangle's position has two numbers, so [3, 4, 1] becomes AnchoredPosition
                // [3, 4] and Depth 1.
                case "at" when isRect && value.Items.Count == 3:
                    members[nameof(RectTransform.AnchoredPosition)] = value.Part(0, 2);
                    members[nameof(RectTransform.Depth)] = value.Items[2];
                    break;
                case "at": members[isRect ? nameof(RectTransform.AnchoredPosition) : nameof(Transform.LocalPosition)] = value; break;
                case "turn": members[nameof(Transform.LocalRotation)] = value; break;
                // A single 2 is repeated for three axes; [2, 3] gets a 1 as its third value.
                case "scale": members[nameof(Transform.LocalScale)] = value.Kind == TextKind.Number ? value.Repeated(3) : value.Items.Count == 2 ? value.With("1") : value; break;
                case "size": members[nameof(RectTransform.SizeDelta)] = value; break;
                case "pivot": members[nameof(RectTransform.Pivot)] = value; break;
                case "anchors":
                    if (value.Items.Count is not (2 or 4)) throw value.Error($"a point [x, y] or two of them [left, bottom, right, top] belong here, not {value}");
                    members[nameof(RectTransform.AnchorMin)] = value.Part(0, 2);
                    // With two values this starts at 0 and repeats the point of AnchorMin; with
                    // four it starts at 2.
                    members[nameof(RectTransform.AnchorMax)] = value.Part(value.Items.Count - 2, 2);
                    break;
                default: members[name] = value; break;
            }
        }
        return members;
    }

    private int NumberOf(Type type)
    {
        // A known type keeps its number. A new one enters both collections, and its index in types
        // is its number.
        if (!members.TryAdd(type, [])) return types.IndexOf(type);
        types.Add(type);
        return types.Count - 1;
    }

    private int MemberNumber(Type type, string name)
    {
        // Numbers count within the type, in order of first use: the names A, B, A give 0, 1, 0.
        List<string> used = members[type];
        if (!used.Contains(name)) used.Add(name);
        return used.IndexOf(name);
    }

    // ---- references

    public bool Has(DataText path) => Fitting(path, null).Any();
    public IEnumerable<string> Names => objects.Select(static one => one.Name).Concat(objects.Select(static one => one.Path)).Distinct();

    /// <summary>The nearest object that fits: below the one that asks, then below its parent, and so on.</summary>
    public int Find(DataText path)
    {
        // Null stands for everywhere and is the last round. The first level with a match decides:
        // a single one hides those farther out, and several are an error.
        for (ObjectText? above = objects[Current]; ; above = above.Parent)
        {
            int[] nearest = [.. Fitting(path, above)];
            if (nearest.Length == 1) return nearest[0];
            if (nearest.Length > 1)
                throw path.Error($"'{path.Raw}' can be {string.Join(" or ", nearest.Take(3).Select(place => $"{objects[place].Path} (line {objects[place].Origin.Line})"))}: give them different names or write more of the path");
            if (above is null) throw path.Error($"there is no object '{path.Raw}'.{Nearest.Hint(path.Raw, Names)}");
        }
    }

    /// <summary>All objects that a path can mean, in one object and below it, or everywhere.</summary>
    private IEnumerable<int> Fitting(DataText path, ObjectText? within)
    {
        string text = path.AsText();
        // Only the last piece of the path is looked up here; IsNamed then checks the whole of it.
        if (!byName.TryGetValue(text[(text.LastIndexOf('/') + 1)..], out List<int>? named)) yield break;
        (int first, int end) = within is null ? (0, objects.Count) : (places[within], ends[places[within]]);
        // Without an exact hit, BinarySearch gives the complement of the next larger entry's
        // index. With 1, 4, 9 in the list and a range from 3 to 9, the loop starts at 4 and stops
        // before 9.
        int at = named.BinarySearch(first);
        for (at = at < 0 ? ~at : at; at < named.Count && named[at] < end; at++)
            if (objects[named[at]].IsNamed(text, path.File)) yield return named[at];
    }

    public int FindComponent(int place, Type type)
    {
        IReadOnlyList<Type> all = ComponentsOf(place);
        // The first match counts, derived types included; 0 is the transform.
        for (int i = 0; i < all.Count; i++)
            if (all[i].IsAssignableTo(type)) return i;
        return -1;
    }

    public IReadOnlyList<Type> ComponentsOf(int place) => [objects[place].Transform.Type, .. objects[place].Components.Select(static component => component.Type)];
}
