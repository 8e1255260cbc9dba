using SkiaSharp;
using static Game.SeasonedEventSettings;

namespace Game;

/// <summary>Gives a component the look of the running season.</summary>
static class SeasonedLook
{
    /// <param name="useForcedEventCodeOnly">The look changes only by <see cref="SeasonedManagerEvents.ForcePresentation"/>.</param>
    /// <param name="choose">Prepares the look of the event with this code. An empty code is the plain look.</param>
    /// <param name="show">Shows the look that was chosen last.</param>
    public static void Dress(this SeasonedManagerEvents season, bool useForcedEventCodeOnly, Action<string> choose, EVEvent show)
    {
        season.UpdatePresentation += show;
        season.ForcePresentation += Wear;
        if (useForcedEventCodeOnly) return;
        season.SeasonedEventActive += (on, eventCode) => Wear(on ? eventCode : "");
        season.SeasonedEventPhaseStarted += (eventCode, phase, _, _) => Wear(phase == SeasonedEventPhase.None ? "" : eventCode);

        void Wear(string eventCode)
        {
            choose(eventCode);
            show();
        }
    }
}

/// <summary>Shows one of the season's pictures in the image or frame on its object; none between seasons.</summary>
public sealed class SeasonedEventImage : GameComponent
{
    Picture? currentSprite;

    public required SpriteCode spriteCode { get; init; }
    public bool useForcedEventCodeOnly { get; init; }

    /// <summary>Chooses the picture of an event. <see cref="SeasonedManagerEvents.UpdatePresentation"/> shows it.</summary>
    public void SetSprite(string eventCode) => currentSprite = Service<SeasonedManager>().EventSettingsByCode(eventCode)?.SpriteByCode(spriteCode);

    protected override void Created() => Events<SeasonedManagerEvents>().Dress(useForcedEventCodeOnly, SetSprite, () =>
    {
        Owner.Find<Image>()?.Picture = currentSprite;
        Owner.Find<Frame>()?.Look = currentSprite;
    });
}

/// <summary>Gives the button on its object the season's pictures for its states, except the normal one.</summary>
public sealed class SeasonedEventButtonSpriteSwitcher : GameComponent
{
    public SpriteCode highlightedSpriteCode { get; init; }
    public SpriteCode pressedSpriteCode { get; init; }
    public SpriteCode disabledSpriteCode { get; init; }
    public bool useForcedEventCodeOnly { get; init; }

    protected override void Created()
    {
        var button = Owner.Get<Button>();
        var plain = button.Look!;
        var seasoned = plain;
        Events<SeasonedManagerEvents>().Dress(useForcedEventCodeOnly, Choose, () => button.Look = seasoned);

        void Choose(string eventCode)
        {
            var look = Service<SeasonedManager>().EventSettingsByCode(eventCode);
            seasoned = plain with
            {
                Hover = look?.SpriteByCode(highlightedSpriteCode) ?? plain.Hover,
                Pressed = look?.SpriteByCode(pressedSpriteCode) ?? plain.Pressed,
                Disabled = look?.SpriteByCode(disabledSpriteCode) ?? plain.Disabled
            };
        }
    }
}

/// <summary>Gives the texts of a button the season's colours.</summary>
public sealed class SeasonedEventTextColorChanger : TextColorChanger
{
    SeasonedEventSettings? look;

    public required ColorCode activeColorCode { get; init; }
    public required ColorCode inactiveColorCode { get; init; }
    public bool useForcedEventCodeOnly { get; init; }

    protected override SKColor ActiveColor => look?.ColorByCode(activeColorCode) ?? base.ActiveColor;
    protected override SKColor InactiveColor => look?.ColorByCode(inactiveColorCode) ?? base.InactiveColor;

    protected override void Created() => Events<SeasonedManagerEvents>().Dress(
        useForcedEventCodeOnly, eventCode => look = Service<SeasonedManager>().EventSettingsByCode(eventCode), Refresh);
}

/// <summary>A tab with the season's pictures. It belongs on tabs that are hidden between seasons, when it has none.</summary>
public sealed class SeasonedPanelSwitchButton(Term caption) : PanelSwitchButton(caption)
{
    public required SpriteCode unselectedSpriteCode { get; init; }
    public required SpriteCode selectedSpriteCode { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<SeasonedManagerEvents>().Dress(useForcedEventCodeOnly: false, choose: _ => { }, Refresh);
    }

    protected override Picture? SelectedSprite => Service<SeasonedManager>().CurrentEventSettings?.SpriteByCode(selectedSpriteCode);
    protected override Picture? UnselectedSprite => Service<SeasonedManager>().CurrentEventSettings?.SpriteByCode(unselectedSpriteCode);
}
