namespace Server;

/// <summary>Creates the accounts of new players.</summary>
public sealed class PlayerFactory(
    World world, LevelTable levels, FeeTable fees, Newcomers newcomers, NeighbourTexts texts, TimeProvider time) : IRules
{
    /// <summary>The number of potion cells that can be bought beyond those of the player's level.</summary>
    readonly int extraPotionCells = fees.ExtraPotionCell.Most;

    /// <summary>Creates a guest account without adding it to the world.</summary>
    /// <param name="language">That of the guest's name.</param>
    internal Player Create(string language)
    {
        var (id, level) = (world.NewId(), levels.Level(1));
        var player = new Player
        {
            CreatedAt = time.GetUtcNow(),
            Data = new AccountData
            {
                Id = id,
                Email = $"guest-{id}@.",
                Name = texts.Get("GuestName", language).Replace("{0}", $"{id}"),
                Guest = true,
                Level = level.Level,
                NextLevelExperience = level.NextLevelExperience,
                MaxStoreroomStorage = level.StoreroomCells,
                MaxPotionStorage = level.PotionCells,
                MaxLevelPotionStorage = (ushort)(level.PotionCells + extraPotionCells),
                MaxModifierStorage = level.ModifierCells,
                ReferralId = $"T{id}",
                MyKeeper = new() { Id = world.NewId(), UserId = id },
            },
        };
        newcomers.Arrive(player);
        return player;
    }
}
