namespace Game;

/// <summary>Shown before a battle: what the monster is worth, and what starting costs.</summary>
public sealed class StartBattleInterface : GameComponent
{
    static readonly TimeFormat Time = new(DayFormat.AsHours);

    /// <summary>Counts the set-ups, so that a late answer for an earlier one is dropped.</summary>
    int setups;

    public required WindowElement uiElement { get; init; }
    public required SceneObject personalTitleText { get; init; }
    public required SceneObject teamTitleText { get; init; }
    public required Text monsterName { get; init; }
    public required Text monsterLevel { get; init; }
    public required Text monsterHP { get; init; }
    public required Text monsterBattletime { get; init; }
    public required SceneObject monsterExperiencePanel { get; init; }
    public required Text monsterExperience { get; init; }
    public required SceneObject currencyContainer { get; init; }
    public required UIMultiCurrencyControl premiumMonsterReward { get; init; }
    public required UIMultiCurrencyControl ingameMonsterReward { get; init; }
    public required SceneObject materialContainer { get; init; }
    public required CollectGamePanelScrollView extraMaterialRewardScrollView { get; init; }
    public float materialCellWidth { get; init; } = 200;
    public required SceneObject alreadyInBattlePanel { get; init; }
    public required SceneObject startBattleButton { get; init; }
    public required Text startBattleButtonLabel { get; init; }

    static TeamMonsterEvents Team => Events<TeamMonsterEvents>();

    /// <summary>A null monster hides the panel.</summary>
    public async Task Setup(Monster? monster)
    {
        var setup = ++setups;
        HideControls();
        if (monster is null)
        {
            uiElement.Hide();
            return;
        }
        uiElement.Show();
        ShowMonster(monster);
        var reward = await BusyServerCall.GetAsync(LocalHub.GetMonsterPreReward(monster.Id));
        if (setup != setups) return;
        if (reward is not null) ShowReward(reward);
        Debug.Log(this, $"Monster {monster.Id} status is {monster.Status}");
        alreadyInBattlePanel.Active = monster.Status == MonsterStatus.LockedPersonal;
        if (alreadyInBattlePanel.Active || !monster.IsMine) return; // only the owner starts a battle

        var isTeam = monster.Status == MonsterStatus.InactiveTeam;
        var price = await BusyServerCall.TryGetAsync(isTeam ? LocalHub.GetTeamBattleEnergyPrice() : LocalHub.GetPersonalBattleEnergyPrice());
        if (setup != setups || price is not { } energy) return;
        ShowPrice(energy);
        if (!isTeam) return;
        Team.SetPublishTeamMonsterButtonActive?.Invoke(!monster.Published);
        Team.SetMakeMonsterPersonalButtonActive?.Invoke(true);
    }

    public void ShowMonster(Monster monster)
    {
        monsterName.Content = MonsterLook.Name(monster.Look);
        monsterLevel.Content = $"{monster.MonsterLevel}";
        monsterHP.Content = monster.StartHP.Grouped();
        monsterBattletime.Content = Time.Of(monster.BattleDurationSeconds);
        teamTitleText.Active = monster.Status == MonsterStatus.InactiveTeam;
        personalTitleText.Active = !teamTitleText.Active;
    }

    /// <param name="price">In battle energy.</param>
    public void ShowPrice(double price)
    {
        startBattleButtonLabel.Content = Terms.UI.MonsterHunt_StartBattleButtonLabel.With($"{{energy}}{Numbers.Write(price, "0")}");
        startBattleButton.Active = true;
    }

    public void ShowReward(MonsterBattleRewardTotal reward)
    {
        monsterExperiencePanel.Active = true;
        monsterExperience.Content = reward.ExperienceDelta.Grouped();

        var ingame = reward.CommonRewards.Aggregate(new MultiCurrency(), (sum, common) => sum + common.Amount);
        ShowSum(premiumMonsterReward, reward.ExtraCurrencyReward, reward.ExtraCurrencyReward.Premium > 0);
        ShowSum(ingameMonsterReward, ingame, !ingame.IsEmpty());
        currencyContainer.Active = reward.ExtraCurrencyReward.Premium > 0 || reward.CommonRewards.Count > 0;

        materialContainer.Active = reward.ExtraMaterialReward.Count > 0;
        var container = materialContainer.Transform;
        container.SizeDelta = container.SizeDelta with { X = materialCellWidth * reward.ExtraMaterialReward.Count };
        extraMaterialRewardScrollView.Setup(reward.ExtraMaterialReward, Skin.SmallPrice.Color);
    }

    void HideControls()
    {
        foreach (var part in (SceneObject[])[monsterExperiencePanel, currencyContainer, materialContainer, alreadyInBattlePanel, startBattleButton])
            part.Active = false;
        Team.SetPublishTeamMonsterButtonActive?.Invoke(false);
        Team.SetMakeMonsterPersonalButtonActive?.Invoke(false);
    }

    /// <summary>Shows the number alone: the slot has a picture of the currency.</summary>
    static void ShowSum(UIMultiCurrencyControl control, MultiCurrency sum, bool isShown)
    {
        control.Owner.Active = isShown;
        control.Setup(sum);
        control.TurnComponents(sign: false, value: true, trail: false);
    }
}
