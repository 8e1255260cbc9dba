using System.Numerics;

namespace Game;

/// <summary>A picture that leaves its origin, rests for a moment where it can be seen, and flies on to its goal.</summary>
public sealed class FlyingReward : PoolObjectTemplate, IFrameStep
{
    const float OutSeconds = 0.25f, HomeSeconds = 0.5f;

    /// <summary>How far to the side the way home bends, as a share of its length.</summary>
    const float Bend = 0.2f;

    Vector2 origin;
    Route route;
    double start;

    public required Image picture { get; init; }
    public required Text amount { get; init; }

    /// <summary>The light behind a thing; coins have none.</summary>
    public required SceneObject rays { get; init; }
    public required ParticleSystem sparks { get; init; }

    public bool IsThing => route.IsThing;

    public void Fly(Picture shown, Vector2 from, Route way)
    {
        (picture.Picture, rays.Active) = (shown, way.IsThing);
        (amount.Content, amount.Owner.Parent!.Active) = (way.Amount ?? "", way.Amount is not null);
        (origin, route, start) = (from, way, Scene.Clock.Time);
        Owner.Size(way.Size, way.Size);
        Place(from, 0.3f);
        if (way.IsThing) sparks.Play();
    }

    /// <summary>A goal that has gone out of sight, such as one on a screen that was left, ends the flight.</summary>
    void IFrameStep.FrameStep()
    {
        var seconds = (float)(Scene.Clock.Time - start);
        var home = (seconds - OutSeconds - route.Rest) / HomeSeconds;
        if (route.Goal is { IsShown: false } || home >= 1) Arrive();
        else if (home > 0) FlyHome(home * home);
        else
        {
            var share = 1 - MathF.Pow(1 - Math.Min(1, seconds / OutSeconds), 2);
            Place(Vector2.Lerp(origin, route.Stop, share), float.Lerp(0.3f, 1, share));
        }
    }

    public void End()
    {
        route = default;
        Service<UniversalObjectPool>().PutObject(this);
    }

    void Arrive()
    {
        var arrived = route.Goal is { IsShown: true } ? route.Arrived : null;
        End();
        arrived?.Invoke();
    }

    void FlyHome(float share)
    {
        if (route.Goal is not { } goal)
        {
            Place(route.Stop, 1 - share);
            return;
        }
        var way = goal.Middle - route.Stop;
        var aside = new Vector2(way.Y, -way.X) * (Bend * MathF.Sin(share * MathF.PI));
        Place(route.Stop + way * share + aside, float.Lerp(1, Math.Min(1, 60 / route.Size), share));
    }

    void Place(Vector2 place, float scale) => (Transform.LocalPosition, Transform.LocalScale) = (new(place, 0), new(scale, scale, 1));

    public readonly record struct Route
    {
        public Vector2 Stop { get; init; }
        public float Size { get; init; }

        /// <summary>Seconds at the stop.</summary>
        public float Rest { get; init; }
        public string? Amount { get; init; }
        public bool IsThing { get; init; }

        /// <summary>Without a goal the picture vanishes where it rested.</summary>
        public SceneObject? Goal { get; init; }
        public Action? Arrived { get; init; }
    }
}
