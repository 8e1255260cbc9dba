namespace Game;

/// <summary>Opens windows that take a whole battle to be seen, with made-up news.</summary>
public sealed partial class TestButton : UIButtonActor
{
    protected override void OnClick()
    {
        Debug.Log(this, "Test button clicked");
        TestMonsterBattleDefeatWindow();
    }

    public static void TestMonsterBattleDefeatWindow() =>
        Events<MonsterHuntEvents>().OpenDefeatWindow?.Invoke(PersonalMonster(), TestTeamDefeatWindow());

    public static void TestTeamMonsterBattleDefeatWindow()
    {
        if (Service<HomeAccountDataProvider>().Data is { } me)
            Events<MonsterHuntEvents>().OpenTeamDefeatWindow?.Invoke(me.Id, TestTeamDefeatWindow());
    }

    public static void InvokeTeamMonsterBattleVictoryWindow()
    {
        Events<MonsterHuntEvents>().OpenTeamVictoryWindow?.Invoke(1, GetMonsterBattleRewardTotal());
        Events<MonsterHuntEvents>().ExtraMonsterVictoryRewarded?.Invoke(1, GetMonsterBattleRewardTotal());
    }
}

/// <summary>Leaves a developer's button away when the settings do not want it.</summary>
public sealed class TestButtonInterface(SceneObject testButton) : GameComponent
{
    protected override void Created() => testButton.Active = Service<ConfigurationManager>().Get<DebugSettings>().testButton;
}
