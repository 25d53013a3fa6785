using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Writes down what happens in the game, one JSON object a line, so that two plays can be compared. Any layer adds kinds of its own.
/// </summary>
public static class EventLog
{
    private sealed class State
    {
        public readonly ArrayBufferWriter<byte> Line = new();
        public Utf8JsonWriter? Writer;
        public Stream? File;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Somebody reads it. Ask before gathering values for events that happen often.</summary>
    public static bool IsOpen => state.Value.File is not null;

    /// <summary>Adds a line at this moment of the game, for example <c>("state", ("object", path), ("from", "Idle"), ("to", "Walking"))</c>.</summary>
    public static void Write(string kind, params ReadOnlySpan<(string Name, object? Value)> facts)
    {
        State now = state.Value;
        if (now.File is null || now.Writer is not { } writer) return;
        writer.WriteStartObject();
        writer.WriteNumber("t", Math.Round(Clock.ExactGameTime, 4));
        writer.WriteNumber("frame", Clock.Frame);
        writer.WriteString("kind", kind);
        foreach ((string name, object? value) in facts)
        {
            writer.WritePropertyName(name);
            Inspect.WriteValue(writer, value, 0);
        }
        writer.WriteEndObject();
        writer.Flush();
        try
        {
            now.File.Write(now.Line.WrittenSpan);
            now.File.WriteByte((byte)'\n');
        }
        catch (IOException exception)
        {
            Log.Say($"The event log ends here: {exception.Message}");
            Close();
        }
        now.Line.ResetWrittenCount();
        writer.Reset();
    }

    internal static void Open(Stream file)
    {
        State now = state.Value;
        now.File = file;
        now.Writer = new Utf8JsonWriter(now.Line, new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        Log.Written += static line => Write("log", ("level", line.Level), ("text", line.Text), ("about", line.Context));
    }

    internal static void Close()
    {
        try { state.Value.File?.Dispose(); }
        catch (IOException) { } // the rest of it finds no room
        state.Value.File = null;
    }
}
