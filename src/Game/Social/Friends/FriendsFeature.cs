/*
 * Builds the referrals and sharing windows, and registers the template for a referral's list
 * entry.
 */
namespace Game;

sealed class FriendsFeature : Feature
{
    public override SceneObject[] Windows() => [ReferralsWindowView.Build(), SocialShareDialogView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<ReferralInfoButton>(ReferralInfoButtonView.Build);
}
