namespace Game;

sealed class FriendsFeature : Feature
{
    public override SceneObject[] Windows() => [SocialShareDialogView.Build()];
}
