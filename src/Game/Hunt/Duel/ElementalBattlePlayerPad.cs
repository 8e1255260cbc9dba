namespace Game;

/// <summary>Shows one of the two players of a duel, or nobody.</summary>
public sealed class ElementalBattlePlayerPad : GameComponent
{
    public required Image picture { get; init; }
    public required Text nameText { get; init; }
    public required Text levelText { get; init; }
    public required SceneObject[] hearts { get; init; }

    public void Setup(ElementalBattlePlayerInfo? player)
    {
        Owner.Active = player is not null;
        if (player is null) return;
        picture.Picture = Kit.Face(player.Id);
        nameText.Content = Term.Plain(player.Name);
        levelText.Content = $"{player.Level}";
        for (var i = 0; i < hearts.Length; i++) hearts[i].Active = i < player.HeartsNumber;
    }
}
