using System.Globalization;

namespace Game;

/// <summary>The walls before the mine shaft. "Walls/2" is the one that breaks as the random numbers of seed 2 say.</summary>
static class WallTemplates
{
    /// <summary>
    /// The factor by which the wall's holder enlarges it. Mass centres are three times as far out as the pieces, so that at this scale they are
    /// the world positions of the pieces, and a tap knocks out those that lie under it.
    /// </summary>
    public const float Scale = 3;

    public static SceneObject Load(string path)
    {
        var seed = int.Parse(path.AsSpan(path.LastIndexOf('/') + 1), CultureInfo.InvariantCulture);
        var wall = Box(path)
        [
            new WallCrusher
            {
                wallObjectTemplate = Piece,
                wallSize = new(ShaftEntranceView.WallSize / Scale, 0),
                xSubdivisions = 24,
                ySubDivisions = 15,
                minNeighbours = 8,
                maxNeighbours = 8,
                minBlock = 10,
                maxBlock = 40,
                minGravity = 2.5f,
                maxGravity = 5,
                randomForceMagnitude = 1.2f,
                minTorque = 40,
                maxTorque = 240,
                waitBeforeCleanup = 1.7f,
                random = new(seed),
                logsProgress = false
            }.As(out var crusher)
        ];
        crusher.Fracture();
        crusher.Remove(static piece => !ShaftEntranceView.Opening.Contains(piece.massCenter.X, piece.massCenter.Y));
        return wall;
    }

    /// <summary>Hidden until it is thrown, because the picture of the whole wall stands in front of it.</summary>
    static SceneObject Piece()
    {
        var drawn = new MeshGraphic(null, Art.Ui.Wall.WallPicture) { RimWidth = 0.08f / Scale, RimColor = Skin.Ink };
        var piece = Box("Piece")[drawn, new Body { GravityScale = 0, Mass = Physics.StepTime }];
        piece.Hidden = true;
        return piece;
    }
}
