namespace Game;

/// <summary>Keeps a <see cref="Kit.Plaque"/> small and without its caption until the player reaches a level at which it is of use.</summary>
public sealed class SmallUntilLevel(int level) : AccountDisplay
{
    const float SmallSize = 0.68f;

    float size = 1;

    protected override void Show(AccountData account)
    {
        var wanted = account.Level < level ? SmallSize : 1;
        if (wanted == size) return;
        var (icon, caption) = (Owner.Children[0], Owner.Children[1]);
        foreach (var picture in (ReadOnlySpan<SceneObject>)[Owner, icon]) picture.Transform.SizeDelta *= wanted / size;
        caption.Active = wanted == 1;
        size = wanted;
    }
}
