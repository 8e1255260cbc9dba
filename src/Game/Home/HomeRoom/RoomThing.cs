using System.Numerics;

namespace Game;

/// <summary>A picture that stands in a room.</summary>
static class RoomThing
{
    public static SceneObject Build(Picture picture, RoomPlace place)
    {
        var thing = Box(picture.Path)[picture.IsFigure ? new Figure(picture) : new Sprite(picture)];
        var scale = place.Width / picture.Width;
        var middle = new Vector2(place.X - 1280, 720 - place.Y + (picture.Foot - picture.Height / 2) * scale);
        thing.Transform.LocalPosition = new(middle / Sprite.PixelsPerUnit, 0);
        return thing.Scaled(scale);
    }
}

/// <summary>The middle of a thing's foot and its width, in the units of a room's picture, counted from its upper left corner.</summary>
public readonly record struct RoomPlace(float X, float Y, float Width);
