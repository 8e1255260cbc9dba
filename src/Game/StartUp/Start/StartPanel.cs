namespace Game;

/// <summary>A sheet with a title in front of the village, before anybody has logged in.</summary>
static class StartPanel
{
    public static SceneObject Build(Term title, float width) =>
        Panel(width, 520).At(Bottom, 0, 48)
        [
            new WindowElement { ComesFrom = MoveDirection.Down, LeavesTo = MoveDirection.Down },
            Ribbon(title, width)
        ];
}
