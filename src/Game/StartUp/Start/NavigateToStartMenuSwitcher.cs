namespace Game;

/// <summary>Of two buttons in the same place only one is there.</summary>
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
