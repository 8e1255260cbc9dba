using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>Holds the broken-up wall, and shakes with it and with whatever else stands on this object.</summary>
public sealed class WallSetup : GameComponent
{
    WallCrusher? wall;
    Vector3 initialPosition;
    Routine? shakeWallRoutine;

    /// <summary>New walls are placed below this object.</summary>
    public required SceneObject crackedWallAnchor { get; init; }

    static CrashwallSettings Settings => Service<UniversalSOProvider>().Get<CrashwallSettings>();

    /// <summary>Removes the wall, and with <paramref name="on"/> puts up a new one.</summary>
    public void Setup(bool on)
    {
        if (wall.IsAlive()) wall.Owner.Destroy();
        wall = null;
        if (!on) return;
        EndShake();
        var index = Random.Shared.Next(Settings.wallTemplates.Length);
        Debug.Log(this, $"Wall template {index}");
        var copy = WallTemplates.Load(Settings.wallTemplates[index]);
        copy.SetParent(crackedWallAnchor, keepPlace: false);
        wall = copy.Get<WallCrusher>();
        wall.Restore();
        initialPosition = new(Transform.WorldPosition, 0);
    }

    /// <summary>Starts to shake, anew if the wall is still shaking.</summary>
    public void Shake()
    {
        shakeWallRoutine?.Stop();
        shakeWallRoutine = StartRoutine(ShakeWall());
    }

    /// <summary>Knocks out the pieces in an area whose lower left corner is this point.</summary>
    public void HitAt(Vector2 point) =>
        wall?.CrashObjectsWithin(SKRect.Create(point.X, point.Y, Settings.tapBoundsSize.X, Settings.tapBoundsSize.Y));

    /// <summary>Breaks the wall apart. The action runs when its pieces are gone.</summary>
    public void CrashWall(Action? action = null) => wall?.Crash(() =>
    {
        Setup(false);
        action?.Invoke();
    });

    IEnumerator<Wait> ShakeWall()
    {
        var (amplitude, period, total) = (Settings.initialAmplitude, Settings.shakingPeriod, Settings.shakingPeriod * Settings.shakeCount);
        for (var time = 0f; time < total; time += Scene.Clock.Delta)
        {
            MoveTo(initialPosition + amplitude * MathF.Cos(MathF.Tau * time / period) * (total - time) / total);
            yield return Wait.Frame;
        }
        MoveTo(initialPosition);
        shakeWallRoutine = null;
    }

    /// <summary>Ends a shake at once and moves the wall back, because a new wall shakes around the place that it finds here.</summary>
    void EndShake()
    {
        if (shakeWallRoutine is null) return;
        shakeWallRoutine.Stop();
        shakeWallRoutine = null;
        MoveTo(initialPosition);
    }

    void MoveTo(Vector3 position) => Transform.WorldPosition = position.AsVector2();
}
