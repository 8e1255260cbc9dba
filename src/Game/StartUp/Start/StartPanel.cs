namespace Game;

/// <summary>The titled panel that holds each form of the start screen.</summary>
static class StartPanel
{
    public static SceneObject Build(Term title, float width) =>
        Panel(width, 520).At(Bottom, 0, 48)
        [
            new WindowElement { ComesFrom = MoveDirection.Down, LeavesTo = MoveDirection.Down },
            Ribbon(title, width)
        ];
}
