/*
 * Loads referrals from the server when a level is selected, and looks again through LiveUpdates
 * while the list is shown. The server is asked without a level, so GetEntityListAsync picks out
 * the selected one afterwards. An entry's room button raises ExploreReferralRoom, which the
 * referrals window answers.
 */
namespace Game;

/// <summary>Lists the referrals of the selected level.</summary>
public sealed class ReferralsScrollView : GeneralEntityScrollView<int, ReferralInfo, ReferralInfoButton>
{
    /// <summary>The number of referrals, of all levels together, that the server is asked for.</summary>
    public int maxReferralEntriesCount { get; init; } = 10;

    /// <summary>
    /// Stays 0 until the first selection, which keeps the repeated look off.
    /// </summary>
    int level;

    protected override void Created()
    {
        base.Created();
        Events<ReferralsWindowEvents>().ReferralLevelSelect += selected => SetupAsync(level = selected).Forget("Listing referrals");
        LiveUpdates.Follow(
            "Looking at the referrals again", () => Owner.IsShown && level > 0, () => EntityList, AskAsync, listed => SetupInner(listed));
    }

    /// <summary>
    /// The limit applies before the filter: if 7 of 10 referrals are on level 1, selecting level 2
    /// lists at most 3.
    /// </summary>
    public override async Task<IEnumerable<ReferralInfo>?> GetEntityListAsync(int level) => level < 1 ? []
        : (await BusyServerCall.GetAsync(LocalHub.GetReferrals(maxReferralEntriesCount)))?.Where(referral => referral.Level == level);

    async Task<IReadOnlyList<ReferralInfo>?> AskAsync()
    {
        var asked = level;
        var answer = await GetEntityListAsync(asked);
        // An answer for a level that is no longer selected becomes null instead of a list.
        return asked == level ? answer?.ToList() : null;
    }
}

public sealed class ReferralInfoButton : GeneralEntityButton<ReferralInfo, ReferralInfoButton>
{
    public required Text orderOfReferral { get; init; }
    public required Text referralNickText { get; init; }
    public required UIMultiCurrencyControl referralBonusSumDisplay { get; init; }
    public required Button viewReferralRoomButton { get; init; }
    public required Image portrait { get; init; }

    public override void Setup(ReferralInfo referral)
    {
        base.Setup(referral);
        orderOfReferral.Content = $"{referral.Level}";
        portrait.Picture = Face(referral.UserId);
        referralNickText.Content = Term.Plain(referral.Nick);
        referralBonusSumDisplay.Setup(referral.ReferralBonusSum);
        // An entry may be set up again, and an old listener would still lead to the earlier
        // referral.
        viewReferralRoomButton.Click.RemoveAllListeners();
        viewReferralRoomButton.Click.AddListener(() => Events<ReferralsWindowEvents>().ExploreReferralRoom?.Invoke(referral.UserId));
    }
}
