using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Game;

/// <summary>A call that the server has not answered yet. Who awaits it goes on before the next message is handled.</summary>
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

/// <summary>How a call ends that the server has not answered: nobody knows whether it was heard.</summary>
public sealed class ConnectionLostException(string message) : HubException(message);
