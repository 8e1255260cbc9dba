namespace Game;

public static partial class Kit
{
    /// <summary>A picture in a round frame.</summary>
    public static SceneObject Portrait(Picture portrait, float width = 120) =>
        Image(Art.Ui.Kit.Plaque, width)[Image(portrait, width * 0.68f).At(Middle)];

    /// <summary>A picture with a shadow below it.</summary>
    public static SceneObject Standing(Picture? picture, float width) =>
        Box("Standing").Size(width, width)
        [
            Image(Art.Ui.Kit.Shadow, width).At(Bottom, width * 0.02f, -width * 0.09f),
            Box("Picture").Fill()[new Image(picture)]
        ];

    /// <summary>A picture with a shadow and light rays, for rewards and rare items.</summary>
    public static SceneObject Shining(Picture? picture, float width) =>
        Box("Shining").Size(width, width)[Image(Art.Ui.Common.Rays, width * 1.6f).At(Middle), Standing(picture, width).At(Middle)];

    /// <summary>Rays that turn all the time.</summary>
    public static SceneObject TurningRays(float width) => Image(Art.Ui.Common.Rays, width)[new RayAnimator()];

    /// <summary>Two layers of rays whose rotation is started and stopped by <see cref="RayAnimatorEvents"/>.</summary>
    public static SceneObject CongratulationRays(float width) =>
        Box("Rays").Size(width, width)
        [
            Image(Art.Ui.Common.Rays, width).At(Middle).As(out SceneObject lower),
            Image(Art.Ui.Common.Rays, width * 0.8f).At(Middle).As(out SceneObject upper),
            new CongratulationRayAnimator { rays1 = lower, rays2 = upper, rotationPeriod1 = 1, rotationPeriod2 = 1.4f }
        ];

    /// <summary>A user's avatar: one of the weed pictures, picked by user id.</summary>
    public static Picture Face(long userId) => Art.Find($"Visuals/Weeds/Sprites/{userId % 26 + 1}");
}
