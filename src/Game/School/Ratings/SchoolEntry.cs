namespace Game;

/// <summary>The schools whose names contain the searched words, strongest first. One is always selected.</summary>
public sealed class SchoolScrollView : GeneralEntityScrollView<UserSchool[], UserSchool, SchoolEntry>
{
    string searchString = "";

    public void Setup(string search, UserSchool[] schools)
    {
        searchString = search;
        Refresh(schools);
    }

    /// <summary>Keeps the words that were searched last. The player may be typing others.</summary>
    public void Refresh(UserSchool[] schools)
    {
        Setup(schools);
        if (EntityList.Count == 0) Events<SchoolEvents>().SchoolSelected?.Invoke(null);
    }

    public override IEnumerable<UserSchool>? GetEntityList(UserSchool[]? schools) =>
        schools?.Where(school => school.Name.Contains(searchString, StringComparison.CurrentCultureIgnoreCase))
            .OrderByDescending(school => school.TotalPower);

    protected override object? IdOf(UserSchool school) => school.MasterUserId;
}

public sealed class SchoolEntry : GeneralEntityButton<UserSchool, SchoolEntry>
{
    public required EntityPresentationSchoolCrestUI entityPresentationSchoolCrestUI { get; init; }
    public required Text schoolName { get; init; }
    public required Text schoolGlory { get; init; }
    public required Text schoolPower { get; init; }

    /// <summary>Tinted for the player's own school.</summary>
    public required Frame mySchoolBackground { get; init; }

    public override void Setup(UserSchool school)
    {
        base.Setup(school);
        entityPresentationSchoolCrestUI.Create(SchoolCrest.FromArray(school.Crest));
        schoolName.Content = Term.Plain(school.Name);
        schoolGlory.Content = school.Glory.Grouped();
        schoolPower.Content = school.TotalPower.Grouped();
        mySchoolBackground.Color = RatingColorSettings.Of(isOwn: school.MasterUserId == Account?.SchoolId);
    }

    /// <summary>Also when a fill selects the entry, because the school on the plinth is the selected one.</summary>
    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        Events<SchoolEvents>().SchoolSelected?.Invoke(trackableItem);
    }
}
