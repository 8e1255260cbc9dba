namespace Game;

/// <summary>Sends what the player has typed. It appears in the chat when the server has passed it on to everybody.</summary>
public abstract class SendMessageButton : UIButtonActor
{
    public required InputField messageInput { get; init; }

    protected abstract Task Send(string message);

    protected override void Created()
    {
        base.Created();
        messageInput.MaxLength = Limits.ChatLineLength; // the server cuts longer messages
    }

    protected override void OnClick()
    {
        var message = messageInput.Content;
        StartRoutine(ReturnFocus());
        if (WrittenText.Clean(message) != "") SendAsync(message).Forget("Sending a message");
    }

    async Task SendAsync(string message)
    {
        messageInput.Set("");
        var call = Send(message);
        await BusyServerCall.GetAsync(call);
        if (!call.IsCompletedSuccessfully && messageInput.Content == "") messageInput.Set(message);
    }

    /// <summary>Not under the message about a refusal, where Enter would send again.</summary>
    IEnumerator<Wait> ReturnFocus()
    {
        yield return Wait.Frame;
        messageInput.Leave();
        yield return Wait.Frame;
        if (messageInput.Owner.IsInFront) messageInput.Focus();
    }
}

public sealed class PublicSendMessageButton : SendMessageButton
{
    protected override Task Send(string message) => LocalHub.SendMessageToPublicChat(message);
}

public sealed class SchoolSendMessageButton : SendMessageButton
{
    protected override Task Send(string message) => LocalHub.SendMessageToSchoolChat(message);
}
