namespace Game;

/// <summary>Shows the player's cauldron in this object's <see cref="Image"/>.</summary>
public sealed class CauldronPicture : AccountDisplay
{
    protected override void Show(AccountData account) =>
        Owner.Get<Image>().Picture = account.LoungeItems.Find(static item => item.Class == ItemClass.Cauldron)?.Picture;
}
