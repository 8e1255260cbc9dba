namespace Game;

/// <summary>The glory that the player has earned on one day.</summary>
public sealed class GloryPerDay : GameComponent
{
    public required SceneObject gloryReceivedBackground { get; init; }
    public required SceneObject gloryMissingBackground { get; init; }
    public required Text gloryValueText { get; init; }
    public required Text dateText { get; init; }
    public required Text timeText { get; init; }

    /// <param name="gloryReceived">Whether there was an offering at all.</param>
    public void Setup(DateTime dateTime, ulong gloryGain, bool gloryReceived)
    {
        (gloryReceivedBackground.Active, gloryMissingBackground.Active) = (gloryReceived, !gloryReceived);
        gloryValueText.Color = (gloryReceived ? Skin.Message : Skin.Quiet).Color;
        gloryValueText.Content = $"+{gloryGain}";
        dateText.Content = dateTime.Date == Scene.Clock.Now.Date ? Terms.Screens.SchoolEdificationWindow_TodayLabel : dateTime.AsDateInYear;
        timeText.Content = gloryReceived ? dateTime.AsTime : "";
    }
}
