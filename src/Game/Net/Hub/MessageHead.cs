using System.Buffers;
using System.Runtime.ExceptionServices;
using System.Text.Json;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Game;

/// <summary>What a message is about. That much can often be read of one that breaks the rules of the protocol.</summary>
sealed record MessageHead(int Type, string? Target, string? InvocationId)
{
    /// <summary>An answer still ends its call, as a failure; a push still counts if it needs no arguments. Anything else is null.</summary>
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
