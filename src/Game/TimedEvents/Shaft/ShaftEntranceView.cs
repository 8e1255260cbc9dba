using System.Numerics;

namespace Game;

/// <summary>The wall that blocks the shaft entrance until the player breaks it with a pickaxe.</summary>
static class ShaftEntranceView
{
    public static SceneObject Build() =>
        Screen("ShaftEntrance")
        [
            Box("ShaftEntranceFader").Size(LandSize.X, LandSize.Y)[new Patch(Skin.Ink)],
            RoomSprite.Build(Art.Ui.Wall.WallPicture, new(1280, 1450, 2360)).As(out SceneObject integralWall),
            Crack(Art.Ui.Wall.CrackTl, -1, 1).As(out SceneObject crackTL),
            Crack(Art.Ui.Wall.CrackTr, 1, 1).As(out SceneObject crackTR),
            Crack(Art.Ui.Wall.CrackBl, -1, -1).As(out SceneObject crackBL),
            Crack(Art.Ui.Wall.CrackBr, 1, -1).As(out SceneObject crackBR),
            Land(Art.Ui.Wall.Mouth),
            Canvas(Layer.Screens)
        ];

    /// <summary>The crack overlay of one quadrant; x and y are -1 or 1. The four overlays meet at the world origin.</summary>
    static SceneObject Crack(Picture picture, int x, int y)
    {
        const float scale = 1.013f;
        var crack = Box(picture.Path)[new Sprite(picture)];
        crack.Transform.LocalScale = new(scale);
        crack.Transform.LocalPosition = new(new Vector2(x * picture.Width, y * picture.Height) / 2 / Sprite.PixelsPerUnit * scale, 0);
        return crack;
    }
}
