namespace Game;

/// <summary>The pictures of the arrows that point at the subject of a message.</summary>
public sealed class TutorialArrows : SettingsTemplate
{
    public enum Direction { None, Up, UpLeft, Left, DownLeft, Down, DownRight, Right, UpRight }

    public DirectionMap[] directionMaps { get; init; } = [];

    public Picture? Image(Direction direction) => Array.Find(directionMaps, map => map.direction == direction)?.image;

    public sealed record DirectionMap(Direction direction, Picture image);
}
