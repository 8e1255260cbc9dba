/*
 * Assembles the start screen: background, title and greeting, the panels with the menu and forms,
 * the portal, and the components that drive them. Build calls Greeting and Forms, which return
 * their scene objects and pass out the ones that components elsewhere in the tree need. The code
 * here only creates and connects; later changes come from events and from those components.
 */
namespace Game;

static class StartView
{
    /// <summary>Canvas layers: the portal is drawn behind the panels and in front of the next screen.</summary>
    const int Portal = Layer.Screens + 1, Panels = Portal + 1;

    /// <summary>
    /// Greeting must come before Forms, because arguments are evaluated in order and Forms needs
    /// the shaft sign that Greeting passes out. Forms in turn passes out the login form, which
    /// StartupLogin checks for visibility. The portal stands outside the village box, so hiding the
    /// village does not hide it as a child; AuthorizationObjectHider receives both separately. Of
    /// the two contexts, only the authorization one is marked initial.
    /// </summary>
    public static SceneObject Build() =>
        Box("Start")
        [
            Box("Village")
            [
                Land(Art.Ui.Start.Background).As(out Image backgroundRenderer),
                Canvas(Layer.Screens)[Image(Art.Ui.Start.Title, 1120).At(Top, 0, 60), Greeting(out var shaftSign)],
                Canvas(Panels)
                [
                    ConnectingView.Build().Off().As(out SceneObject connecting),
                    Forms(shaftSign, out var loginForm),
                    Label("", Skin.Caption).At(BottomRight, 24, 14)[new VersionText()]
                ].As(out SceneObject panels)
            ].As(out SceneObject village),
            Canvas(Portal)[Image(Art.Ui.Start.Portal, 224).At(Middle, 0, 262).As(out SceneObject portal)],
            new AuthorizationObjectHider { authorizationBackground = village, authorizationTornado = portal, panels = panels },
            new AuthorizationScreenGameContext { contextSet = new() { initial = true, requiresInterscreen = false } },
            new LogoutScreenGameContext { contextSet = new() { requiresInterscreen = false } },
            new AuthorizationCameraCenter { spriteRenderer = backgroundRenderer },
            new AuthorizationBackgroundSet
            {
                backgroundRenderer = backgroundRenderer,
                normalBackground = Art.Ui.Start.Background,
                shaftBackground = Art.Find("Visuals/Shaft/Sprites/1")
            },
            new VersionCanvasFader { background = connecting },
            new StartupLogin { loginForm = loginForm },
            new AuthorizationGreetingChecker()
        ];

    /// <summary>The start menu and the forms, shown one at a time.</summary>
    static SceneObject Forms(SceneObject shaftSign, out WindowElement loginForm) =>
        Pages()
        [
            StartMenuView.Build().As(out WindowElement startMenu),
            AuthorizationPanelView.Build().As(out loginForm),
            RegistrationPanelView.Build().As(out WindowElement registrationWindow),
            PrivacyPolicyFormView.Build().As(out WindowElement privacyPolicyAcceptionWindow),
            new AuthModeSwitcher
            {
                startMenu = startMenu,
                authorizationWindow = loginForm,
                registrationWindow = registrationWindow,
                privacyPolicyAcceptionWindow = privacyPolicyAcceptionWindow,
                shaftSign = shaftSign
            }
        ];

    /// <summary>
    /// The normal subtitle is visible and the shaft sign hidden until a greeting arrives. The sign
    /// is passed out because AuthModeSwitcher needs it as well as AuthorizationTitleSet.
    /// </summary>
    static SceneObject Greeting(out SceneObject shaftSign) =>
        Box("Greeting").Fill()
        [
            Box("Evening").Fill()
            [
                Cloud(Art.Ui.Map.Cloud1, 220).At(TopLeft, 190, 40),
                Cloud(Art.Ui.Map.Cloud3, 200).At(TopRight, 180, 90),
                Label(Terms.Screens.StartScreen_SubtitleText, Skin.LargeCaption).At(Top, 0, 400)
            ].As(out SceneObject normalTitle),
            ShaftSign().Off().As(out shaftSign),
            new AuthorizationTitleSet { normalTile = normalTitle, shaftTitle = shaftSign }
        ];

    /// <summary>
    /// Adds the animation as a child component, then makes the cloud translucent: at 0.45 it is a
    /// little less than half opaque.
    /// </summary>
    static SceneObject Cloud(Picture picture, float width)
    {
        var cloud = Image(picture, width)[new CloudAnimationController(14)];
        cloud.Opacity = 0.45f;
        return cloud;
    }

    /// <summary>The sign below the game's title while the shaft event is active.</summary>
    static SceneObject ShaftSign() =>
        Image(Art.Ui.Start.TitleShaft, 800).At(Top, 0, 322)
        [
            FittedLabel(Terms.Screens.StartScreen_ShaftTitle, Skin.Title, margin: 136).At(Middle, 0, 10)
        ];
}
