namespace Game;

/// <summary>Shows one kind of activity with its points. A view may leave out any of the three parts.</summary>
public sealed class ActivityDisplay : GameComponent
{
    public Image? activityIcon { get; init; }
    public Text? activityKind { get; init; }
    public Text? activityValue { get; init; }

    /// <summary>Shows what a lost battle has earned, or hides the display's object if that is less than a whole point.</summary>
    public void ShowIfAny(MonsterBattleEscapeStat? stat)
    {
        Owner.Active = stat is { ActivityType: not GameActivityType.None, ActivityReward: >= 0.5 };
        Setup(stat?.ActivityType ?? GameActivityType.None, stat?.ActivityReward ?? 0, useSign: stat is not null);
    }

    /// <summary>A kind that the settings lack shows the empty icon and no texts.</summary>
    /// <param name="useSign">Whether a gain is written as "+6" instead of "6".</param>
    public void Setup(GameActivityType type, double value, bool useSign)
    {
        var settings = Service<UniversalSOProvider>().Get<ActivityKindSettings>();
        var parameter = settings.Get(type);
        activityIcon?.Picture = Art.Find(parameter?.sprite ?? settings.emptyIcon);
        activityKind?.Content = parameter is null ? "" : new Term(parameter.activityNameLK);
        activityValue?.Content = parameter is null ? "" : (useSign && value > 0 ? "+" : "") + Numbers.Write(value, "0");
    }
}

/// <summary>The icons and names of the kinds of activity.</summary>
public sealed class ActivityKindSettings : SettingsTemplate
{
    /// <param name="sprite">The path of a picture.</param>
    /// <param name="activityNameLK">The text key of the kind's name.</param>
    public sealed record ActivityParameter(GameActivityType type, string sprite, string activityNameLK);

    public ActivityParameter[] activityParameters { get; init; } = [];

    /// <summary>The path of the picture for a kind that is not listed.</summary>
    public string emptyIcon { get; init; } = "Ui/Common/invisible";

    public ActivityParameter? Get(GameActivityType type) => Array.Find(activityParameters, parameter => parameter.type == type);
}
