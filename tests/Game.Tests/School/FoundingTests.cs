namespace Tests;

/// <summary>A player founds a school, designs its crest, changes and deletes it.</summary>
public sealed class FoundingTests : IDisposable
{
    readonly Playtester player = new();

    public FoundingTests()
    {
        player.EnterAsGuest();
        player.ReachLevel(3);
        player.Do("give me 10000 100 0");
        player.Press<OpenSchoolScreenButton>();
        player.Press<CreateSchoolButton>();
    }

    static UserSchool School => EVGlobal.Instance.Get<HomeSchoolAccountProvider>().School.school;
    static MultiCurrency Balance => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance;

    [Fact]
    public void A_school_costs_what_its_form_shows_and_wears_the_crest_from_the_plinth()
    {
        Assert.Equal("{coin} 1 500", Price());
        Choose<StoreSchoolCrestShapeEntry, SchoolCrest.StoreShape>(2);
        Assert.Equal("{coin} 1 900", Price()); // 400 more, as its card says; the shade comes with it
        Choose<StoreSchoolCrestShapeEntry, SchoolCrest.StoreShape>(3);
        Assert.Equal("{coin} 1 900", Price()); // locked until the school has a level
        Turn(2);
        player.Press<CrestGradientToggle>();
        Assert.Equal("{coin} 1 900", Price());
        Turn(2);
        Choose<StoreSchoolCrestEmblemEntry, SchoolCrest.StoreEmblem>(2);
        Assert.Equal("{coin} 2 100", Price());
        Assert.False(player.The<NextCrestSetupCategoryButton>().Owner.IsShown);

        var before = Balance.Ingame;
        Found("The Loud Spoon");
        Assert.Equal(before - 2100, Balance.Ingame);
        Assert.Equal(("The Loud Spoon", "Soup!", 1, true), (School.Name, School.Announcement, School.MinCandidateLevel, School.AutoApprove));
        Assert.Equal(["2.1", "3.0", "1.2", "4.1", "5.2"], School.Crest.Select(part => $"{part.Type}.{part.Kind}"));
        Assert.True(player.Sees(Terms.Screens.SchoolScreen_EdificationsButton));
    }

    [Fact]
    public void A_refused_name_costs_nothing_and_leaves_no_trace()
    {
        player.Press<ConfirmSchoolCreationButton>();
        Assert.True(player.Sees(CredentialsCheck.NameRules));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        var before = Balance.Ingame;
        Found("quiet PLEASE");
        Assert.True(player.Sees(new Term("ServerError/P_SchoolNameExistsLK")));
        Assert.Equal((before, "", 0), (Balance.Ingame, School.Name, School.Crest.Length));
    }

    [Fact]
    public void The_form_forgets_the_crest_but_not_what_was_typed()
    {
        Choose<StoreSchoolCrestShapeEntry, SchoolCrest.StoreShape>(2);
        player.Press(NameField().Owner);
        player.Type("Odd Spoon");
        player.Press<CloseRatingScreenButton>();
        player.Press<OpenSchoolScreenButton>();
        player.Press<CreateSchoolButton>();
        Assert.Equal(("{coin} 1 500", "Odd Spoon"), (Price(), NameField().Content));
    }

