namespace Game;

/// <summary>What the player has just been given, for <see cref="RewardFlights"/> to show.</summary>
public sealed class RewardEvents : IEventProvider
{
    /// <summary>A counter has risen. Arguments: its icon, and by how much.</summary>
    public EVEvent<Image, double>? CounterRose;

    /// <summary>The player has got something new. Arguments: its picture, how many (0 says nothing), and where it is kept.</summary>
    public EVEvent<Picture, int, RewardPlace>? ThingGained;

    /// <summary>The item that the player is looking at has become finer: by another look, an enchantment or an extension.</summary>
    public EVEvent? LookChanged;
}

/// <summary>Where things are kept: the buttons that open these places carry a <see cref="RewardGoal"/>.</summary>
public enum RewardPlace { Storeroom, Potions, Modifiers, Craft, Hunt }

/// <summary>Marks the button that things of one kind fly to.</summary>
public sealed class RewardGoal(RewardPlace place) : Component
{
    public RewardPlace Place { get; } = place;
    public Image Icon => Owner.Children[0].Get<Image>();
}
