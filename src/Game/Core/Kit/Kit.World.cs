using System.Numerics;

namespace Game;

public static partial class Kit
{
    /// <summary>The size of a background picture (2560 x 1440 pixels) in world units.</summary>
    public static readonly Vector2 LandSize = new Vector2(2560, 1440) / Sprite.PixelsPerUnit;

    /// <summary>
    /// A screen's background picture, extended at both sides in wide windows. Position children in the picture's pixels: <c>.On(728, 900)</c>.
    /// </summary>
    /// <param name="zoom">Scale about the bottom edge; above 1 shows more ground and less sky.</param>
    public static SceneObject Land(Picture picture, float zoom = 1, Surroundings surroundings = Surroundings.Mirrored)
    {
        var land = Box(picture.Path).Size(picture.Width, picture.Height)[new Image(picture) { Surroundings = surroundings }]
            .Scaled(LandSize.X * zoom / picture.Width);
        land.Transform.LocalPosition = new(0, LandSize.Y * (zoom - 1) / 2, 0);
        return land;
    }

    /// <summary>Centres the object on a point of its parent, measured from the parent's top left corner.</summary>
    public static SceneObject On(this SceneObject item, float x, float y)
    {
        item.Transform.AnchorMin = item.Transform.AnchorMax = new(0, 1);
        item.Transform.AnchoredPosition = new(x, -y);
        return item;
    }

    /// <summary>
    /// Puts the picture's foot on a point of its parent, measured from the top left corner. The foot becomes the pivot for scaling.
    /// </summary>
    public static SceneObject FootOn(this SceneObject item, float x, float y)
    {
        var picture = item.Get<Image>().Picture!;
        item.Transform.Pivot = new Vector2(0.5f, 1 - picture.Foot / picture.Height);
        return item.On(x, y);
    }

    /// <summary>Scales a UI object for use in the world, so that one of its units equals one pixel of the background picture.</summary>
    public static SceneObject InWorld(this SceneObject item) => item.Scaled(1 / Sprite.PixelsPerUnit);

    /// <summary>Scales the object together with its children.</summary>
    public static SceneObject Scaled(this SceneObject item, float scale)
    {
        item.Transform.LocalScale = new(scale, scale, 1);
        return item;
    }
}
