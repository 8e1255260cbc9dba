using System.Buffers;
using System.Runtime.ExceptionServices;
using System.Text.Json;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Game;

/// <summary>The header fields of a hub message, which can often be read even if the rest is malformed.</summary>
sealed record MessageHead(int Type, string? Target, string? InvocationId)
{
    /// <summary>
    /// Recovers what it can of a malformed message: a completion becomes an error that fails its call, and a push becomes a binding failure,
    /// which is still raised if the push has no parameters. Returns null for anything else.
    /// </summary>
    public static HubMessage? Salvage(ReadOnlySequence<byte> message, Exception fault) => Read(message) switch
    {
        { Type: HubProtocolConstants.CompletionMessageType, InvocationId: { } id } => CompletionMessage.WithError(id, fault.Message),
        { Type: HubProtocolConstants.InvocationMessageType, Target: { } push } =>
            new InvocationBindingFailureMessage(null, push, ExceptionDispatchInfo.Capture(fault)),
        _ => null,
    };

    static MessageHead? Read(ReadOnlySequence<byte> message)
    {
        var reader = new Utf8JsonReader(message);
        try { return JsonSerializer.Deserialize<MessageHead>(ref reader, JsonSerializerOptions.Web); }
        catch (JsonException) { return null; }
    }
}
