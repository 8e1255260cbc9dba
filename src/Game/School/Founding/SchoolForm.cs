namespace Game;

/// <summary>
/// The values that a master gives to a school, and what they cost. The form for a new school and the settings hear the same events; a player
/// needs only one of them at a time.
/// </summary>
public abstract class SchoolForm : GameComponent
{
    /// <summary>The crest being designed; the editor changes this object. Null while the form is not in use.</summary>
    SchoolCrest? schoolCrest;

    MultiCurrency crestValue = new();
    bool autoApprove;

    public required InputField schoolNameInputField { get; init; }
    public required InputField announcementInputField { get; init; }
    public required SchoolCrestSetup schoolCrestSetup { get; init; }
    public required SchoolRequirementsSetup schoolRequirementsSetup { get; init; }
    public required AutoApproveToggle autoApproveToggle { get; init; }

    /// <summary>The player's school; an empty record if there is none.</summary>
    protected static UserSchool School => Service<HomeSchoolAccountProvider>().School.school;

    /// <summary>Whether the player is one of those for whom this form is.</summary>
    protected abstract bool IsForPlayer { get; }

    /// <summary>What is to be paid besides the crest.</summary>
    protected abstract MultiCurrency BasePrice { get; }

    protected MultiCurrency Total => BasePrice + crestValue;

    public void UpdatePrices()
    {
        Debug.Log(this, $"Current price {Total}");
        ShowPrices(new() { Premium = Total.Premium }, new() { Ingame = Total.Ingame });
    }

    protected override void Created()
    {
        Events<SchoolEvents>().AutoApproveToggled += value =>
        {
            if (IsForPlayer) autoApprove = value;
        };
        Events<SchoolEvents>().CrestValueChanged += value =>
        {
            if (!IsForPlayer) return;
            crestValue = value;
            UpdatePrices();
        };
    }

    protected void Fill(SchoolCrest crest, byte startingMemberLevel, bool approvesAll)
    {
        (schoolCrest, crestValue, autoApprove) = (crest, new(), approvesAll);
        schoolCrestSetup.Setup(crest);
        schoolRequirementsSetup.Setup(startingMemberLevel);
        autoApproveToggle.Setup(approvesAll);
    }

    protected void LetGo()
    {
        if (schoolCrest is null) return;
        Events<GlobalUIEvents>().WithdrawQuestion?.Invoke(Send);
        (schoolCrest, crestValue) = (null, new());
        schoolCrestSetup.Setup(null);
    }

    protected abstract void ShowPrices(MultiCurrency premium, MultiCurrency ingame);

    /// <summary>Shows why the name cannot be used, if so.</summary>
    protected bool HasValidName()
    {
        var name = schoolNameInputField.Content;
        if (CredentialsCheck.IsValidName(name)) return true;
        Refusals.ShowMessage(CredentialsCheck.NameRefusal(name), schoolNameInputField);
        return false;
    }

    /// <summary>Gems and coins, each as a sum of its own, because a sum in a message shows only one currency.</summary>
    protected string PriceText()
    {
        MultiCurrency[] sums = [new() { Premium = Total.Premium }, new() { Ingame = Total.Ingame }];
        var text = string.Concat(sums.Where(sum => !sum.IsEmpty()).Select(sum => sum.ControlFormat()));
        return text == "" ? Total.ControlFormat() : text;
    }

    /// <summary>Sends the school to the server, after the player has agreed to the price.</summary>
    protected abstract void Send();

    /// <summary>Writes the form into the player's school and sends that. After a refusal the school has its old values back.</summary>
    protected async Task<bool> SendAsync(Func<UserSchool, Task<bool>> call)
    {
        if (schoolCrest is null) return false;
        var school = School;
        var old = (school.Name, school.Announcement, school.Crest, school.MinCandidateLevel, school.AutoApprove);
        (school.Name, school.Announcement) = (schoolNameInputField.Content, announcementInputField.Content);
        (school.Crest, school.MinCandidateLevel, school.AutoApprove) = (schoolCrest.ToArray(), schoolRequirementsSetup.StartingLevel, autoApprove);
        var isAccepted = await BusyServerCall.GetAsync(call(school));
        if (!isAccepted) (school.Name, school.Announcement, school.Crest, school.MinCandidateLevel, school.AutoApprove) = old;
        return isAccepted;
    }
}
