/*
 * Acts as one of a group of buttons that share no state except the ReferralLevelSelect event. A
 * click only raises the event with the button's own level; the look changes when the event comes
 * back to OnReferralLevelSelect. A selection made elsewhere, such as the default level at the
 * window's opening, therefore marks the right button too.
 */
namespace Game;

/// <summary>Selects the referral level that is listed. All such buttons hear the selection, and each marks itself.</summary>
public sealed class StarRadioButton : UIButtonActor
{
    bool selected;

    public int referralLevel { get; init; } = 1;
    public required Image buttonImage { get; init; }
    public Picture selectedSprite { get; init; } = Art.Ui.Kit.Star;
    public Picture unselectedSprite { get; init; } = Art.Ui.Kit.StarOff;
    public required TextColorChanger fontColorChanger { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<ReferralsWindowEvents>().ReferralLevelSelect += OnReferralLevelSelect;
        Events<ReferralsWindowEvents>().RefreshReferralsList += () =>
        {
            // The selected button repeats its selection, which makes the list load again. Before
            // the first selection nothing happens.
            if (selected) OnClick();
        };
    }

    protected override void OnClick() => Events<ReferralsWindowEvents>().ReferralLevelSelect?.Invoke(referralLevel);

    void OnReferralLevelSelect(int level)
    {
        selected = level == referralLevel;
        buttonImage.Picture = selected ? selectedSprite : unselectedSprite;
        if (selected) fontColorChanger.SetActiveColor();
        else fontColorChanger.SetInactiveColor();
    }
}
