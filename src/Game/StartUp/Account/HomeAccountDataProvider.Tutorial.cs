namespace Game;

/// <summary>
/// The first steps are played without the server, on an account that only this device knows. They begin as soon as the player
/// has a key with which to log in again afterwards.
/// </summary>
partial class HomeAccountDataProvider
{
    bool tutorialMode;
    bool authKeyGenerated;
    long tutorialUserId;

    static TutorialEvents Tutorial => Events<TutorialEvents>();

    void HearOfTutorial(ILocalHub hub)
    {
        hub.EvtOnTutorialFinished += OnTutorialFinished;
        News.AuthKeyGenerated += OnAuthKeyGenerated;
        Tutorial.SwitchToTutorial += OnSwitchToTutorial;
        Tutorial.ResetTutorial += OnResetTutorial;
        Tutorial.PhaseSwitched += (_, _) => InternalAccountData.Save(Data);
        Tutorial.TutorialFinished += () => FinishTutorialAsync().Forget("Ending the first steps");
    }

    void OnSwitchToTutorial()
    {
        if (Data is { } account) EnterTutorial(account.Id, account.Name, account.Email);
    }

    void EnterTutorial(long userId, string userName, string userEmail)
    {
        (tutorialMode, tutorialUserId) = (true, userId);
        if (InternalAccountData.Load(userId) is { } kept) Data = kept;
        else
        {
            ResetInternalAccountData(userId, userName, userEmail);
            Tutorial.ResetTutorial?.Invoke();
        }
        StartTutorial();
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
        News.SwitchHub?.Invoke(typeof(TutorialNetworkModule));
        Announce(account);
        Tutorial.StartTutorial?.Invoke(tutorialUserId);
        Tutorial.SetTutorialElementsActive?.Invoke(false);
    }

    /// <summary>The server answers with a push, and that is where the player comes back.</summary>
    static async Task FinishTutorialAsync()
    {
        SetBusy(true, "SwitchHub");
        News.SwitchHub?.Invoke(typeof(SignalRCoreNetworkClient));
        await BusyServerCall.GetAsync(Service<ILocalHub>().FinishTutorial());
    }

    void OnTutorialFinished(long userId, string userName, string userEmail, bool finished)
    {
        if (!finished)
        {
            EnterTutorial(userId, userName, userEmail);
            return;
        }
        Tutorial.ResetTutorial?.Invoke();
        Tutorial.SetTutorialElementsActive?.Invoke(true);
        SetBusy(true, "Reauthorize");
        News.AccountDataUnavailable?.Invoke();
        News.Disconnect?.Invoke();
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
