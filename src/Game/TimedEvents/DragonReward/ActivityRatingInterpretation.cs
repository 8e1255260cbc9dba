namespace Game;

/// <summary>Explains the player's place in the activity rating: the first, none yet, level with the place above, or how far away that is.</summary>
public sealed class ActivityRatingInterpretation : GameComponent
{
    // One of these is shown.
    public required SceneObject place1Pad { get; init; }
    public required SceneObject points0Pad { get; init; }
    public required SceneObject points1Pad { get; init; }
    public required SceneObject regularPad { get; init; }

    public required Text place1Activity { get; init; }

    // The player's place (0) and the one above (1), when both have the same activity.
    public required Text points1Rating0 { get; init; }
    public required Text points1Rating1 { get; init; }
    public required Text points1Activity0 { get; init; }
    public required Text points1Activity1 { get; init; }

    // The same two places in all other cases.
    public required Text regularRating0 { get; init; }
    public required Text regularRating1 { get; init; }
    public required Text regularActivity0 { get; init; }
    public required Text regularActivity1 { get; init; }
    public required Text regularActivityDelta { get; init; }

    /// <summary>Its width tells how near the place above is.</summary>
    public required SceneObject regularRangeArrow { get; init; }
    public float rangeArrowMinWidth { get; init; } = 80;
    public float rangeArrowMaxWidth { get; init; } = 440;

    public void Setup(ActivityRatingInfo info)
    {
        HidePads();
        if (info.My is not { } my) return;
        var (activity, gap) = (my.ActivityValue, info.ActivityToHigerRatingPosition);
        if (activity == 0) points0Pad.Active = true;
        else if (my.Rating == 1)
        {
            place1Activity.Content = Whole(activity);
            place1Pad.Active = true;
        }
        else if (gap == 0)
        {
            ShowPlaces(points1Rating0, points1Rating1, my.Rating);
            points1Activity0.Content = points1Activity1.Content = Whole(activity);
            points1Pad.Active = true;
        }
        else
        {
            ShowPlaces(regularRating0, regularRating1, my.Rating);
            regularActivity0.Content = Whole(activity);
            regularActivity1.Content = Whole(activity + gap);
            regularActivityDelta.Content = Whole(gap);
            SetArrow((float)(activity / (activity + gap)));
            regularPad.Active = true;
        }
    }

    public void HidePads() => place1Pad.Active = points0Pad.Active = points1Pad.Active = regularPad.Active = false;

    void SetArrow(float progress)
    {
        var arrow = regularRangeArrow.Transform;
        var size = arrow.SizeDelta with { X = float.Lerp(rangeArrowMinWidth, rangeArrowMaxWidth, Math.Clamp(progress, 0, 1)) };
        arrow.SizeDelta = size;
        Debug.Log(this, $"src arrow sizeDelta width={size}, dst arrow sizeDelta width={arrow.SizeDelta}", nameof(Setup));
    }

    static void ShowPlaces(Text own, Text above, long place) => (own.Content, above.Content) = ($"{place}", $"{place - 1}");

    static Term Whole(double activity) => Numbers.Write(activity, "0");
}
