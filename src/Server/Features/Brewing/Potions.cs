namespace Server;

/// <summary>Sells potions, and moves brewed potions to the potion storage.</summary>
public sealed class Potions(PotionFeeTable fees, Purse purse, Experience experience, Push push) : IRules
{
    public bool MovePotionToStorage(Player player, long potionId)
    {
        var (data, brew) = (player.Data, FindReady(player, potionId));
        if (data.Potions.Count(potion => !potion.AppliedToCauldron) >= data.MaxPotionStorage) throw new Refusal(ServerError.P_NoRoomForPotionLK);

        var potion = ToStoredPotion(brew.Potion);
        data.Potions.Add(potion);
        push.To(player).OnPotionAddedToStorage(potion);
        RemoveBrew(player, brew);
        return true;
    }

    public bool SellBrewedPotion(Player player, long potionId)
    {
        var brew = FindReady(player, potionId);
        RemoveBrew(player, brew);
        Sell(player, brew.Potion, share: 1);
        return true;
    }

    public bool SellStoredPotion(Player player, long potionId)
    {
        var potion = player.Data.Potions.Find(potion => potion.Id == potionId && !potion.AppliedToCauldron)
            ?? throw new Refusal(ServerError.P_NoPotionLK);
        player.Data.Potions.Remove(potion);
        push.To(player).OnPotionRemovedFromStorage(potionId);
        Sell(player, potion, fees.PotionSaleFromStorage);
        return true;
    }

    void RemoveBrew(Player player, Brew brew)
    {
        player.Brews.Remove(brew);
        push.To(player).OnPotionRemovedFromGamefield(brew.Potion.Id, brew.Potion.GameLevel);
    }

    void Sell(Player player, Potion potion, double share)
    {
        purse.Give(player, potion.Price * share);
        experience.Give(player, potion.Experience);
    }

    static Potion ToStoredPotion(TemporaryPotion brewed) =>
        new() { Id = brewed.Id, Level = brewed.Level, Experience = brewed.Experience, Price = brewed.Price, Power = brewed.Power };

    static Brew FindReady(Player player, long potionId)
    {
        var brew = player.Brews.Find(brew => brew.Potion.Id == potionId) ?? throw new Refusal(ServerError.P_NoPotionLK);
        return brew.IsReady ? brew : throw new Refusal(ServerError.P_PotionNotBrewedLK);
    }
}
