/*
 * Binds signals to methods chosen by name. Write searches the object and then its components for a
 * method that suits the binding, and stores the object, the holder's place, the name, the
 * overload's index, the Gift and, for a fixed value, that value. Read takes these in the same
 * order and looks the method up again through Operations.Named, whose sorted result gives the
 * index its meaning. Changing that order or the holder numbering would make built data call other
 * methods.
 */
using System.Reflection;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>
/// What scene data binds to a signal: <c>{"to": "Keypad", "do": "NumberButtonClicked", "with": 3}</c>, or a list of these.
/// Without "to" it is the signal's own object; "do" is any public operation or property of the object or one of its components,
/// where needed with the component's name before it: <c>"Keypad.Clear"</c>.
/// </summary>
internal sealed class SignalKind(Type type) : DataKind
{
    /// <summary>
    /// Nothing calls without a value, Fixed passes the one stored from "with", and Raised passes on
    /// what the signal is raised with.
    /// </summary>
    private enum Gift : byte { Nothing, Fixed, Raised }

    /// <summary>What the signal says when it is raised.</summary>
    private readonly Type? news = type.IsGenericType ? type.GetGenericArguments()[0] : null;

    public override void Write(DataText text, DataWriter to)
    {
        IReadOnlyList<DataText> bindings = text.Kind == TextKind.List ? text.Items : [text];
        to.WriteCount(bindings.Count);
        foreach (DataText binding in bindings) to.Try(binding, () => WriteBinding(binding, to));
    }

    private void WriteBinding(DataText text, DataWriter to)
    {
        if (to.Objects is not { } objects) throw text.Error("only scenes and templates can bind signals");
        if (text["do"] is not { } operation) throw text.Error($"a binding like {{\"to\": \"Keypad\", \"do\": \"Clear\"}} belongs here, not {text}");
        foreach ((string name, DataText value) in text.Members)
            if (name is not ("to" or "do" or "with")) throw value.Error($"a binding has no '{name}', only \"to\", \"do\" and \"with\"");
        // Without "to", the object whose data is being written is meant.
        int place = text["to"] is { } path ? objects.Find(path) : objects.Current;
        DataText? gift = text["with"];

        (string? wanted, string what) = operation.AsText().Split('.') is [string first, string last] ? (first, last) : (null, operation.Raw);
        // The object itself is place 0 and its components follow from 1, which is why Read
        // subtracts 1. The first holder with a fitting method wins.
        List<Type> holders = [typeof(SceneObject), .. objects.ComponentsOf(place)];
        // Remembers a method of the right name that did not fit, so the error can speak of the
        // value instead of claiming that nothing has this name.
        MethodInfo? other = null;
        for (int holder = 0; holder < holders.Count; holder++)
        {
            if (wanted is not null && !IsNamed(holders[holder], wanted)) continue;
            MethodInfo[] choices = Operations.Named(holders[holder], what);
            // Methods that take a value are preferred. If an int signal is bound without "with" to
            // a name that has both an empty and an int overload, the int one is chosen and gets
            // the raised number.
            int choice = Array.FindIndex(choices, one => Fits(one, gift) is Gift.Fixed or Gift.Raised);
            if (choice < 0) choice = Array.FindIndex(choices, one => Fits(one, gift) is not null);
            other ??= choices.FirstOrDefault();
            if (choice < 0) continue;

            Gift kind = Fits(choices[choice], gift)!.Value;
            to.WriteCount(place);
            to.WriteCount(holder);
            to.WriteText(what);
            to.WriteCount(choice);
            to.Write((byte)kind);
            if (kind == Gift.Fixed) Of(choices[choice].GetParameters()[0].ParameterType)!.Write(gift!, to);
            return;
        }
        // With no "with", a method without parameters would have fitted, so other must have one
        // parameter here and its type can be named.
        if (other is not null)
            throw operation.Error(gift is null
                ? $"'{what}' needs a value: write \"with\": a {other.GetParameters()[0].ParameterType.Name}"
                : $"'{what}' takes no value: leave out \"with\"");
        throw operation.Error($"nothing on '{text["to"]?.Raw ?? "this object"}' can do '{operation.Raw}'.{Nearest.Hint(what, holders.SelectMany(Operations.AllNames))}");
    }

    public override object? Read(DataReader from)
    {
        int count = from.ReadCount();
        ISignal signal = (ISignal)Activator.CreateInstance(type)!;
        for (int i = 0; i < count; i++)
        {
            SceneObject holder = from.ReadObject()!;
            int place = from.ReadCount();
            IDestroyable target = place == 0 ? holder : holder.Components[place - 1];
            // The name is read before the index, since the argument is evaluated ahead of the
            // indexer.
            MethodInfo operation = Operations.Named(target.GetType(), from.ReadText())[from.ReadCount()];
            Gift gift = (Gift)from.ReadByte();
            object? value = gift == Gift.Fixed ? Of(operation.GetParameters()[0].ParameterType)!.Read(from) : null;
            signal.Bind(new Binding(target, operation, value, gift == Gift.Raised));
        }
        return signal;
    }

    /// <summary>
    /// Null means that the method does not fit. A given "with" takes precedence over the raised
    /// value; only the parameter's type is judged here, and the value itself is checked when it is
    /// written.
    /// </summary>
    private Gift? Fits(MethodInfo operation, DataText? gift) => operation.GetParameters() switch
    {
        [] => gift is null ? Gift.Nothing : null,
        [{ ParameterType: { } taken }] when gift is not null => Of(taken) is null ? null : Gift.Fixed,
        [{ ParameterType: { } taken }] when news is not null && taken.IsAssignableFrom(news) => Gift.Raised,
        _ => null,
    };

    private static bool IsNamed(Type? holder, string name)
    {
        // Base classes count as well, so a component can be addressed by the name of a class it
        // derives from.
        for (; holder is not null; holder = holder.BaseType)
            if (holder.Name == name) return true;
        return false;
    }

    public override JsonObject Describe(DataSchema schema) => schema.Refer("binding", static () =>
    {
        JsonObject binding = new()
        {
            ["type"] = "object",
            ["required"] = new JsonArray("do"),
            ["properties"] = new JsonObject { ["to"] = DataSchema.Type("string"), ["do"] = DataSchema.Type("string"), ["with"] = new JsonObject() },
        };
        // The clone is needed because a JsonNode can have only one parent, and the binding stands
        // both alone and inside the list.
        return DataSchema.Either(binding, DataSchema.List((JsonObject)binding.DeepClone()));
    });
}
