namespace Game;

/// <summary>A window that shows prizes of letters: sums of money and experience, and a list of everything else.</summary>
public abstract class MessagePrizeWindow : GameComponent
{
    /// <summary>The prizes that are neither money nor experience.</summary>
    List<UserLetterPrize> things = [];

    public required MessagePrizes prizeControls { get; init; }

    protected WindowElement window => field ??= Owner.Get<WindowElement>();

    /// <summary>Returns false if the window is open already.</summary>
    public bool OpenWindow()
    {
        if (window.IsVisible) return false;
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
        return true;
    }

    /// <summary>Returns false if the window is closed already.</summary>
    public bool CloseWindow()
    {
        if (!window.IsVisible) return false;
        window.Hide();
        return true;
    }

    /// <summary>Shows the prizes, and returns whether there are any.</summary>
    public virtual bool Setup(IReadOnlyCollection<UserLetterPrize>? prizes) =>
        prizeControls.Show(prizes ?? [], things = SummarizePrizes(prizes ?? []));

    /// <summary>Awaits the call that claims the prizes. Then the things among them fly to their places, as the money does by itself.</summary>
    protected async Task ClaimAsync(Task<bool> call)
    {
        var claimed = things;
        if (!await BusyServerCall.GetAsync(call)) return;
        foreach (var thing in claimed)
        {
            (string, double, RewardPlace) gain = thing switch
            {
                { Item: { } item } => (EntityPaths.SpritePath(item), 0, RewardPlace.Storeroom),
                { Modifier: { } modifier } => (EntityPaths.SpritePath(modifier), thing.ModifierAmount, RewardPlace.Modifiers),
                { Material: { } material } => (EntityPaths.SpritePath(material), material.Amount, RewardPlace.Craft),
                _ => (EntityPaths.ActiveSpritePath(thing.Attack!), thing.Attack!.Amount, RewardPlace.Hunt)
            };
            var (path, amount, place) = gain;
            Events<RewardEvents>().ThingGained?.Invoke(Art.Find(path), (int)amount, place);
        }
    }

    /// <summary>Adds up modifiers, materials and attacks of the same kind. Items stay single.</summary>
    public List<UserLetterPrize> SummarizePrizes(IEnumerable<UserLetterPrize> prizes)
    {
        List<UserLetterPrize> merged = [];
        foreach (var prize in prizes)
        {
            if (prize.Item is { Kind: not 0 } item)
                merged.Add(new() { Item = new() { Class = item.Class, Type = item.Type, Kind = item.Kind, ViewLevel = item.ViewLevel } });
            if (prize.Modifier is { Kind: not 0 } modifier)
            {
                var known = Merged(sum => sum.Modifier?.Kind == modifier.Kind, () => new() { Modifier = new() { Kind = modifier.Kind } });
                known.ModifierAmount++;
                Debug.Log(this, $"Modifier {modifier.Kind} amount is {known.ModifierAmount}");
            }
            if (prize.Attack is { AttackKind: not 0, Amount: > 0 } attack)
                Merged(sum => sum.Attack?.AttackKind == attack.AttackKind, () => new() { Attack = new() { AttackKind = attack.AttackKind } })
                    .Attack!.Amount += attack.Amount;
            if (prize.Material is { Kind: not 0, Amount: > 0 } material)
                Merged(sum => sum.Material?.Kind == material.Kind, () => new() { Material = new() { Kind = material.Kind } })
                    .Material!.Amount += material.Amount;
        }
        return merged;

        UserLetterPrize Merged(Predicate<UserLetterPrize> isSameKind, Func<UserLetterPrize> create)
        {
            if (merged.Find(isSameKind) is { } known) return known;
            merged.Add(create());
            return merged[^1];
        }
    }
}
