namespace Game;

/// <summary>The tab that links the account with messengers. The server keeps the state of each link and pushes its changes.</summary>
public sealed class SocialSettingsPanel : GameComponent
{
    List<MessengerInfo> messengers = [];

    /// <summary>
    /// The player has been sent to a messenger and may still be there. Consent is then asked for when the player is back: after the next login,
    /// or when the settings are opened.
    /// </summary>
    bool waitingAuthorization;

    /// <summary>A messenger that the player has yet to be asked about.</summary>
    string? unapproved;

    public required MessengerScrollView messengerScrollView { get; init; }

    static SettingsWindowEvents Settings => Events<SettingsWindowEvents>();

    protected override void Created()
    {
        LocalHub.EvtOnMessengerStatusChanged += OnMessengerStatusChanged;
        Settings.LinkMessenger += name => OnLinkMessenger(name).Forget("Linking a messenger");
        Settings.ApproveMessenger += name => CallAsync(LocalHub.AcceptByType(name)).Forget("Approving a messenger");
        Settings.UnlinkMessenger += name => CallAsync(LocalHub.CancelByType(name)).Forget("Unlinking a messenger");
        Events<SystemEvents>().AccountDataAvailable += _ => waitingAuthorization = false;
        Events<SystemEvents>().CleanReconnect += OnPlayerReturned;
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            (waitingAuthorization, unapproved) = (false, null);
            messengers.Clear();
        };
        News.ShowAtHome(() => unapproved is not null, () => AskApproval(unapproved!));
    }

    public void Setup() => SetupAsync().Forget("Loading the messengers");

    void OnPlayerReturned()
    {
        if (waitingAuthorization) Setup();
        waitingAuthorization = false;
    }

    async Task SetupAsync()
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetMessengers()) is not { } received) return;
        messengers = [.. received];
        ShowList();
        if (messengers.Find(messenger => messenger.Status == MessengerStatus.AwaitApprove) is { } pending) AskApproval(pending.Name);
    }

    void OnMessengerStatusChanged(string messengerName, MessengerStatus status)
    {
        var name = messengerName.ToLowerInvariant();
        if (messengers.Find(messenger => messenger.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } known) known.Status = status;
        else messengers.Add(new() { Name = name, Status = status });
        ShowList();
        if (name == unapproved) unapproved = null; // may have been answered on another device
        if (status != MessengerStatus.AwaitApprove || waitingAuthorization) return;
        Debug.Log(this, $"Asking for messenger {messengerName} approve");
        if (Owner.IsShown) AskApproval(name);
        else unapproved = name;
    }

    /// <summary>Opens only web pages, because the address comes from the server.</summary>
    async Task OnLinkMessenger(string name)
    {
        var address = await BusyServerCall.GetAsync(LocalHub.GenerateUrlByType(name));
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp))
        {
            waitingAuthorization = true;
            Debug.Log(this, $"Waiting authorization: {waitingAuthorization}");
            Browser.Open(address);
        }
        else ShowList();
    }

    /// <summary>The pressed button is free again after a push or, if the call has failed, at once.</summary>
    async Task CallAsync(Task<bool> call)
    {
        await BusyServerCall.GetAsync(call);
        if (!call.IsCompletedSuccessfully) ShowList();
    }

    void ShowList() => messengerScrollView.Setup(messengers);

    void AskApproval(string name)
    {
        unapproved = null;
        Settings.AskMessengerApproval?.Invoke(name.ToLowerInvariant());
    }
}

public sealed class MessengerScrollView : GeneralEntityScrollView<List<MessengerInfo>, MessengerInfo, MessengerPanel>;
