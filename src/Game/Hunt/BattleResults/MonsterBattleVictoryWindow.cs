/*
 * Shows the rewards of a victory page by page. An announced reward first records which monster it
 * was for; Open then compares that with the monster it is given and builds the list of pages, or a
 * single empty page if the two differ. TurnTo moves within that list, shows the page and has Fill
 * write its values. An extra reward that arrives while the window is visible is kept beside the
 * first one, and Close forgets both.
 */
using SkiaSharp;

namespace Game;

/// <summary>The pages of <see cref="MonsterBattleVictoryWindow"/>, in the order in which its view holds them.</summary>
public enum VictoryPhase
{
    /// <summary>
    /// The values serve as page numbers in Pages.Show and as the range that PagesOf runs through. A
    /// new phase therefore goes before Stop, at the position of its page in the view, and needs a
    /// case in both CountOf and Fill.
    /// </summary>
    CommonReward, ExperienceReward, MaterialReward, ExtraReward, SpellReward, ActivityReward, SeasonedReward, EmptyReward,

    /// <summary>The number of pages.</summary>
    Stop
}

/// <summary>One page to turn to.</summary>
/// <param name="commonRewardIndex">Which of the common rewards a common page shows.</param>
public sealed record PanelNavigation(VictoryPhase phase, int commonRewardIndex = 0);

