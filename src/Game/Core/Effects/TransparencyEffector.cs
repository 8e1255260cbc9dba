using SkiaSharp;

namespace Game;

/// <summary>Sets the alpha of all drawables of one type on and below its object. To fade everything below an object, set its Opacity.</summary>
public abstract class TransparencyEffector<T> : Component where T : Component
{
    T[]? drawables;

    /// <summary>The drawables that were active when this was first read.</summary>
    public IReadOnlyList<T> Drawables => drawables ??= Collect();

    public void ResetDrawables() => drawables = Collect();

    /// <param name="alpha">From 0 (invisible) to 1; replaces the previous alpha.</param>
    public void SetTransparency(float alpha)
    {
        var channel = (byte)MathF.Round(255 * Math.Clamp(alpha, 0, 1));
        foreach (var drawable in Drawables) SetDrawableColor(drawable, GetDrawableColor(drawable).WithAlpha(channel));
    }

    protected abstract SKColor GetDrawableColor(T drawable);

    protected abstract void SetDrawableColor(T drawable, SKColor color);

    T[] Collect() => [.. Owner.All<T>().Where(drawable => drawable.Owner.ActiveInHierarchy)];
}

public sealed class UITransparencyEffector : TransparencyEffector<Image>
{
    protected override SKColor GetDrawableColor(Image drawable) => drawable.Color;

    protected override void SetDrawableColor(Image drawable, SKColor color) => drawable.Color = color;
}
