using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Runs all tweens, in game time. Several may share a target, and each starts from the current value. A tween continues while its target is
/// hidden or inactive, and stops without its callback when the target is destroyed.
/// </summary>
public sealed class Tweens : Component, IMotionStep
{
    readonly List<Tween> running = [];

    /// <param name="apply">Receives the eased progress, from 0 to 1.</param>
    /// <param name="done">Called once at the end; immediately if the duration is 0.</param>
    public Tween Run(object target, float seconds, Action<float> apply, Action? done = null)
    {
        var tween = new Tween(target, Scene.Clock.Time, seconds, apply, done);
        if (seconds > 0) running.Add(tween);
        else tween.Advance(Scene.Clock.Time);
        return tween;
    }

    public Tween Run(object target, Func<float> get, Action<float> set, float end, float seconds, Action? done = null)
    {
        var start = get();
        return Run(target, seconds, share => set(float.Lerp(start, end, share)), done);
    }

    public void Stop(object target)
    {
        foreach (var tween in running)
            if (tween.Target == target) tween.Stop();
    }

    void IMotionStep.MotionStep()
    {
        if (running.Count == 0) return;
        Scene.Clock.Stir();
        for (var i = 0; i < running.Count; i++) running[i].Advance(Scene.Clock.Time);
        running.RemoveAll(static tween => !tween.IsRunning);
    }
}

public static class Tweening
{
    extension(Scene scene)
    {
        public Tweens Tweens => scene.Root.GetOrAdd<Tweens>();
    }

    extension(SceneObject item)
    {
        /// <summary>Tweens the local position.</summary>
        public Tween MoveTo(Vector3 end, float seconds, Action? done = null)
        {
            var start = item.Transform.LocalPosition;
            return item.Tweens.Run(item, seconds, share => item.Transform.LocalPosition = Vector3.Lerp(start, end, share), done);
        }

        public Tween ScaleTo(Vector3 end, float seconds, Action? done = null)
        {
            var start = item.Transform.LocalScale;
            return item.Tweens.Run(item, seconds, share => item.Transform.LocalScale = Vector3.Lerp(start, end, share), done);
        }

        public Tween ResizeTo(Vector2 end, float seconds, Action? done = null)
        {
            var start = item.Transform.SizeDelta;
            return item.Tweens.Run(item, seconds, share => item.Transform.SizeDelta = Vector2.Lerp(start, end, share), done);
        }

        /// <summary>Tweens the opacity of the object, including its children.</summary>
        public Tween FadeTo(float opacity, float seconds, Action? done = null) =>
            item.Tweens.Run(item, () => item.Opacity, value => item.Opacity = value, opacity, seconds, done);

        /// <summary>
        /// Squashes and stretches the object around its bottom edge, on top of any other movement: feedback for a click or a landing.
        /// </summary>
        /// <param name="strength">The amplitude, as a fraction of the object's height.</param>
        public Tween Wobble(float strength = 0.1f, float seconds = 0.6f)
        {
            var (transform, area) = (item.Transform, item.Find<Graphic>()?.Area ?? item.Transform.Area);
            var foot = new Vector2(area.MidX, -area.Bottom);
            return item.Tweens.Run(transform, seconds, share =>
            {
                var lower = strength * (1 - share) * MathF.Sin(share * 3 * MathF.PI);
                transform.Pose = Matrix3x2.CreateScale(1 + lower, 1 - lower, foot);
            }, () => transform.Pose = null);
        }

        /// <summary>Ends a wobble at once and restores the object's shape.</summary>
        public void StopWobble()
        {
            item.Tweens.Stop(item.Transform);
            item.Transform.Pose = null;
        }

        public void StopTweens() => item.Tweens.Stop(item);

        Tweens Tweens => item.Scene?.Tweens ?? throw new InvalidOperationException($"'{item}' is in no scene yet");
    }

    extension<T>(T drawn) where T : Component, IColored
    {
        /// <summary>The alpha of the component's colour, from 0 to 1. Does not affect child objects.</summary>
        public float Alpha
        {
            get => drawn.Color.Alpha / 255f;
            set => drawn.Color = drawn.Color.WithAlpha((byte)MathF.Round(Math.Clamp(value, 0, 1) * 255));
        }

        public Tween FadeTo(float alpha, float seconds, Action? done = null) =>
            drawn.Owner.Tweens.Run(drawn, () => drawn.Alpha, value => drawn.Alpha = value, alpha, seconds, done);
    }
}
