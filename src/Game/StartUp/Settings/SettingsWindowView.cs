namespace Game;

static class SettingsWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.SettingsWindow_Title, new(1140, 780))
        [
            CloseButton()[new SettingsWindowCloseButton()],
            Tabs(
                1020,
                Terms.Screens.SettingsWindow_GeneralTab,
                Terms.Screens.SettingsWindow_PersonalTab,
                Terms.Screens.SettingsWindow_SocialTab,
                Terms.Screens.SettingsWindow_PromocodeTab).At(Top, 0, 66).As(out Choice tabs),
            Pages(tabs).Fill(60, 138, 60, 60)
            [
                GeneralSettingsPanelView.Build().As(out GeneralSettingsPanel generalSettingsPanel),
                PersonalSettingsPanelView.Build().As(out PersonalSettingsPanel personalSettingsPanel),
                SocialSettingsPanelView.Build().As(out SocialSettingsPanel socialSettingsPanel),
                PromocodeSettingsPanelView.Build()
            ],
            new SettingsWindow
            {
                personalSettingsPanel = personalSettingsPanel,
                generalSettingsPanel = generalSettingsPanel,
                socialSettingsPanel = socialSettingsPanel,
                socialSettingsTabSelectButton = tabs.Options[2].Button.Owner,
                promocodeSettingsTabSelectButton = tabs.Options[3].Button.Owner
            }
        ];
}
