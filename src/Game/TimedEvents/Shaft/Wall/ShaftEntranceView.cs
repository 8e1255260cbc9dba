using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>The wall that blocks the shaft entrance until the player breaks it with a pickaxe.</summary>
static class ShaftEntranceView
{
    /// <summary>The size of the wall's picture in the world.</summary>
    public static readonly Vector2 WallSize = new(23.6f, 14.75f);

    /// <summary>The part of the wall that beams, ground and rocks leave to be seen, in the world.</summary>
    public static readonly SKRect Opening = new(-11, -3.2f, 11, 6);

    public static SceneObject Build()
    {
        var entrance = Box("ShaftEntrance")
        [
            Land(Art.Ui.Wall.Dark).As(out Image dark),
            Box("Wall")
            [
                Box("Whole")
                [
                    new Sprite(Art.Ui.Wall.WallPicture),
                    Box("Tapper")[new WorldWallTapperEntityPresentation().As(out var tapper)].As(out SceneObject touched)
                ].Scaled(WallSize.X * Sprite.PixelsPerUnit / Art.Ui.Wall.WallPicture.Width).As(out SceneObject integralWall),
                Crack(Art.Ui.Wall.CrackTl, -1, 1).As(out SceneObject crackTL),
                Crack(Art.Ui.Wall.CrackTr, 1, 1).As(out SceneObject crackTR),
                Crack(Art.Ui.Wall.CrackBl, -1, -1).As(out SceneObject crackBL),
                Crack(Art.Ui.Wall.CrackBr, 1, -1).As(out SceneObject crackBR),
                Box("Pieces").Scaled(WallTemplates.Scale).As(out SceneObject anchor),
                new WallSetup { crackedWallAnchor = anchor }.As(out var wall)
            ],
            Land(Art.Ui.Wall.Mouth).As(out Image mouth),
            Canvas(Layer.Screens), // tells the gallery that this is a screen
            new ShaftEntranceFader { spriteRenderer = dark, mouth = mouth }.As(out var fader),
            new ShaftEventWallTapGameController
            {
                wallRestorer = wall,
                integralWall = integralWall,
                crackTL = crackTL,
                crackTR = crackTR,
                crackBL = crackBL,
                crackBR = crackBR,
                worldWallTapperEntityPresentation = tapper,
                shaftEntranceFader = fader
            },
            new Samples(_ =>
            {
                EVGlobal.Events<GameContextEvents>().GameContextActivated?.Invoke(nameof(ShaftEventGameContext), 0);
                EVGlobal.Instance.Get<ILocalHub>().OnShaftEventInvitationOnce(1, [], true);
                foreach (var crack in new[] { crackTL, crackTR, crackBL, crackBR }) crack.Active = true;
            })
        ];
        entrance.Transform.Depth = -1; // in front of the shaft
        touched.Opacity = 0; // it is only there to be tapped
        return entrance;
    }

    /// <summary>The effect's object is placed at the corner of the area that was hit, and the dust rises from its middle.</summary>
    public static SceneObject Hit()
    {
        var dust = Dust(260).InWorld().As(out ParticleSystem effect);
        dust.Transform.LocalPosition = new(2, 2, 0);
        return Box("HitWallEffect")[dust, new HitWallEffect { effect = effect }];
    }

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
