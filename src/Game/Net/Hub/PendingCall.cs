using System.Text.Json;
using Microsoft.AspNetCore.SignalR;

namespace Game;

/// <summary>A call that the server has not answered yet. Its awaiter resumes synchronously, before the next message is handled.</summary>
/// <param name="resultType"><see cref="object"/> for a call without a result.</param>
sealed class PendingCall(string method, Type resultType)
{
    public string Method => method;
    public TaskCompletionSource<object?> Answer { get; } = new();

    public void End(ServerMessage answer)
    {
        try { Answer.SetResult(ResultOf(answer)); }
        catch (Exception fault) { Fail(fault); }
    }

    public void Fail(Exception fault) => Answer.SetException(fault);

    /// <summary>Throws if the answer has an error, whatever result stands beside it, or if the result cannot be converted.</summary>
    object? ResultOf(ServerMessage answer)
    {
        if (answer.ErrorText is { } error) throw new HubException(error);
        if (answer.Error.ValueKind is not (JsonValueKind.Undefined or JsonValueKind.Null or JsonValueKind.String))
            throw new JsonException("The answer's error is not a text");
        return resultType == typeof(object) ? null : Payload.Convert(answer.Result, resultType);
    }
}

/// <summary>The connection was down or was lost before the answer came. The server may or may not have executed the call.</summary>
public sealed class ConnectionLostException(string message) : HubException(message);
