using SkiaSharp;

namespace Game;

using Utility.Linq;

/// <summary>Spells won in a battle.</summary>
public sealed class SpellRewardScrollView()
    : GeneralEntityScrollView<List<UserAttack>, UserAttack, RewardUserAttackEntry>(attacks => attacks.OrderBy(attack => attack.AttackKind))
{
    public SKColor amountColor { get; private set; } = Skin.Cream;

    public void Setup(List<UserAttack>? attacks, SKColor textColor, Action? postSetup = null)
    {
        amountColor = textColor;
        Setup(attacks, postSetup: postSetup);
    }

    protected override void SetupButton(RewardUserAttackEntry button, UserAttack item) => button.Setup(item, amountColor);
}

public sealed class RewardUserAttackEntry : GeneralEntityButton<UserAttack, RewardUserAttackEntry>
{
    public required EntityPresentationActiveUserAttackUI entityPresentationActiveUserAttackUI { get; init; }
    public required Text amountText { get; init; }

    public void Setup(UserAttack attack, SKColor textColor)
    {
        Setup(attack);
        entityPresentationActiveUserAttackUI.Create(attack);
        amountText.Content = $"{attack.Amount}";
        amountText.Color = textColor;
    }
}
