using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A cut-out picture whose parts are animated as defined in figures.json. Each track plays one motion at a time, and the tracks add up. The
/// pose is computed from the clock when drawing, so a hidden figure costs nothing.
/// </summary>
public sealed class Figure(Picture picture) : Graphic, IColored
{
    /// <summary>The motion that loops by default.</summary>
    const string Idle = "idle";
    const int MainTrack = 1;

    readonly Dictionary<int, MotionEntry> tracks = [];
    Skeleton skeleton = Skeleton.Of(picture);
    PartPose[] poses = [];
    Matrix3x2[] places = [];
    MovingPicture[] drawn = [];

    public Picture Picture
    {
        get;
        set
        {
            field = value;
            skeleton = Skeleton.Of(value);
            tracks.Clear();
        }
    } = picture;

    /// <summary>The pictures of all parts.</summary>
    internal IEnumerable<Picture> Pictures => skeleton.Parts.Select(static part => part.Picture).OfType<Picture>();

    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>The object's rectangle or, if the object has no size, the rectangle that a sprite would use.</summary>
    internal override SKRect Area => Transform.Size == Vector2.Zero ? Sprite.AreaOf(Picture) : Transform.Area;

    internal override SKRect Reach => SKRect.Inflate(Area, Area.Width / 2, Area.Height / 2);

    /// <summary>Starts a motion now, replacing the current and queued motions of the track.</summary>
    /// <param name="from">Start position within the motion, in seconds.</param>
    public MotionEntry Set(int track, string motion, bool loops = false, float from = 0)
    {
        var now = Scene.Clock.Time;
        if (!loops) Scene.Clock.Stir();
        var before = tracks.GetValueOrDefault(track);
        for (; before?.Begin > now; before = before.Before) before.EndAt(now);
        before?.EndAt(now);
        return tracks[track] = Begin(motion, loops, now - from, before);
    }

    /// <summary>Queues a motion to start when the last motion of the track ends.</summary>
    public MotionEntry Queue(int track, string motion, bool loops = false, float delay = 0)
    {
        if (!tracks.TryGetValue(track, out var last)) return Set(track, motion, loops);
        var begin = last.NextEnd + delay;
        last.EndAt(begin);
        return tracks[track] = Begin(motion, loops, begin, last);
    }

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        MoveParts();
        area = Area;
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width / Picture.Width, area.Height / Picture.Height);
        canvas.DrawMoving(drawn, (byte)(Color.Alpha * poses[0].Opacity.ToShare()));
        canvas.Restore();
    }

    protected override void Created()
    {
        if (tracks.Count == 0 && skeleton.Find(Idle) is not null) Set(MainTrack, Idle, loops: true);
    }

    MotionEntry Begin(string motion, bool loops, double begin, MotionEntry? before)
    {
        var curves = skeleton.Find(motion);
        if (curves is null) Log.Error($"'{Picture}' cannot {motion}: {FigureBook.FileName} does not define it");
        return new(Scene.Clock, curves ?? [], loops && curves is not null, begin, before);
    }

    void MoveParts()
    {
        var parts = skeleton.Parts;
        if (poses.Length != parts.Length)
            (poses, places, drawn) = (new PartPose[parts.Length], new Matrix3x2[parts.Length], new MovingPicture[parts.Length - 1]);
        Array.Clear(poses);
        foreach (var track in tracks.Values)
        {
            var entry = track;
            while (entry.Begin > Scene.Clock.Time && entry.Before is { } earlier) entry = earlier;
            entry.AddTo(poses);
        }
        foreach (var i in skeleton.Order)
        {
            places[i] = poses[i].Around(parts[i].Pivot);
            if (i == 0) continue;
            places[i] *= places[parts[i].Parent];
            drawn[i - 1] = new(parts[i].Picture!, parts[i].Area, places[i], Color.WithAlpha((byte)(255 * poses[i].Opacity.ToShare())));
        }
    }
}
