/*
 * Converts single values between text and bytes: numbers, texts, vectors, colours, enum choices,
 * optional values and types with their own JSON converter. Write runs while data is built, where
 * it checks the text and throws a ContentError made by text.Error; Read takes the bytes back
 * without repeating the range and name checks. The two sides of a kind must therefore agree on
 * order and width. PlainKind holds its three steps as delegates in one table, whereas the other
 * kinds are made for a particular type or wrap another kind.
 */
using System.Numerics;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Values without parts that need names: numbers, texts, vectors, colours.</summary>
internal sealed class PlainKind(Action<DataText, DataWriter> write, Func<DataReader, object?> read, Func<JsonObject> describe) : DataKind
{
    /// <summary>
    /// One shared instance per type, looked up by exact type. Colours are read as four floats
    /// inside the constructor call, which works because C# evaluates arguments from left to right,
    /// matching the R, G, B, A order of WriteColor.
    /// </summary>
    private static readonly IReadOnlyDictionary<Type, PlainKind> all = new Dictionary<Type, PlainKind>
    {
        [typeof(bool)] = new(static (text, to) => to.Write(text.AsTruth()), static from => from.ReadBoolean(), static () => DataSchema.Type("boolean")),
        [typeof(string)] = new(static (text, to) => to.WriteText(text.AsText()), static from => from.ReadText(), static () => DataSchema.Type("string")),
        [typeof(float)] = new(static (text, to) => to.Write((float)text.AsNumber()), static from => from.ReadSingle(), static () => DataSchema.Type("number")),
        [typeof(double)] = new(static (text, to) => to.Write(text.AsNumber()), static from => from.ReadDouble(), static () => DataSchema.Type("number")),
        [typeof(byte)] = Whole(byte.MinValue, byte.MaxValue, static number => (byte)number),
        [typeof(short)] = Whole(short.MinValue, short.MaxValue, static number => (short)number),
        [typeof(int)] = Whole(int.MinValue, int.MaxValue, static number => (int)number),
        [typeof(uint)] = Whole(uint.MinValue, uint.MaxValue, static number => (uint)number),
        [typeof(long)] = Whole(long.MinValue, long.MaxValue, static number => number),
        [typeof(Vector2)] = Floats(2, static n => new Vector2(n[0], n[1])),
        [typeof(Vector3)] = Floats(3, static n => new Vector3(n[0], n[1], n.Length > 2 ? n[2] : 0), 2),
        [typeof(Vector4)] = Floats(4, static n => new Vector4(n[0], n[1], n[2], n[3])),
        [typeof(Quaternion)] = Floats(3, static n => Angles.Turn(n.Length == 1 ? new Vector3(0, 0, n[0]) : new Vector3(n[0], n[1], n[2])), 1),
        [typeof(Color)] = new(WriteColor, static from => new Color(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle()),
            static () => new JsonObject { ["type"] = "string", ["pattern"] = "^#([0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})$" }),
    };

    public static PlainKind? For(Type type) => all.GetValueOrDefault(type);

    public override void Write(DataText text, DataWriter to) => write(text, to);
    public override object? Read(DataReader from) => read(from);
    public override JsonObject Describe(DataSchema schema) => describe();

    private static PlainKind Whole<T>(long least, long most, Func<long, T> convert) => new((text, to) =>
    {
        double number = text.AsNumber();
        // NaN is refused here too, since it is unequal even to its own floor; infinity passes this
        // test and fails the range test below. For a byte, 2.5 stops here because its floor is 2,
        // and 300 stops at the range.
        if (number != Math.Floor(number)) throw text.Error($"a whole number belongs here, not {text}");
        if (number < least || number > most) throw text.Error($"{text} lies outside {least} to {most}");
        to.Write7BitEncodedInt64((long)number);
    }, from => convert(from.ReadWhole()), static () => DataSchema.Type("integer"));

    /// <summary>
    /// An atLeast of 0 means that exactly count numbers are asked for. Otherwise fewer will do, and
    /// make fills in the rest: a Vector3 written as [1, 2] is stored as the byte 2 and two floats,
    /// and is read back as (1, 2, 0).
    /// </summary>
    private static PlainKind Floats<T>(int count, Func<float[], T> make, int atLeast = 0) => new((text, to) =>
    {
        float[] numbers = text.AsNumbers(atLeast == 0 ? count : atLeast, count);
        to.Write((byte)numbers.Length);
        foreach (float number in numbers) to.Write(number);
    }, from =>
    {
        // The stored length, not count, decides how many floats follow, so a shortened value
        // leaves the reader exactly at the next one.
        float[] numbers = new float[from.ReadByte()];
        for (int i = 0; i < numbers.Length; i++) numbers[i] = from.ReadSingle();
        return make(numbers);
    }, () => DataSchema.List(DataSchema.Type("number")));

