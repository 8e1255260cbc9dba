namespace Game;

/// <summary>Shows either a form's regular button or the button back to the start menu.</summary>
public sealed class NavigateToStartMenuSwitcher : GameComponent
{
    public required Button regularButton { get; init; }
    public required Button backToStartMenuButton { get; init; }

    protected override void Created() => Events<AuthorizationEvents>().NavigateToStartMenu += on =>
    {
        regularButton.Owner.Active = !on;
        backToStartMenuButton.Owner.Active = on;
    };
}
