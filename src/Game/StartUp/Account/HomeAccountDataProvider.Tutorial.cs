namespace Game;

/// <summary>
/// The tutorial runs without the server, on an account stored only on this device. It starts once the device has an authorization key, which is
/// needed to log in again afterwards.
/// </summary>
partial class HomeAccountDataProvider
{
    bool tutorialMode;
    bool authKeyGenerated;

    /// <summary>The tutorial's stand-in answers instead of the server.</summary>
    bool isOffline;

    /// <summary>The server has yet to confirm the end of the tutorial.</summary>
    bool isFinishing;
    long tutorialUserId;

    static TutorialEvents Tutorial => Events<TutorialEvents>();

    void SubscribeToTutorial()
    {
        LocalHub.EvtOnTutorialFinished += OnTutorialFinished;
        SystemEvents.AuthKeyGenerated += OnAuthKeyGenerated;
        Tutorial.SwitchToTutorial += OnSwitchToTutorial;
        Tutorial.ResetTutorial += OnResetTutorial;
        Tutorial.PhaseSwitched += (_, _) => InternalAccountData.Save(Data);
        SystemEvents.AccountDataChanged += () =>
        {
            if (isOffline) InternalAccountData.Save(Data);
        };
        Tutorial.TutorialFinished += () => FinishTutorialAsync().Forget("Ending the tutorial");
    }

    void OnSwitchToTutorial()
    {
        if (Data is { } account) EnterTutorial(account.Id, account.Name, account.Email);
    }

    void EnterTutorial(long userId, string userName, string userEmail)
    {
        (tutorialMode, tutorialUserId) = (true, userId);
        if (!RestoreInternalAccountData(userId, userName, userEmail)) Tutorial.ResetTutorial?.Invoke();
        StartTutorial();
    }

    /// <summary>Continues with the user's stored tutorial account. Without one, creates a new one and returns false.</summary>
    bool RestoreInternalAccountData(long userId, string userName, string userEmail)
    {
        var stored = InternalAccountData.Load(userId);
        if (stored is null) ResetInternalAccountData(userId, userName, userEmail);
        else Data = stored;
        return stored is not null;
    }

    void OnAuthKeyGenerated()
    {
        authKeyGenerated = true;
        StartTutorial();
    }

    void StartTutorial()
    {
        if (!tutorialMode || !authKeyGenerated || Data is not { } account) return;
        tutorialMode = authKeyGenerated = false;
        (isOffline, isFinishing) = (true, false);
        SystemEvents.SwitchHub?.Invoke(typeof(TutorialNetworkModule));
        RaiseAccountAvailable(account);
        Tutorial.StartTutorial?.Invoke(tutorialUserId);
        Tutorial.SetTutorialElementsActive?.Invoke(false);
    }

    /// <summary>
    /// Play continues in <see cref="OnTutorialFinished"/>, when the server's push arrives. If the server cannot be told, a new login leads back
    /// here, because no phase is left.
    /// </summary>
    async Task FinishTutorialAsync()
    {
        SetBusy(true, "SwitchHub");
        ReturnToServer();
        isFinishing = true;
        var finishing = TellServerAsync();
        await BusyServerCall.GetAsync(finishing);
        if (!isFinishing) return;
        NoAnswer.ShowMessageIfUnanswered(finishing);
        SystemEvents.Disconnect?.Invoke();
    }

    /// <summary>A connection that was lost and renewed during the tutorial is not logged in.</summary>
    async Task<bool> TellServerAsync()
    {
        try { return await LocalHub.WhoAmI() == tutorialUserId && await LocalHub.FinishTutorial(); }
        catch (ConnectionLostException) when (!isFinishing) { return true; } // the push came before the answer, and the game logs in again
    }

    void ReturnToServer()
    {
        if (!isOffline) return;
        isOffline = false;
        SystemEvents.SwitchHub?.Invoke(typeof(SignalRCoreNetworkClient));
    }

    void OnTutorialFinished(long userId, string userName, string userEmail, bool finished)
    {
        if (!finished)
        {
            EnterTutorial(userId, userName, userEmail);
            return;
        }
        isFinishing = false;
        Tutorial.ResetTutorial?.Invoke();
        Tutorial.SetTutorialElementsActive?.Invoke(true);
        StartAuthorization();
    }

    /// <summary>Drops the connection, so that <see cref="Reconnector"/> logs in again and the server's account replaces the tutorial's.</summary>
    static void StartAuthorization()
    {
        SetBusy(true, "Reauthorize");
        SystemEvents.AccountDataUnavailable?.Invoke();
        SystemEvents.Disconnect?.Invoke();
    }

    void OnResetTutorial()
    {
        if (Data is { } account) ResetInternalAccountData(account.Id, account.Name, account.Email);
    }

    void ResetInternalAccountData(long userId, string userName, string userEmail)
    {
        InternalAccountData.Delete();
        if (userId != 0) Data = InternalAccountData.Create(userId, userName, userEmail);
    }
}
