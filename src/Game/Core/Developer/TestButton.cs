namespace Game;

/// <summary>Opens battle result windows with fake data, so that developers need not play a battle to see them.</summary>
public sealed partial class TestButton : UIButtonActor
{
    /// <summary>The level that <see cref="GenAccountLevel"/> gives the account.</summary>
    public byte level { get; init; } = 1;

    /// <summary>The text of the fake letter.</summary>
    public string messageText { get; init; } = "";
    public SerializableMonster personalMonster { get; init; } = new();
    public SerializableMonsterBattleEscapeStat escapeStat { get; init; } = new();

    /// <summary>An event that each click raises as well, to try out whatever hears it.</summary>
    public EVEventEmitter? EventEmitter { get; set; }

    protected override void OnClick()
    {
        Debug.Log(this, "Test button clicked");
        TestMonsterBattleDefeatWindow();
        EventEmitter?.EmitEvent();
    }

    public void TestMonsterBattleDefeatWindow() =>
        Events<MonsterHuntEvents>().OpenDefeatWindow?.Invoke(personalMonster.Convert(), escapeStat.Convert());

    public void TestTeamMonsterBattleDefeatWindow()
    {
        if (Account is { } me)
            Events<MonsterHuntEvents>().OpenTeamDefeatWindow?.Invoke(me.Id, escapeStat.Convert());
    }

    public static void InvokeTeamMonsterBattleVictoryWindow()
    {
        Events<MonsterHuntEvents>().OpenTeamVictoryWindow?.Invoke(1, GetMonsterBattleRewardTotal());
        Events<MonsterHuntEvents>().ExtraMonsterVictoryRewarded?.Invoke(1, GetMonsterBattleRewardTotal());
    }
}

/// <summary>Shows the test button only if <see cref="DebugSettings.testButton"/> is set.</summary>
public sealed class TestButtonInterface(SceneObject testButton) : GameComponent
{
    protected override void Created() => testButton.Active = Configuration.Get<DebugSettings>().testButton;
}
