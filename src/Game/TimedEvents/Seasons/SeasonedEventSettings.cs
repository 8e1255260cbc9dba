using SkiaSharp;

namespace Game;

/// <summary>The look of one seasonal event.</summary>
public sealed class SeasonedEventSettings : SettingsTemplate
{
    public enum SpriteCode
    {
        None, SeasonedButtonImage, SeasonedButtonTimerImage, FestiveCurrencyBarImage, FestiveCurrencyIcon, PremiumWindowTabFestiveCurrencyIcon,
        WindowTabUnselectedBackground, WindowTabSelectedBackground, ButtonUnselectedBackground, ButtonSelectedBackground,
        ShopWindowTabUnselectedBackground, ShopWindowTabSelectedBackground, ShopWindowItemSelectedBorder
    }

    public enum ColorCode
    {
        None, AnnounceTimerTextColor, ActiveTimerTextColor, PassiveTimerTextColor, SelectedWindowTabColor, UnselectedWindowTabColor,
        SelectedPurchaseButtonColor, UnselectedPurchaseButtonColor
    }

    public sealed record EventSprite(SpriteCode code, Picture? sprite);

    public sealed record EventColor(ColorCode code, SKColor color);

    public string eventCode { get; init; } = "";
    public EventSprite[] eventSprites { get; init; } = [];
    public EventColor[] eventColors { get; init; } = [];

    /// <summary>The path of an exchange offer's picture. {0} is its OfferId, {1} its price in premium currency, {2} the festive amount.</summary>
    public string seasonedExchangeOfferProductSpritePathFormat { get; init; } = "";

    public Picture? SpriteByCode(SpriteCode code) => eventSprites.FirstOrDefault(entry => entry.code == code)?.sprite;

    /// <summary>A colour that the event lacks is cream, which can be read on every festive picture.</summary>
    public SKColor ColorByCode(ColorCode code) => eventColors.FirstOrDefault(entry => entry.code == code)?.color ?? Skin.Cream;

    public string SeasonedExchangeOfferProductSpritePath(SeasonedExchangeOfferProduct? product) =>
        product is null ? "" : string.Format(seasonedExchangeOfferProductSpritePathFormat, product.OfferId, product.Premium, product.Festive);
}
