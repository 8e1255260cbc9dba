namespace Game;

using Utility.Linq;

/// <summary>The attacks that belong to the monster.</summary>
public sealed class BattleAttackScrollView : UserAttackScrollView<AttackEntry>
{
    long currentMonsterId;

    public void Setup(long monsterId, List<UserAttack>? attacks, Action? postSetup = null)
    {
        currentMonsterId = monsterId;
        Setup(attacks, postSetup: postSetup);
    }

    protected override bool IsListed(UserAttack attack) => attack.MonsterId == currentMonsterId && attack.Price.Premium == 0;
}

/// <summary>The spells, which serve against every monster.</summary>
public sealed class BattleSpellScrollView : UserAttackScrollView<SpellEntry>
{
    protected override bool IsListed(UserAttack attack) => attack.Price.Premium > 0;
}

/// <summary>
/// Lists attacks by kind. While only their charges change, the entries stay where they are, so that a refill cannot come between the two
/// halves of a press.
/// </summary>
public abstract class UserAttackScrollView<TEntry> : GeneralEntityScrollView<List<UserAttack>, UserAttack, TEntry> where TEntry : BattleEntry<TEntry>
{
    protected abstract bool IsListed(UserAttack attack);

    public override IEnumerable<UserAttack> GetEntityList(List<UserAttack>? attacks) => attacks.Where(IsListed).OrderBy(attack => attack.AttackKind);

    public override void SetupInner(IEnumerable<UserAttack>? list, int selectIndex = -1, Action? postSetup = null)
    {
        var attacks = list.ToList();
        if (attacks.Count == 0 || !attacks.SequenceEqual(EntityList))
        {
            base.SetupInner(attacks, selectIndex, postSetup);
            if (entityButtonList.Any(entry => entry.SelectedStatus && !entry.IsUnlocked)) Deselect(); // the first spell may still be locked
            return;
        }
        foreach (var entry in entityButtonList) entry.Refresh();
        postSetup?.Invoke();
    }
}
