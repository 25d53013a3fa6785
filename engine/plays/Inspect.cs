/*
 * Turns script text into live objects and values, and live values into text and JSON. Find is the
 * base: FindActive adds failures for missing or switched-off objects, and Value uses it to split
 * an address into object, component and members, which are read by reflection. Compare sets the
 * text of a value against a script's words, and Text takes that text from the same WriteValue that
 * fills the JSON of WriteObject. WriteValue and WriteMembers call each other, passing a depth that
 * ends the descent. Wrong paths, members and comparisons are raised as PlayFailed.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>A component that knows best where the player sees its object.</summary>
public interface IOnScreen
{
    /// <summary>Its visible middle in pixels from the lower left; none while nothing of it is seen.</summary>
    Vector2? ScreenMiddle { get; }
}

/// <summary>Looks into the living game from outside: finds objects by their paths and reads the public members of components.</summary>
public static class Inspect
{
    /// <summary>
    /// From this depth on WriteValue gives just the type name of a collection or plain object. This
    /// also ends the descent where objects refer to each other in a circle.
    /// </summary>
    private const int DEEPEST = 2;

    private static readonly JsonWriterOptions plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>The object with this path or unambiguous path end, active ones before inactive ones; none if there is none.</summary>
    public static SceneObject? Find(string path)
    {
        List<SceneObject> found = [];
        foreach (Scene scene in SceneTree.Scenes)
            for (int i = 0; i < scene.RootCount; i++) Search(scene.Root(i));
        // Activity is weighed before exactness: if an inactive object has exactly this path and an
        // active one merely ends in it, the active one is kept.
        if (found.Exists(thing => thing.ActiveInHierarchy)) found.RemoveAll(thing => !thing.ActiveInHierarchy);
        // An exact path beats a path end, so an object stays reachable by its full path even when
        // a deeper one ends the same way.
        if (found.Exists(thing => thing.Path == path)) found.RemoveAll(thing => thing.Path != path);
        // Several objects with one and the same path are no failure: the first in scene and child
        // order is returned. On an empty list the test is not run, so found[0] is not touched.
        if (found.Exists(thing => thing.Path != found[0].Path))
            throw new PlayFailed($"'{path}' could be any of {string.Join(", ", found.Select(thing => thing.Path).Distinct().Take(5))}");
        return found.FirstOrDefault();

        void Search(SceneObject thing)
        {
            if (thing.IsNamed(path)) found.Add(thing);
            for (int i = 0; i < thing.Transform.ChildCount; i++) Search(thing.Transform[i].Object);
        }
    }

    /// <summary>The active object with this path, or a failed play.</summary>
    public static SceneObject FindActive(string path)
    {
        SceneObject thing = Find(path).OrNone ?? throw new PlayFailed($"there is no object '{path}'");
        return thing.ActiveInHierarchy ? thing : throw new PlayFailed($"{thing.Path} is switched off");
    }

    /// <summary>The middle of what the player sees of it, in pixels from the lower left; none if it cannot be seen.</summary>
    public static Vector2? ScreenMiddle(SceneObject thing)
    {
        // For an object of the user interface the part's answer is final: if it says none, no
        // renderer or camera is asked.
        if (thing.Transform is RectTransform && thing.GetComponentInChildren<IOnScreen>() is { } part) return part.ScreenMiddle;
        Rect? area = SeenArea(thing);
        // Z above 0 means in front of the camera. Without this test a place behind it would also
        // get pixel coordinates.
        if (area is null && Camera.Main.OrNone is { } camera && camera.WorldToScreen(thing.Transform.WorldPosition) is { Z: > 0 } point)
            area = new Rect(point.X, point.Y, 1, 1); // a place without a picture
        // The area is cut to the screen first, so the middle lies in the part that can be touched:
        // a picture from x = -100 to 300 gives 150, not 100.
        Rect? seen = area?.Cut(new Rect(0, 0, Screen.Width, Screen.Height));
        return seen is { IsEmpty: false } ? seen.Value.Center : null;
    }

    /// <summary>The pixels covered by its own picture, or else by those of its children.</summary>
    private static Rect? SeenArea(SceneObject thing)
    {
        Rect? area = null;
        foreach (Component component in thing.Components)
            if (component is Renderer { IsEffective: true } renderer && SeenBox(renderer) is { } box && (renderer.OnlyFor.OrNone ?? Camera.Main).OrNone is { } camera) Add(Project(box, camera));
        // Children count only when the object has no picture of its own. Otherwise a far-off child
        // would pull the middle away from it.
        if (area is not null) return area;
        for (int i = 0; i < thing.Transform.ChildCount; i++)
            if (thing.Transform[i].Object is { Active: true } child && SeenArea(child) is { } part) Add(part);
        return area;

        // Grows the area to the smallest rectangle around the old one and the new part; the first
        // part is taken as it is.
        void Add(Rect part) => area = area is { } before ? Rect.Between(Vector2.Min(before.Min, part.Min), Vector2.Max(before.Max, part.Max)) : part;
    }

    /// <summary>Of a figure only what is drawn counts, not the room for all that it could wear.</summary>
    private static Bounds? SeenBox(Renderer renderer) => renderer is SkeletonRenderer { ShownArea: { IsEmpty: false } shown }
        ? new Bounds(new Vector3(shown.Min, 0), new Vector3(shown.Max, 0)).In(renderer.Transform.World) : renderer.Bounds;

    private static Rect Project(Bounds box, Camera camera)
    {
        // Low starts at the largest value and high at the smallest, so the first corner replaces
        // both.
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        // The three bits of the number choose min or max for X, Y and Z: corner 5 is binary 101,
        // so max X, min Y, max Z. All eight are needed, since a turned camera can make any of them
        // the outermost.
        for (int corner = 0; corner < 8; corner++)
        {
            Vector3 pixel = camera.WorldToScreen(new Vector3((corner & 1) == 0 ? box.Min.X : box.Max.X, (corner & 2) == 0 ? box.Min.Y : box.Max.Y, (corner & 4) == 0 ? box.Min.Z : box.Max.Z));
            low = Vector2.Min(low, new Vector2(pixel.X, pixel.Y));
            high = Vector2.Max(high, new Vector2(pixel.X, pixel.Y));
        }
        return Rect.Between(low, high);
    }

    /// <summary>The value behind <c>PATH.Component.Member</c>, where further members may follow.</summary>
    public static object? Value(string address)
    {
        string[] parts = address.Split('.');
        // Tries the longest object path first, so object names may contain dots. A.B.C.D is read
        // as object A.B with component C, then as object A with component B. Starting at Length -
        // 2 leaves at least one member; with fewer than three parts the loop does not run and the
        // address fails.
        for (int i = parts.Length - 2; i > 0; i--)
        {
            if (Find(string.Join('.', parts[..i])).OrNone is not { } thing) continue;
            // Once an object is found, a missing component is a failure; shorter paths are not
            // tried.
            Component component = thing.Components.FirstOrDefault(part => IsCalled(part.GetType(), parts[i])).OrNone
                ?? throw new PlayFailed($"{thing.Path} has no {parts[i]}, only {string.Join(", ", thing.Components.Select(part => part.GetType().Name))}");
            object? value = component;
            foreach (string member in parts[(i + 1)..])
            {
                if (value is null) throw new PlayFailed($"'{address}' ends before {member}: there is nothing");
                // Members are looked up on the type the value has at run time, so those of a
                // derived type can be reached through a field declared as its base.
                value = Members(value.GetType()).FirstOrDefault(one => one.Name == member) switch
                {
                    FieldInfo field => field.GetValue(value),
                    PropertyInfo property => property.GetValue(value),
                    _ => throw new PlayFailed($"{value.GetType().Name} has no public {member}"),
                };
            }
            return value;
        }
        throw new PlayFailed($"'{address}' is no PATH.Component.Member: no such object");
    }

    /// <summary>A value as scripts write it: as in JSON, texts without quotes.</summary>
    public static string Text(object? value) => value is string text ? text : value is null ? "null" : Write(writer => WriteValue(writer, value, 0)).Trim('"');

    /// <summary>Whether a value is (<c>==</c>, <c>!=</c>), is less or is more than what a script says.</summary>
    public static bool Compare(object? value, string sign, string wanted)
    {
        string text = Text(value);
        // The single & runs both parses, so both numbers are assigned whatever the first one
        // answers. Numbers are compared by value: 1 equals 1.0, even if the value is a text.
        bool areNumbers = TryNumber(text, out double number) & TryNumber(wanted, out double other);
        // Without two numbers, a text must match exactly, while other values ignore case, so that
        // true equals True. Less and more are refused for anything but numbers.
        return sign switch
        {
            "==" => areNumbers ? number == other : value is string ? text == wanted : text.Equals(wanted, StringComparison.OrdinalIgnoreCase),
            "!=" => !Compare(value, "==", wanted),
            "<" when areNumbers => number < other,
            ">" when areNumbers => number > other,
            "<" or ">" => throw new PlayFailed($"'{text}' and '{wanted}' cannot be compared by {sign}"),
            _ => throw new PlayFailed($"'{sign}' is no comparison: write ==, !=, < or >"),
        };

        static bool TryNumber(string text, out double number) => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
    }

    internal static string Write(Action<Utf8JsonWriter> content)
    {
        using MemoryStream stream = new();
        // The writer holds back what it has written until it is disposed, so its using must end
        // before the stream is read.
        using (Utf8JsonWriter writer = new(stream, plain)) content(writer);
        return Encoding.UTF8.GetString(stream.ToArray());
    }

    internal static void WriteObject(Utf8JsonWriter writer, SceneObject thing)
    {
        writer.WriteStartObject();
        writer.WriteString("path", thing.Path);
        writer.WriteBoolean("active", thing.ActiveInHierarchy);
        writer.WritePropertyName("position");
        WriteValue(writer, thing.Transform.WorldPosition, 0);
        writer.WritePropertyName("screen");
        // Turned to count from the upper left, as the numbers after tap do: on a screen 600 high,
        // a middle at y = 450 is printed as 150 and can be tapped there.
        WriteValue(writer, ScreenMiddle(thing) is { } middle ? new Vector2(middle.X, Screen.Height - middle.Y) : null, 0);
        writer.WriteStartObject("components");
        HashSet<string> names = [];
        foreach (Component component in thing.Components)
        {
            // Leaves out a plain Transform, whose position is given above, but keeps derived ones
            // such as RectTransform.
            if (component is Transform && component.GetType() == typeof(Transform)) continue;
            string name = component.GetType().Name;
            // JSON names within an object should differ, so a second component of one type becomes
            // "Name 2", a third "Name 3".
            for (int number = 2; !names.Add(name); number++) name = $"{component.GetType().Name} {number}";
            writer.WritePropertyName(name);
            WriteMembers(writer, component, 1);
        }
        writer.WriteEndObject();
        writer.WriteEndObject();
    }

    /// <summary>One value of a component or of the event log. Objects, components and assets are given by their paths.</summary>
    internal static void WriteValue(Utf8JsonWriter writer, object? value, int depth)
    {
        // The order of the cases matters. Destroyed things must be caught before their path is
        // asked for, and simple values come before the depth check, so they are written in full at
        // any depth.
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool flag: writer.WriteBooleanValue(flag); break;
            // JSON has no number for NaN or infinity and the writer would throw, so they become
            // texts.
            case float number when !float.IsFinite(number): writer.WriteStringValue(number.ToString(CultureInfo.InvariantCulture)); break;
            case double number when !double.IsFinite(number): writer.WriteStringValue(number.ToString(CultureInfo.InvariantCulture)); break;
            case float number: writer.WriteNumberValue(number); break;
            case double number: writer.WriteNumberValue(number); break;
            case decimal number: writer.WriteNumberValue(number); break;
            case ulong number: writer.WriteNumberValue(number); break;
            // An enum value does not match here; it falls to the IFormattable case and is written
            // by its name.
            case byte or sbyte or short or ushort or int or uint or long: writer.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture)); break;
            case DateTimeOffset time: writer.WriteStringValue(time.ToString("O", CultureInfo.InvariantCulture)); break;
            case DateTime time: writer.WriteStringValue(time.ToString("O", CultureInfo.InvariantCulture)); break;
            case Vector2 v: Numbers(v.X, v.Y); break;
            case Vector3 v: Numbers(v.X, v.Y, v.Z); break;
            case Vector4 v: Numbers(v.X, v.Y, v.Z, v.W); break;
            case Quaternion q: Numbers(q.X, q.Y, q.Z, q.W); break;
            case Color c: Numbers(c.R, c.G, c.B, c.A); break;
            case IDestroyable { IsDestroyed: true }: writer.WriteNullValue(); break;
            case SceneObject thing: writer.WriteStringValue(thing.Path); break;
            case Component component: writer.WriteStringValue(component.Object.Path); break;
            case Asset or IFormattable or char or Delegate or Type: writer.WriteStringValue(value is Delegate ? "(code)" : Convert.ToString(value, CultureInfo.InvariantCulture)); break;
            // Example: a component's list is a member at depth 1 and is opened; its entries are at
            // depth 2, where texts and numbers still appear but a plain object shows just its type
            // name.
            case var _ when depth >= DEEPEST: writer.WriteStringValue(value.GetType().Name); break;
            case IDictionary map:
                writer.WriteStartObject();
                foreach (DictionaryEntry entry in map)
                {
                    writer.WritePropertyName(Text(entry.Key));
                    WriteValue(writer, entry.Value, depth + 1);
                }
                writer.WriteEndObject();
                break;
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (object? one in list) WriteValue(writer, one, depth + 1);
                writer.WriteEndArray();
                break;
            default: WriteMembers(writer, value, depth + 1); break;
        }

        void Numbers(params ReadOnlySpan<float> numbers)
        {
            writer.WriteStartArray();
            // Goes through WriteValue again so that a coordinate that is NaN or infinite becomes a
            // text as well.
            foreach (float number in numbers) WriteValue(writer, number, depth);
            writer.WriteEndArray();
        }
    }

    private static void WriteMembers(Utf8JsonWriter writer, object thing, int depth)
    {
        writer.WriteStartObject();
        foreach (MemberInfo member in Members(thing.GetType()))
        {
            // Of what Component itself declares, Enabled alone is written; the rest would repeat
            // for each component.
            if (member.DeclaringType == typeof(Component) && member.Name != nameof(Component.Enabled)) continue;
            object? value;
            // The value is read before its name is written, so a getter that throws leaves no name
            // without a value behind.
            try { value = member is FieldInfo field ? field.GetValue(thing) : ((PropertyInfo)member).GetValue(thing); }
            catch (TargetInvocationException) { continue; } // it cannot be asked for now
            writer.WritePropertyName(member.Name);
            WriteValue(writer, value, depth);
        }
        writer.WriteEndObject();
    }

    /// <summary>
    /// Reflection can neither box a ref struct such as a span nor read an indexer without
    /// arguments, so both are left out.
    /// </summary>
    private static IEnumerable<MemberInfo> Members(Type type) => type
        .GetMembers(BindingFlags.Public | BindingFlags.Instance)
        .Where(static member => member switch
        {
            FieldInfo => true,
            PropertyInfo property => property.GetMethod is { IsPublic: true, ReturnType.IsByRefLike: false } && property.GetIndexParameters().Length == 0,
            _ => false,
        });

    /// <summary>A component goes by its own name and by those of the types it builds on.</summary>
    internal static bool IsCalled(Type? type, string name)
    {
        // Stops before Component, as that name would fit every component. Interfaces are asked
        // last.
        for (Type? at = type; at is not null && at != typeof(Component); at = at.BaseType)
            if (at.Name == name) return true;
        return type!.GetInterfaces().Any(one => one.Name == name);
    }
}
