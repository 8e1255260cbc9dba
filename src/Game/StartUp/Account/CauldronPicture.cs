namespace Game;

/// <summary>The player's own cauldron, on the image of its object.</summary>
public sealed class CauldronPicture : AccountDisplay
{
    protected override void Show(AccountData account) =>
        Owner.Get<Image>().Picture = account.LoungeItems.Find(static item => item.Class == ItemClass.Cauldron)?.Picture;
}
