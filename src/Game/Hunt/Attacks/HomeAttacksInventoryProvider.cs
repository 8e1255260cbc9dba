namespace Game;

/// <summary>The player's attacks and spells. The server pushes them one by one after each login.</summary>
public sealed class HomeAttacksInventoryProvider : ServiceProvider<HomeAttacksInventoryProvider>
{
    public List<UserAttack> Attacks { get; set; } = [];

    protected override void Created()
    {
        Service<ILocalHub>().EvtOnAttackChanged += OnAttackChanged;
        Service<ILocalHub>().EvtOnAttackRemoved += OnAttackRemoved;
        Events<SystemEvents>().AccountDataAvailable += _ => Attacks.Clear();
        Events<SystemEvents>().AccountDataUnavailable += () => Attacks.Clear();
    }

    /// <summary>For a known attack, updates only amount, cooldown and ad usage: its stored damage may include a potion's effect.</summary>
    void OnAttackChanged(UserAttack? attack)
    {
        if (attack is null) return;
        if (Attacks.Find(known => known.Id == attack.Id) is { } stored)
            (stored.Amount, stored.ReadyAfter, stored.AdUsagePerDay) = (attack.Amount, attack.ReadyAfter, attack.AdUsagePerDay);
        else Attacks.Add(stored = attack);
        stored.Received = Scene.Clock.Now;
        Events<MonsterHuntEvents>().AttackChanged?.Invoke(stored);
    }

    void OnAttackRemoved(long attackId)
    {
        if (Attacks.RemoveAll(attack => attack.Id == attackId) > 0) Events<MonsterHuntEvents>().AttackRemoved?.Invoke(attackId);
    }
}
