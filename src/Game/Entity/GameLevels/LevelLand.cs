namespace Game;

/// <summary>The land behind the screens of a game level. A <see cref="GameLevelBackground"/> chooses its picture.</summary>
static class LevelLand
{
    /// <param name="zoom">Above 1 enlarges the land and moves it up, to show more ground and less sky.</param>
    public static SceneObject Build(float zoom, out GameBackgroundEntityPresentation background)
    {
        var land = Box("Land").Scaled(zoom)[new GameBackgroundEntityPresentation().As(out background)];
        land.Transform.LocalPosition = new(0, LandSize.Y * (zoom - 1) / 2, 0);
        return land;
    }
}
