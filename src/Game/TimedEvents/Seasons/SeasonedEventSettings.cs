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

    public sealed record EventSprite(SpriteCode code, Picture? sprite);

    public string eventCode { get; init; } = "";
    public EventSprite[] eventSprites { get; init; } = [];

    public Picture? SpriteByCode(SpriteCode code) => eventSprites.FirstOrDefault(entry => entry.code == code)?.sprite;
}
