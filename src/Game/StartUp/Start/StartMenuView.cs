/*
 * Builds the start menu's row: login, guest start and registration, with Enter tied to the guest
 * button. All three buttons carry StartMenuActivator, the type StartupLogin locks during a guest
 * login; a button added here needs it too.
 */
namespace Game;

static class StartMenuView
{
    public static SceneObject Build() =>
        Row(gap: 24).At(Bottom, 0, 52)
        [
            new WindowElement { ComesFrom = MoveDirection.Down, LeavesTo = MoveDirection.Down },
            Button(Terms.Screens.StartScreen_SwitchToAuthorizationButton).Size(290, 84)
                [new SwitchToAuthorizationButton(), new StartMenuActivator()],
            Button(Terms.Screens.StartScreen_StartAsGuestButton, Skin.Green, Skin.Subtitle).Size(520, 116).As(out Button guest)
                [new StartAsGuestButton(), new StartMenuActivator()],
            Button(Terms.Screens.StartScreen_SwitchToRegistrationButton).Size(290, 84)
                [new SwitchToRegistrationButton(), new StartMenuActivator()],
            new UINavigationOnEnterPress(guest)
        ];
}
