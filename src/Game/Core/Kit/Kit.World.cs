using System.Numerics;

namespace Game;

public static partial class Kit
{
    /// <summary>In the world; the pictures of all places are 2560 x 1440.</summary>
    public static readonly Vector2 LandSize = new Vector2(2560, 1440) / Sprite.PixelsPerUnit;

    /// <summary>
    /// The picture of a place, behind everything on a screen. It goes on at both sides of wide windows. What it holds
    /// stands on its own points: <c>.On(728, 900)</c>.
    /// </summary>
    /// <param name="zoom">Above 1 there is more ground and less sky.</param>
    public static SceneObject Land(Picture picture, float zoom = 1)
    {
        var land = Box(picture.Path).Size(picture.Width, picture.Height)[new Image(picture) { ExtendsEdges = true }]
            .Scaled(LandSize.X * zoom / picture.Width);
        land.Transform.LocalPosition = new(0, LandSize.Y * (zoom - 1) / 2, 0);
        return land;
    }

    /// <summary>Its middle on a point of what holds it, counted from the upper left corner.</summary>
    public static SceneObject On(this SceneObject thing, float x, float y)
    {
        thing.Transform.AnchorMin = thing.Transform.AnchorMax = new(0, 1);
        thing.Transform.AnchoredPosition = new(x, -y);
        return thing;
    }

    /// <summary>The foot of a picture on such a point; it grows from there.</summary>
    public static SceneObject FootOn(this SceneObject thing, float x, float y)
    {
        var picture = thing.Get<Image>().Picture!;
        thing.Transform.Pivot = new Vector2(0.5f, 1 - picture.Foot / picture.Height);
        return thing.On(x, y);
    }

    /// <summary>Words and pictures of the interface out in the world, as large as on a sheet that is one place wide.</summary>
    public static SceneObject InWorld(this SceneObject thing) => thing.Scaled(1 / Sprite.PixelsPerUnit);

    /// <summary>Larger or smaller with all that stands on it.</summary>
    public static SceneObject Scaled(this SceneObject thing, float scale)
    {
        thing.Transform.LocalScale = new(scale, scale, 1);
        return thing;
    }
}
