/*
 * Computes each visible particle afresh in every frame from a seed, its number and the effect's
 * time. Play sets begin, end and seed; Draw then works out which emissions can still be alive, and
 * Add turns each into a textured quad in a batch that is drawn once at the end. Time and end are
 * in effect seconds, which run at the set speed, while begin is a reading of the scene clock.
 * Play, Stop and Speed walk the object tree through ForAll, starting at the owner.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Emits particles from random points of the object's rectangle. Particles have no state: each is computed from its index and the time, so
/// a hidden effect costs nothing. Play, Stop and Speed also apply to the systems on descendant objects.
/// </summary>
public sealed class ParticleSystem(ParticleTemplate template) : Graphic
{
    static readonly TriangleBatch Batch = new();

    readonly ParticleTemplate template = template;
    double begin;
    /// <summary>
    /// Negative infinity means not yet played: Draw then emits nothing and IsPlaying is false.
    /// </summary>
    double end = double.NegativeInfinity;
    uint seed;
    float speed = 1;

    /// <summary>Playback speed; 1 is normal.</summary>
    public float Speed
    {
        get => speed;
        set => ForAll(Owner, system =>
        {
            // Moves the start so that Time doesn't jump when the speed changes. At clock 100 with
            // begin 90 and speed 1, Time is 10; for speed 2 begin becomes 95, and (100 - 95) * 2
            // is again 10.
            if (system.IsCreated) system.begin = Scene.Clock.Time - system.Time / value;
            system.speed = value;
        });
    }

    /// <summary>Starts playing on creation. A looping effect starts with its particles already spread out.</summary>
    public bool PlaysFromStart { get; init; }

    /// <summary>True until the last particle has expired.</summary>
    public bool IsPlaying => IsAnyPlaying(Owner);

    internal override SKRect Reach
    {
        get
        {
            var life = template.Life.Most;
            // The farthest a particle can get: full speed and gravity in the same direction for
            // the longest life, plus its size.
            var way = template.Speed.Most * life + template.Gravity.Length() * life * life / 2 + template.Size.Most;
            return SKRect.Inflate(Area, way, way);
        }
    }

    /// <summary>Restarts the effect.</summary>
    public void Play() => ForAll(Owner, static system =>
    {
        if (!system.template.Loops) system.Scene.Clock.Stir();
        system.begin = system.Scene.Clock.Time;
        // An effect with only a burst ends at 0, since nothing is emitted later; IsPlaying still
        // adds the longest life.
        system.end = system.template.Loops ? double.PositiveInfinity : system.template.Rate > 0 ? system.template.Duration : 0;
        system.seed = (uint)Random.Shared.Next();
    });

    /// <summary>Stops emitting; existing particles finish their lifetime.</summary>
    public void Stop() => ForAll(Owner, static system => system.end = Math.Min(system.end, system.Time));

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        var place = canvas.TotalMatrix.ToMatrix3x2();
        var (now, latest) = (Time, Math.Min(Time, end));
        var oldest = Math.Max(0, now - template.Life.Most);
        // Particle i is emitted at i / Rate, and those before oldest have surely expired. With
        // rate 10, a longest life of 1 and a time of 2.05, i runs from 11 to 20. The strict limit
        // at the end makes a duration of 1 emit exactly ten, 0 to 9. Even numbers go to these
        // particles and odd ones to bursts, so the two never share a random sequence.
        for (var i = (int)Math.Ceiling(oldest * template.Rate); i <= latest * template.Rate && i < end * template.Rate; i++)
            Add(2 * i, (float)(now - i / template.Rate), area, place);
        if (template.Burst > 0) AddBursts(now, oldest, latest, area, place);
        Batch.Draw(canvas, template.Picture);
    }

    protected override void Created()
    {
        if (!PlaysFromStart) return;
        Play();
        // Must follow Play, which sets begin. The effect is then already one longest life old at
        // normal speed.
        if (template.Loops) begin -= template.Life.Most;
    }

    /// <summary>Seconds since the effect started, scaled by its speed.</summary>
    double Time => (Scene.Clock.Time - begin) * speed;

    void AddBursts(double now, double oldest, double latest, SKRect area, Matrix3x2 place)
    {
        // An infinite interval leaves only loop 0. The tests for loop 0 below avoid 0 times
        // infinity, which is NaN.
        var interval = template.Loops && template.Duration > 0 ? template.Duration : double.PositiveInfinity;
        for (var loop = (int)Math.Ceiling(oldest / interval); loop == 0 || loop * interval <= latest; loop++)
            for (var i = 0; i < template.Burst && latest >= 0; i++)
                Add(2 * (loop * template.Burst + i) + 1, (float)(loop == 0 ? now : now - loop * interval), area, place);
    }

    void Add(int number, float age, SKRect area, Matrix3x2 place)
    {
        // The order of the Next calls decides which property gets which number, so a call inserted
        // between them changes the later properties of every particle.
        var random = new ParticleRandom(seed, number);
        var life = template.Life.At(random.Next());
        if (age >= life) return;
        // The area has y down but the motion is computed with y up; Corner flips it back.
        var start = new Vector2(float.Lerp(area.Left, area.Right, random.Next()), -float.Lerp(area.Top, area.Bottom, random.Next()));
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(template.Direction.At(random.Next())));
        var middle = start + new Vector2(cos, sin) * template.Speed.At(random.Next()) * age + template.Gravity * age * age / 2;
        // Half the width, because the corner coordinates run from -1 to 1.
        var width = template.Size.At(random.Next()) * template.SizeOverLife.At(age / life) / 2;
        if (width <= 0) return;
        var (up, right) = MathF.SinCos(float.DegreesToRadians(template.Angle.At(random.Next()) + template.Spin.At(random.Next()) * age));
        var along = new Vector2(right, up) * width;
        var across = new Vector2(-up, right) * (width * template.Picture.Height / template.Picture.Width);
        var color = template.ColorAt(age / life);
        var pixels = template.Picture.PixelArea(new(-1, -1, 1, 1));
        // The transformed vector is half the particle's width in screen pixels, so at 10 pixels
        // the edge is 0.05 of that half width.
        var edge = 0.5f / Vector2.TransformNormal(along, place).Length(); // half a pixel of the screen, in which the picture's edge fades
        pixels.Inflate(edge, edge * template.Picture.Width / template.Picture.Height);
        Batch.Add(Corner(pixels.Left, pixels.Top), Corner(pixels.Right, pixels.Top),
            Corner(pixels.Right, pixels.Bottom), Corner(pixels.Left, pixels.Bottom));

        Corner Corner(float x, float y)
        {
            var point = middle + x * along - y * across;
            return new(Vector2.Transform(new(point.X, -point.Y), place), template.Picture.PixelAt(new((1 + x) / 2, (1 - y) / 2)), color);
        }
    }

    static bool IsAnyPlaying(SceneObject item)
    {
        foreach (var component in item.ComponentList)
            if (component is ParticleSystem system && system.Time < system.end + system.template.Life.Most) return true;
        foreach (var child in item.ChildList)
            if (IsAnyPlaying(child)) return true;
        return false;
    }

    static void ForAll(SceneObject item, Action<ParticleSystem> step)
    {
        foreach (var component in item.ComponentList)
            if (component is ParticleSystem system) step(system);
        foreach (var child in item.ChildList) ForAll(child, step);
    }

    /// <summary>Pseudo-random numbers from 0 to 1; a particle gets the same sequence in every frame.</summary>
    struct ParticleRandom(uint seed, int number)
    {
        uint state = seed + (uint)number * 0x9e3779b9;

        public float Next()
        {
            state += 0x6d2b79f5;
            var mixed = (state ^ state >> 15) * (state | 1);
            mixed ^= mixed + (mixed ^ mixed >> 7) * (mixed | 61);
            // Both 0 and 1 can occur, as the largest value rounds to the divisor.
            return (mixed ^ mixed >> 14) / (float)uint.MaxValue;
        }
    }
}