    [Fact]
    public void Settings_cost_only_what_is_new_and_nothing_is_taken_unasked()
    {
        Choose<StoreSchoolCrestShapeEntry, SchoolCrest.StoreShape>(2);
        Found("The Loud Spoon");
        var (coins, gems) = (Balance.Ingame, Balance.Premium);

        player.Press<SchoolSettingsButton>();
        Assert.False(Settings.pricePanel.IsShown); // the present crest is paid for
        player.Press(NameField().Owner);
        player.Press(EditKey.End);
        player.Type("s");
        player.Wait(0.1);
        Assert.Equal("{gem} 15", Text(Settings.updatePricePremiumMultiCurrencyControl));
        player.Press(EditKey.Backspace);
        Assert.False(Settings.pricePanel.IsShown);

        player.Press(Terms.Screens.SchoolSettingsWindow_CrestTab);
        for (var opening = 0; opening < 2; opening++)
        {
            Choose<StoreSchoolCrestShapeEntry, SchoolCrest.StoreShape>(3);
            Assert.Equal("{coin} 600", Text(Settings.updatePriceIngameMultiCurrencyControl));
            player.Press<ConfirmSchoolUpdateButton>();
            player.Press(opening == 0 ? Terms.UI.GeneralDialogs_No : Terms.UI.GeneralDialogs_Yes);
            if (opening > 0) continue;
            player.Press<CloseSchoolSettingsWindowButton>();
            player.Press<SchoolSettingsButton>();
            Assert.False(Settings.pricePanel.IsShown);
            player.Press(Terms.Screens.SchoolSettingsWindow_CrestTab);
        }
        Assert.Equal((coins - 600, gems), (Balance.Ingame, Balance.Premium));
        Assert.Equal(3, SchoolCrest.FromArray(School.Crest).ShapePart.Kind);
        Assert.False(player.Sees(Terms.Screens.SchoolSettingsWindow_Title));

        player.Press<SchoolSettingsButton>();
        player.Press(Terms.Screens.SchoolSettingsWindow_RequirementsTab);
        player.Press<NextStartingLevelButton>();
        player.Press<AutoApproveToggle>();
        player.Press<ConfirmSchoolUpdateButton>(); // free, and so not asked
        Assert.Equal((2, false), (School.MinCandidateLevel, School.AutoApprove));
    }

    [Fact]
    public void After_a_refusal_the_school_is_as_it_was_and_its_settings_stay_open()
    {
        Found("The Loud Spoon");
        player.Press<SchoolSettingsButton>();
        NameField().Set("Quiet Please");
        player.Press<ConfirmSchoolUpdateButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal("The Loud Spoon", School.Name);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.True(player.Sees(Terms.Screens.SchoolSettingsWindow_Title));
    }

    [Fact]
    public void A_school_is_deleted_after_a_question_and_a_new_one_can_be_founded()
    {
        Found("The Loud Spoon");
        player.Press<SchoolSettingsButton>();
        player.Press<ConfirmSchoolDeleteButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal("", School.Name);
        player.Press<CreateSchoolButton>();
        Assert.Equal("{coin} 1 500", Price());
    }

    [Fact]
    public void Activities_that_are_closed_say_so()
    {
        Found("The Loud Spoon");
        var actions = player.The<SchoolActionsSubpanel>();
        foreach (var button in (SceneObject[])[actions.artifactHuntButton, actions.artifactCollectionButton, actions.libraryButton])
        {
            button.Active = true; // as with the development settings
            player.Press(button.All<Button>().First().Owner);
            Assert.True(player.Sees(Terms.Screens.SchoolScreen_OpensLaterText));
            player.Press(Terms.UI.GeneralDialogs_Ok);
        }
    }

    public void Dispose() => player.Dispose();

    SchoolSettingsWindow Settings => player.The<SchoolSettingsWindow>();

    void Found(string name)
    {
        player.Press(NameField().Owner);
        player.Fill(name, "Soup!");
        player.Press<ConfirmSchoolCreationButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        if (player.Sees(Terms.UI.GeneralDialogs_Ok) && School.Name != "") player.Press(Terms.UI.GeneralDialogs_Ok);
    }

    void Choose<TEntry, TOffer>(int kind) where TEntry : StoreSchoolCrestEntry<TOffer, TEntry> where TOffer : SchoolCrest.StoreOffer =>
        player.Press(player.All<TEntry>().First(entry => entry.Owner.IsShown && entry.trackableItem.Kind == kind).Owner);

    void Turn(int pages)
    {
        for (var i = 0; i < pages; i++) player.Press<NextCrestSetupCategoryButton>();
    }

    InputField NameField() => player.All<SchoolForm>().First(form => form.schoolNameInputField.Owner.IsShown).schoolNameInputField;

    string Price() => Text(player.The<NewSchoolPanel>().createPriceIngameMultiCurrencyControl);

    /// <summary>The sum that is to be seen, with ordinary spaces.</summary>
    static string Text(UIMultiCurrencyControl control) =>
        control.Owner.IsShown ? string.Join(' ', $"{control.Owner.All<Text>()[0].Content}".Split((char[]?)null)) : "";
}
