using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Game;

/// <summary>A call that the server has not answered yet. Its awaiter resumes synchronously, before the next message is handled.</summary>
sealed class PendingCall(Type resultType)
{
    public Type ResultType => resultType;
    public TaskCompletionSource<object?> Answer { get; } = new();

    public void End(CompletionMessage answer)
    {
        if (string.IsNullOrEmpty(answer.Error)) Answer.SetResult(answer.Result);
        else Fail(new HubException(answer.Error));
    }

    public void Fail(Exception fault) => Answer.SetException(fault);
}

/// <summary>The connection was down or was lost before the answer came. The server may or may not have executed the call.</summary>
public sealed class ConnectionLostException(string message) : HubException(message);