    private static void WriteColor(DataText text, DataWriter to)
    {
        Color color;
        // DataWriter.Try catches only ContentError, so a FormatException has to be turned into one
        // or it would end the build instead of joining the list of mistakes.
        try { color = Color.Parse(text.AsText()); }
        catch (FormatException mistake) { throw text.Error(mistake.Message); }
        to.Write(color.R);
        to.Write(color.G);
        to.Write(color.B);
        to.Write(color.A);
    }
}

/// <summary>A choice by its name; several choices at once with commas between them.</summary>
internal sealed class EnumKind(Type type) : DataKind
{
    private readonly bool isSet = type.IsDefined(typeof(FlagsAttribute));

    public override void Write(DataText text, DataWriter to)
    {
        long bits = 0;
        // Only a flags enum is split at commas. For other enums the whole text must be one name,
        // so "A, B" fails the check below.
        string[] names = isSet ? text.AsText().Split(',', StringSplitOptions.TrimEntries) : [text.AsText()];
        foreach (string name in names)
        {
            // This exact, case-sensitive check comes first because Enum.Parse would also accept
            // digits such as "3". An empty entry is refused as well, so a set without flags needs
            // a named member.
            if (!Enum.GetNames(type).Contains(name)) throw text.Error($"there is no {type.Name} '{name}'.{Nearest.Hint(name, Enum.GetNames(type))}");
            // Flags add up bit by bit: names worth 1 and 4 are stored as 5.
            bits |= Convert.ToInt64(Enum.Parse(type, name), null);
        }
        to.Write7BitEncodedInt64(bits);
    }

    public override object? Read(DataReader from) => Enum.ToObject(type, from.ReadWhole());

    /// <summary>
    /// A set is described as any string, since a list of single names would reject combinations
    /// with commas.
    /// </summary>
    public override JsonObject Describe(DataSchema schema) => schema.Refer(type.Name, () =>
        isSet ? DataSchema.Type("string") : new JsonObject { ["enum"] = new JsonArray([.. Enum.GetNames(type).Select(static name => JsonValue.Create(name))]) });
}

/// <summary>A value that may be absent.</summary>
internal sealed class OptionalKind(DataKind inner) : DataKind
{
    public override void Write(DataText text, DataWriter to)
    {
        // The truth value is written even for an absent value, because Read needs it to know
        // whether the inner kind's bytes follow.
        to.Write(text.Kind != TextKind.Empty);
        if (text.Kind != TextKind.Empty) inner.Write(text, to);
    }

    public override object? Read(DataReader from) => from.ReadBoolean() ? inner.Read(from) : null;
    public override JsonObject Describe(DataSchema schema) => DataSchema.Either(inner.Describe(schema), DataSchema.Type("null"));
}

/// <summary>A type that reads itself from JSON, as curves and gradients do.</summary>
internal sealed class JsonKind(Type type, Type converter) : DataKind
{
    /// <summary>
    /// The type is known only at run time, so reflection closes JsonReading&lt;T&gt; once here;
    /// later reads go through the abstract base without reflection. The converter needs a
    /// parameterless constructor and must be a JsonConverter of this very type.
    /// </summary>
    private readonly JsonReading reading = (JsonReading)Activator.CreateInstance(typeof(JsonReading<>).MakeGenericType(type), Activator.CreateInstance(converter))!;

    public override void Write(DataText text, DataWriter to)
    {
        string json = text.ToJson();
        // The result is thrown away: this trial only brings mistakes to light during the build.
        // The JSON itself is stored as a shared text and parsed again by Read.
        try { reading.Read(json); }
        catch (Exception mistake) when (mistake is JsonException or FormatException) { throw text.Error(mistake.Message); }
        to.WriteText(json);
    }

    public override object? Read(DataReader from) => reading.Read(from.ReadText());
    public override JsonObject Describe(DataSchema schema) => schema.Refer(type.Name, static () => []);

    private abstract class JsonReading
    {
        public abstract object? Read(string json);
    }

    /// <summary>Asks the type's own converter, which takes a small part of the time of the framework's serializer.</summary>
    private sealed class JsonReading<T>(JsonConverter<T> converter) : JsonReading
    {
        public override object? Read(string json)
        {
            Utf8JsonReader reader = new(System.Text.Encoding.UTF8.GetBytes(json));
            // A new Utf8JsonReader stands before the first token, while converters expect to start
            // on it.
            reader.Read();
            return converter.Read(ref reader, typeof(T), JsonSerializerOptions.Default);
        }
    }
}
