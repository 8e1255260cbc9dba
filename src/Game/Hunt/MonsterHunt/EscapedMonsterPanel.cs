namespace Game;

/// <summary>Shown on the hunt screen after a battle: how it ended, and when the monster returns.</summary>
public sealed class EscapedMonsterPanel : GameComponent
{
    public required WindowElement uiElement { get; init; }
    public required Text monsterStatus { get; init; }
    public required Countdown timer { get; init; }

    /// <summary>A null monster hides the panel.</summary>
    public void Setup(Monster? monster)
    {
        if (monster is null)
        {
            uiElement.Hide();
            monsterStatus.Content = "";
            timer.Clear();
            return;
        }
        uiElement.Show();
        monsterStatus.Content = monster.Status switch
        {
            MonsterStatus.Defeated => Terms.UI.MonsterHunt_MonsterDefeated,
            MonsterStatus.Escaped => Terms.UI.MonsterHunt_MonsterEscaped,
            _ => ""
        };
        timer.Set(monster.SecondsLeft(Scene.Clock.Now));
    }
}
