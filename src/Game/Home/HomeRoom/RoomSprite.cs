using System.Numerics;

namespace Game;

/// <summary>Builds a sprite or animated figure at a position in a room.</summary>
static class RoomSprite
{
    /// <param name="moves">Makes a figure of a picture that is not cut into parts, so that it can play motions.</param>
    public static SceneObject Build(Picture picture, RoomPlace place, bool moves = false)
    {
        var sprite = Box(picture.Path)[moves || picture.IsFigure ? new Figure(picture) : new Sprite(picture)];
        var scale = place.Width / picture.Width;
        var middle = new Vector2(place.X - 1280, 720 - place.Y + (picture.Foot - picture.Height / 2) * scale);
        sprite.Transform.LocalPosition = new(middle / Sprite.PixelsPerUnit, 0);
        return sprite.Scaled(scale);
    }
}

/// <summary>The bottom centre and the width of an object, in units of the room's picture, measured from its top left corner.</summary>
public readonly record struct RoomPlace(float X, float Y, float Width);
