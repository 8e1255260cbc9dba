/*
 * Shows the outcome against a monster that escaped. The constructor tells the base class which
 * hunt events open and close the window, and packs the two arguments of the opening event into one
 * tuple for Open. The OK button raises its own event, which Created turns into the closing event.
 */
namespace Game;

/// <summary>Tells how far the player came against a monster that escaped.</summary>
public sealed class MonsterBattleDefeatWindow() : EventWindow<MonsterHuntEvents, (Monster? Monster, MonsterBattleEscapeStat? Stat)>(
    (hunt, open) => hunt.OpenDefeatWindow += (monster, stat) => open((monster, stat)),
    (hunt, close) => hunt.CloseDefeatWindow += close)
{
    public required Image portrait { get; init; }
    public required Text playerName { get; init; }
    public required Text monsterDamage { get; init; }
    public required Text monsterHPLeft { get; init; }
    public required ActivityDisplay activityDisplay { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<MonsterHuntEvents>().DefeatWindowOkButtonPressed += () => Events<MonsterHuntEvents>().CloseDefeatWindow?.Invoke();
        Events<SystemEvents>().AccountDataUnavailable += Close;
    }

    protected override void Open((Monster? Monster, MonsterBattleEscapeStat? Stat) shown)
    {
        // A second opening event is ignored while the window is visible, so the first result
        // stays.
        if (element.IsVisible) return;
        var (monster, stat) = shown;
        portrait.Picture = MonsterLook.Portrait(monster);
        playerName.Content = Term.Plain(Account?.Name ?? "");
        // The damage is the health that the monster has lost: a start of 500 with 120 left shows
        // 380 here and 120 below. Without a monster both texts are blank.
        monsterDamage.Content = monster is null ? "" : (monster.StartHP - monster.CurrentHP).Grouped();
        monsterHPLeft.Content = monster is null ? "" : monster.CurrentHP.Grouped();
        activityDisplay.ShowIfAny(stat);
        base.Open(shown);
    }
}

public sealed class DefeatWindowOkButton() : EventButton<MonsterHuntEvents>(hunt => hunt.DefeatWindowOkButtonPressed?.Invoke());
