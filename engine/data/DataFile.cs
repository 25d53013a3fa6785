namespace Engine;

/// <summary>
/// A text file with one asset of data: the type's name, then its parts. <c>{"SnackTable": {"Snacks": [...]}}</c>.
/// Any asset type whose parts can be set may stand there.
/// </summary>
internal static class DataFile
{
    public static (byte[] Built, IReadOnlyList<ContentError> Errors) Build(string file, string text, IAssetNames assets)
    {
        DataWriter to = new(assets);
        Type? type = null;
        try
        {
            DataText whole = DataText.Parse(file, text);
            if (whole.Members is not [(string name, DataText parts)]) throw whole.Error("one kind of data by its name belongs here: {\"SnackTable\": {...}}");
            type = TypeNames.DataAsset(parts, name);
            new RecordKind(type).Write(parts, to);
        }
        catch (ContentError error) { return ([], [error]); }
        return (BuiltData.Join(to, [(type, [])]), to.Errors);
    }

    /// <summary>The full name of the type that such a text holds; nothing when it is none.</summary>
    public static string TypeOf(string file, string text)
    {
        try
        {
            (string name, DataText parts) = DataText.Parse(file, text).Members.FirstOrDefault();
            Type type = TypeNames.DataAsset(parts, name);
            return $"{type.FullName}, {type.Assembly.GetName().Name}";
        }
        catch (Exception exception) when (exception is ContentError or NullReferenceException or ArgumentNullException) { return ""; }
    }

    public static Asset Read(byte[] data)
    {
        BuiltData built = new(data);
        DataReader from = built.Open();
        return (Asset)new RecordKind(built.Types[0].Type).Read(from)!;
    }
}
