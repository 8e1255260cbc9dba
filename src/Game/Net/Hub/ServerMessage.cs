using System.Buffers;
using System.Text.Json;

namespace Game;

/// <summary>The message types of the hub protocol, by their numbers on the wire.</summary>
public enum MessageKind { Invocation = 1, StreamItem, Completion, StreamInvocation, CancelInvocation, Ping, Close }

/// <summary>
/// A received hub message whose payload is still raw JSON. The protocol library's parser is not used for reading: it rejects null members
/// and reports a result that it cannot convert as if the server had sent an error.
/// </summary>
public sealed record ServerMessage(
    MessageKind Type, string? Target, string? InvocationId, JsonElement Arguments, JsonElement Result, JsonElement Error)
{
    /// <summary>The server's error text, as much of it as a message can show; null if it sent none or an empty one.</summary>
    public string? ErrorText =>
        Error.ValueKind == JsonValueKind.String && Error.GetString() is { Length: > 0 } text ? text[..Math.Min(text.Length, 10_000)] : null;

    /// <summary>Logs and returns null if the text is not a message.</summary>
    public static ServerMessage? Parse(ReadOnlySequence<byte> text)
    {
        var reader = new Utf8JsonReader(text);
        try { return JsonSerializer.Deserialize<ServerMessage>(ref reader, JsonSerializerOptions.Web); }
        catch (JsonException fault)
        {
            Log.Warning($"A message of the server cannot be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>Leaves out arguments and results, which may be secret.</summary>
    public override string ToString() => string.Join(' ', new[] { $"[{Type}]", InvocationId, Target }.OfType<string>());
}
