namespace Game;

/// <summary>Lets the master change or delete the school. It also asks before a member leaves, without being open for that.</summary>
public sealed class SchoolSettingsWindow : SchoolForm
{
    /// <summary>Null until the server has told it.</summary>
    MultiCurrency? nameUpdatePrice;

    public required PanelSwitchButton regularMemberSettingsTabSelectButton { get; init; }
    public required PanelSwitchButton generalSchoolSettingsTabSelectButton { get; init; }
    public required PanelSwitchButton schoolRequirementsSettingsTabSelectButton { get; init; }
    public required PanelSwitchButton schoolCrestSettingsTabSelectButton { get; init; }
    public required SceneObject pricePanel { get; init; }
    public required UIMultiCurrencyControl updatePricePremiumMultiCurrencyControl { get; init; }
    public required UIMultiCurrencyControl updatePriceIngameMultiCurrencyControl { get; init; }
    public required SceneObject updateSchoolButton { get; init; }
    public required SceneObject deleteSchoolButton { get; init; }

    /// <summary>Show under the crest what is being typed.</summary>
    public required Text newName { get; init; }
    public required Text newAnnouncement { get; init; }

    WindowElement window => field ??= Owner.Get<WindowElement>();

    static bool IsMaster => Account is { } account && account.SchoolId == account.Id;

    bool IsRenamed => School.Name != "" && WrittenText.Clean(School.Name) != WrittenText.Clean(schoolNameInputField.Content);

    protected override bool IsForPlayer => Account is { SchoolId: > 0 };
    protected override MultiCurrency BasePrice => IsRenamed && nameUpdatePrice is { } price ? price : new();

    /// <param name="reset">True only takes the crest from the editor.</param>
    public void Setup(bool reset)
    {
        LetGo();
        if (reset || !IsForPlayer) return;
        SetupPanels();
        schoolNameInputField.Set(School.Name);
        announcementInputField.Set(School.Announcement);
        Fill(SchoolCrest.FromArray(School.Crest), School.MinCandidateLevel, School.AutoApprove);
        SetUpdatePrice().Forget("Asking what a new name costs");
    }

    /// <summary>Shows the price, of which that of a new name is fetched once.</summary>
    public async Task SetUpdatePrice()
    {
        if (!IsForPlayer) return;
        if (nameUpdatePrice?.IsEmpty() != false) nameUpdatePrice = await BusyServerCall.GetAsync(LocalHub.GetRenameSchoolPrice());
        UpdatePrices();
    }

    public void SetupPanels()
    {
        regularMemberSettingsTabSelectButton.Owner.Active = !IsMaster;
        PanelSwitchButton[] mastersTabs =
            [generalSchoolSettingsTabSelectButton, schoolRequirementsSettingsTabSelectButton, schoolCrestSettingsTabSelectButton];
        foreach (var tab in mastersTabs) tab.Owner.Active = IsMaster;
        updateSchoolButton.Active = deleteSchoolButton.Active = IsMaster;
        (IsMaster ? generalSchoolSettingsTabSelectButton : regularMemberSettingsTabSelectButton).SwitchPanel();
    }

    public void OnInputValueChanged(string value)
    {
        newName.Content = Term.Plain(value);
        if (IsForPlayer) UpdatePrices();
    }

    protected override void Created()
    {
        base.Created();
        var events = Events<SchoolEvents>();
        events.OpenSettingsWindow += Open;
        events.CloseSettingsWindow += Close;
        events.ConfirmSchoolUpdate += OnConfirmSchoolUpdate;
        events.ConfirmSchoolLeave += () => Ask(Terms.UI.SchoolScreen_ConfirmLeave, LocalHub.LeaveSchool);
        events.ConfirmSchoolDelete += () => Ask(Terms.UI.SchoolScreen_ConfirmDelete, LocalHub.DeleteSchool);
        Events<SystemEvents>().AccountDataAvailable += _ => Locked<ConfirmSchoolUpdateButtonActivator>.Set(true);
        schoolNameInputField.Changed.AddListener(OnInputValueChanged);
        announcementInputField.Changed.AddListener(value => newAnnouncement.Content = Term.Plain(value));
    }

    protected override void ShowPrices(MultiCurrency premium, MultiCurrency ingame)
    {
        pricePanel.Active = !(premium + ingame).IsEmpty();
        updatePricePremiumMultiCurrencyControl.ShowIfAny(premium);
        updatePriceIngameMultiCurrencyControl.ShowIfAny(ingame);
    }

    protected override void Send() => UpdateAsync().Forget("Changing the school");

    void Open()
    {
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
        Setup(reset: false);
    }

    void Close()
    {
        window.Hide();
        Setup(reset: true);
    }

    void OnConfirmSchoolUpdate()
    {
        if (!IsForPlayer || !HasValidName()) return;
        if (IsRenamed && nameUpdatePrice is null) SetUpdatePrice().Forget("Asking again what a new name costs");
        else if (Total.IsEmpty()) Send();
        else Events<GlobalUIEvents>().Ask(Terms.UI.SchoolScreen_ConfirmUpdate.With(PriceText()), Send);
    }

    async Task UpdateAsync()
    {
        bool isAccepted;
        using (new Locked<ConfirmSchoolUpdateButtonActivator>()) isAccepted = await SendAsync(LocalHub.UpdateSchool);
        if (isAccepted) Events<SchoolEvents>().CloseSettingsWindow?.Invoke();
    }

    static void Ask(Term question, Func<Task<bool>> call) => Events<GlobalUIEvents>().Ask(question.With(Term.Plain(School.Name)), () =>
    {
        Events<SchoolEvents>().CloseSettingsWindow?.Invoke();
        BusyServerCall.GetAsync(call()).Forget("Leaving or deleting the school");
    });
}

public sealed class CloseSchoolSettingsWindowButton() : EventButton<SchoolEvents>(school => school.CloseSettingsWindow?.Invoke());

public sealed class ConfirmSchoolUpdateButton() : EventButton<SchoolEvents>(school => school.ConfirmSchoolUpdate?.Invoke());

public sealed class ConfirmSchoolDeleteButton() : EventButton<SchoolEvents>(school => school.ConfirmSchoolDelete?.Invoke());

public sealed class ConfirmSchoolLeaveButton() : EventButton<SchoolEvents>(school => school.ConfirmSchoolLeave?.Invoke());

public sealed class ConfirmSchoolUpdateButtonActivator : ButtonActivationController;

public sealed class ConfirmSchoolDeleteButtonActivator : ButtonActivationController;

public sealed class ConfirmSchoolLeaveButtonActivator : ButtonActivationController;
