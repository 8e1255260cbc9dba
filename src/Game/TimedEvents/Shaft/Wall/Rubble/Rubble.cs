using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>How pieces are thrown, and how long they live afterwards.</summary>
public interface IThrowsRubble
{
    /// <summary>Thrown pieces fall with a gravity scale between these.</summary>
    float minGravity { get; }
    float maxGravity { get; }

    /// <summary>A piece is pushed away from the middle by its mass centre times this factor.</summary>
    float randomForceMagnitude { get; }

    /// <summary>Thrown pieces spin at a speed between these, in degrees per second.</summary>
    float minTorque { get; }
    float maxTorque { get; }

    /// <summary>Added to a thrown piece's depth; negative brings it to the front.</summary>
    float zShiftOnCrash { get; }

    /// <summary>Seconds until thrown pieces are removed.</summary>
    float waitBeforeCleanup { get; }
}

/// <summary>One piece as it is thrown. Its mass centre is three times its middle.</summary>
public readonly record struct RubblePiece(Body Body, Vector2 MassCenter);

/// <summary>Throws the pieces of whatever was broken.</summary>
static class Rubble
{
    /// <summary>A random number from -1 to 1.</summary>
    public static float Jitter(this Random random) => 2 * random.NextSingle() - 1;

    extension(IThrowsRubble thrower)
    {
        /// <summary>The piece spins around its own middle, as if pushed at its upper edge.</summary>
        public void Throw(RubblePiece piece)
        {
            var (body, random) = (piece.Body, Random.Shared);
            var gravity = float.Lerp(thrower.minGravity, thrower.maxGravity, random.NextSingle());
            var force = (new Vector2(random.Jitter(), random.Jitter()) + piece.MassCenter) * thrower.randomForceMagnitude;
            body.Owner.Hidden = false;
            body.Transform.Depth += thrower.zShiftOnCrash;
            body.AddForce(force);
            body.GravityScale = gravity;
            body.Middle = piece.MassCenter / 3;
            body.Spin = -MathF.Sign(force.X) * float.Lerp(thrower.minTorque, thrower.maxTorque, random.NextSingle());
        }

        /// <summary>Throws all pieces, later removes them, and in the frame after that runs the action.</summary>
        public IEnumerator<Wait> ThrowAll(IEnumerable<RubblePiece> pieces, Action remove, Action? action)
        {
            Log.Info("Crashing wall");
            foreach (var piece in pieces) thrower.Throw(piece);
            Log.Info($"Waiting {thrower.waitBeforeCleanup} seconds before cleanup");
            yield return Wait.Seconds(thrower.waitBeforeCleanup);
            remove();
            yield return Wait.Frame;
            Log.Info("Cleaned up");
            action?.Invoke();
        }

        /// <summary>Throws copies of the pieces whose mass centre lies within the bounds, and later removes a component of each copy.</summary>
        public IEnumerator<Wait> ThrowCopies<TRemoved>(IEnumerable<RubblePiece> pieces, SKRect bounds) where TRemoved : Component
        {
            var copies = pieces.Where(piece => bounds.Contains(piece.MassCenter.X, piece.MassCenter.Y))
                .Select(static piece => piece with { Body = CopyOf(piece.Body.Owner) }).ToList();
            if (copies.Count == 0) yield break;
            foreach (var copy in copies) thrower.Throw(copy);
            yield return Wait.Seconds(thrower.waitBeforeCleanup);
            foreach (var copy in copies) copy.Body.Owner.Find<TRemoved>()?.Destroy();
        }
    }

    /// <summary>Copies a piece in its place.</summary>
    static Body CopyOf(SceneObject piece)
    {
        var (drawn, place) = (piece.Get<MeshGraphic>(), piece.Transform);
        var copy = Box(piece.Name)
        [
            new MeshGraphic(drawn.Mesh, drawn.Picture)
            {
                Color = drawn.Color, SortingOrder = drawn.SortingOrder, RimWidth = drawn.RimWidth, RimColor = drawn.RimColor
            },
            new Body { GravityScale = 0, Mass = piece.Get<Body>().Mass }.As(out var body)
        ];
        copy.SetParent(piece.Parent!, keepPlace: false);
        (copy.Transform.LocalPosition, copy.Transform.LocalScale, copy.Transform.Angle) = (place.LocalPosition, place.LocalScale, place.Angle);
        return body;
    }
}