/// <summary>Pages through the rewards of a victory alone, and offers a video that raises them.</summary>
public sealed class MonsterBattleVictoryWindow() : EventWindow<MonsterHuntEvents, (long MonsterId, MonsterBattleRewardTotal? Reward)>(
    (hunt, open) => hunt.OpenPersonalVictoryWindow += (monsterId, reward) => open((monsterId, reward)),
    (hunt, close) => hunt.ClosePersonalVictoryWindow += close)
{
    /// <summary>
    /// The pages of the current reward in display order. TurnTo needs at least one entry, which
    /// PagesOf provides.
    /// </summary>
    List<PanelNavigation> navigator = [];
    int currentNavigationIndex;
    /// <summary>
    /// Set by the announcement and again by Open, and cleared when the visible window closes.
    /// </summary>
    MonsterBattleRewardTotal? victoryReward;

    /// <summary>The reward for watching the video.</summary>
    MonsterBattleRewardTotal? extraReward;

    /// <summary>
    /// The monster that the window was last opened for. It is compared with the announced monster
    /// and with the one an extra reward names.
    /// </summary>
    long currentMonsterId;

    /// <summary>The monster that the last reward was announced for; 0 if there was none.</summary>
    long rewardedMonsterId;

    public required Image portrait { get; init; }

    /// <summary>One page for each <see cref="VictoryPhase"/>.</summary>
    public required Pages pages { get; init; }
    public required Treasure commonRewardValue { get; init; }
    public required Text commonRewardName { get; init; }
    public required Text extraCommonRewardValue { get; init; }
    public required Treasure experienceRewardValue { get; init; }
    public required CollectGamePanelScrollView materialScrollView { get; init; }
    public required Treasure premiumRewardValue { get; init; }
    public required SpellRewardScrollView spellScrollView { get; init; }
    public required ActivityDisplay activityDisplay { get; init; }
    public required Treasure seasonedRewardValue { get; init; }
    public required Button personalExtraBattleRewardButton { get; init; }
    public required Text adText { get; init; }
    public required Button previousPanelButton { get; init; }
    public required Button nextPanelButton { get; init; }

    public SKColor materialAmountColor { get; init; } = Skin.Cream;
    public SKColor spellAmountColor { get; init; } = Skin.Cream;
    /// <summary>
    /// The kind of video whose availability decides whether the button is offered.
    /// </summary>
    public AdActionType extraBattleReward { get; init; } = AdActionType.ExtraBattleReward;

    /// <summary>
    /// With a reward announced for monster 7, opening for 7 shows its pages, while opening for 9
    /// gives the empty page and no video offer.
    /// </summary>
    bool IsAnnounced => victoryReward is not null && currentMonsterId == rewardedMonsterId;

    protected override void Created()
    {
        base.Created();
        var hunt = Events<MonsterHuntEvents>();
        hunt.PersonalMonsterVictoryRewarded += OnPersonalMonsterVictoryRewarded;
        hunt.PersonalVictoryWindowOkButtonPressed += () =>
        {
            Events<RayAnimatorEvents>().Stop?.Invoke(); // first, because a new level may open its window and start them again
            hunt.ClosePersonalVictoryWindow?.Invoke();
        };
        // Steps beyond either end are harmless, because TurnTo clamps the index.
        hunt.PersonalVictoryWindowPreviousPanelButtonPressed += () => TurnTo(currentNavigationIndex - 1);
        hunt.PersonalVictoryWindowNextPanelButtonPressed += () => TurnTo(currentNavigationIndex + 1);
        hunt.ExtraMonsterVictoryRewarded += OnExtraMonsterVictoryRewarded;
        // A video may become available after the window has opened, so the offer is worked out
        // again.
        Events<AdEvents>().RewardedVideoAvailable += _ => OfferVideo();
        Events<TestButtonEvents>().TestEventPersonalMonsterVictoryRewarded += (gameLevel, reward) =>
        {
            OnPersonalMonsterVictoryRewarded(gameLevel, reward);
            // Opens with the id that the line above has just stored, so the two match even if no
            // monster was found and the id is 0.
            hunt.OpenPersonalVictoryWindow?.Invoke(rewardedMonsterId, reward);
        };
        Events<SystemEvents>().AccountDataUnavailable += Close;
    }

    protected override void Open((long MonsterId, MonsterBattleRewardTotal? Reward) shown)
    {
        // Opening again while visible would put the player back on the first page, so it is
        // ignored.
        if (element.IsVisible) return;
        Debug.Log(this, "Opening window");
        (currentMonsterId, victoryReward) = shown;
        portrait.Picture = MonsterLook.Portrait(Service<HomeMonstersProvider>().Find(currentMonsterId));
        base.Open(shown);
        Events<RayAnimatorEvents>().Start?.Invoke();
        // Runs after the monster and the reward are stored, because IsAnnounced reads both.
        OfferVideo();
        // The list has to be replaced before TurnTo, which would otherwise page through the
        // previous victory.
        navigator = [.. PagesOf(IsAnnounced ? victoryReward : null)];
        TurnTo(0);
    }

    protected override void Close()
    {
        // The rewards are dropped only if the window was visible. Clearing the extra reward keeps
        // its amounts out of the next victory and lets a video be offered there again.
        if (!element.IsVisible) return;
        base.Close();
        (victoryReward, extraReward) = (null, null);
    }

    /// <summary>
    /// The announcement names only a game level, so the monster is looked up as the player's own
    /// one of that level. This has to happen before the window opens, or IsAnnounced is false and
    /// the empty page appears.
    /// </summary>
    void OnPersonalMonsterVictoryRewarded(byte gameLevel, MonsterBattleRewardTotal reward)
    {
        Debug.Log(this, $"Game level={gameLevel}, reward={reward}");
        var me = Account?.Id;
        var rewarded = Service<HomeMonstersProvider>().Monsters.Find(monster => monster.OwnerId == me && monster.GameLevel == gameLevel);
        (rewardedMonsterId, victoryReward) = (rewarded?.Id ?? 0, reward);
    }

    /// <summary>Shows the extra amounts beside the common rewards, from the first page on.</summary>
    void OnExtraMonsterVictoryRewarded(long monsterId, MonsterBattleRewardTotal? reward)
    {
        // Drops an extra reward that comes after the window has closed or that belongs to another
        // monster.
        if (reward is null || monsterId != currentMonsterId || !element.IsVisible) return;
        Debug.Log(this, "Extra reward received");
        extraReward = reward;
        // Takes the button away, since the factor becomes 0 once an extra reward is stored.
        OfferVideo();
        // Turning to the first page also fills it again, which is what brings the extra amount
        // into view.
        TurnTo(0);
    }

    void OfferVideo()
    {
        // The factor is 0 if the reward is not the announced one or the extra reward has already
        // come, and that hides the button. IsAnnounced includes the null check on victoryReward.
        var factor = IsAnnounced && extraReward is null ? victoryReward!.AdIngameRewardFactor : 0;
        personalExtraBattleRewardButton.Owner.Active = factor > 0 && Service<ISManager>().IsRewardedVideoAvailable(extraBattleReward);
        adText.Content = $"+{Numbers.Percent(factor)}";
    }

    /// <summary>
    /// Two common rewards and some experience give three pages: common 0, common 1 and experience.
    /// A missing reward, or one with nothing to show, gives the single EmptyReward page, which
    /// CountOf itself never counts.
    /// </summary>
    static IEnumerable<PanelNavigation> PagesOf(MonsterBattleRewardTotal? reward)
    {
        var phases = reward is null ? [] : Enumerable.Range(0, (int)VictoryPhase.Stop).Select(phase => (VictoryPhase)phase);
        // CountOf is not reached with a null reward, because the list of phases is empty then.
        var pages = phases.SelectMany(phase => Enumerable.Range(0, CountOf(phase, reward!)).Select(index => new PanelNavigation(phase, index)));
        return pages.DefaultIfEmpty(new(VictoryPhase.EmptyReward));
    }

    /// <summary>How many pages of this kind a reward fills.</summary>
    static int CountOf(VictoryPhase phase, MonsterBattleRewardTotal reward) => phase switch
    {
        VictoryPhase.CommonReward => reward.CommonRewards?.Count ?? 0,
        VictoryPhase.ExperienceReward => reward.ExperienceDelta > 0 ? 1 : 0,
        VictoryPhase.MaterialReward => reward.ExtraMaterialReward is { Count: > 0 } ? 1 : 0,
        VictoryPhase.ExtraReward => reward.ExtraCurrencyReward?.IsEmpty() == false ? 1 : 0,
        VictoryPhase.SpellReward => reward.SpecialReward is { Count: > 0 } ? 1 : 0,
        VictoryPhase.ActivityReward => reward is { ActivityType: not GameActivityType.None, ActivityReward: not 0 } ? 1 : 0,
        VictoryPhase.SeasonedReward => reward.SeasonedReward?.IsEmpty() == false ? 1 : 0,
        _ => 0
    };

    /// <summary>
    /// With three pages, index -1 becomes 0 and index 3 becomes 2. The previous button is hidden on
    /// the first page and the next button on the last, so a single page has neither.
    /// </summary>
    void TurnTo(int index)
    {
        currentNavigationIndex = Math.Clamp(index, 0, navigator.Count - 1);
        Debug.Log(this, $"currentNavigationIndex={currentNavigationIndex}");
        previousPanelButton.Owner.Active = currentNavigationIndex > 0;
        nextPanelButton.Owner.Active = currentNavigationIndex < navigator.Count - 1;
        var page = navigator[currentNavigationIndex];
        // Relies on the view holding its pages in the order of VictoryPhase.
        pages.Show((int)page.phase);
        // The empty page has no values to fill and may be shown without a reward, so victoryReward
        // is not touched for it.
        if (page.phase != VictoryPhase.EmptyReward) Fill(page, victoryReward!);
    }

    /// <summary>
    /// Each case counts on CountOf having found its part of the reward present, and the index of a
    /// common page comes from the count of that same list.
    /// </summary>
    void Fill(PanelNavigation page, MonsterBattleRewardTotal reward)
    {
        switch (page.phase)
        {
            case VictoryPhase.CommonReward: FillCommonReward(reward.CommonRewards[page.commonRewardIndex], page.commonRewardIndex); break;
            case VictoryPhase.ExperienceReward: experienceRewardValue.Setup(reward.ExperienceDelta); break;
            case VictoryPhase.MaterialReward: materialScrollView.Setup(reward.ExtraMaterialReward, materialAmountColor); break;
            case VictoryPhase.ExtraReward: premiumRewardValue.Setup(reward.ExtraCurrencyReward); break;
            case VictoryPhase.SpellReward: spellScrollView.Setup(reward.SpecialReward, spellAmountColor); break;
            case VictoryPhase.ActivityReward: activityDisplay.Setup(reward.ActivityType, reward.ActivityReward, useSign: true); break;
            case VictoryPhase.SeasonedReward: seasonedRewardValue.Setup(reward.SeasonedReward); break;
        }
    }

    void FillCommonReward(MonsterBattleCommonReward reward, int index)
    {
        commonRewardValue.Setup(reward.Amount);
        commonRewardName.Content = Service<UniversalSOProvider>().Get<MonsterHuntSettings>().NameOf(reward.Kind);
        // Extra amounts are matched to the common rewards by position, not by kind. If the extra
        // list is missing or shorter, the result is null and the label is hidden.
        var extra = extraReward?.CommonRewards?.ElementAtOrDefault(index);
        extraCommonRewardValue.Owner.Active = extra is not null;
        // An extra in-game amount of 250 reads "+250". Other parts of the amount are not shown
        // here.
        extraCommonRewardValue.Content = $"+{extra?.Amount.Ingame:0}";
    }
}

/// <summary>
/// Like the buttons below, this one only raises an event; closing and paging happen in the handlers
/// that the window adds in Created.
/// </summary>
public sealed class VictoryWindowOkButton() : EventButton<MonsterHuntEvents>(hunt => hunt.PersonalVictoryWindowOkButtonPressed?.Invoke());

public sealed class MonsterBattleVictoryPreviousPanelButton()
    : EventButton<MonsterHuntEvents>(hunt => hunt.PersonalVictoryWindowPreviousPanelButtonPressed?.Invoke());

public sealed class MonsterBattleVictoryNextPanelButton()
    : EventButton<MonsterHuntEvents>(hunt => hunt.PersonalVictoryWindowNextPanelButtonPressed?.Invoke());

/// <summary>
/// The window does not handle this press itself. It changes only when ExtraMonsterVictoryRewarded
/// brings the extra reward.
/// </summary>
public sealed class PersonalExtraBattleRewardButton()
    : EventButton<MonsterHuntEvents>(hunt => hunt.PersonalExtraBattleRewardButtonPressed?.Invoke());
