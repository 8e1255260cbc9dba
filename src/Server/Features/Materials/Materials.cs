namespace Server;

/// <summary>A player's stock of crafting materials.</summary>
public sealed class Materials(World world, Push push) : IGreeting
{
    Greeting IGreeting.Order => Greeting.Materials;

    void IGreeting.Greet(Player player, IClient client) => client.OnMaterialsChanged(player.Materials);

    internal void Give(Player player, int kind, ulong amount)
    {
        Add(player, kind, amount);
        PushStock(player);
    }

    /// <summary>Adds to the stock without a push.</summary>
    internal UserMaterial Add(Player player, int kind, ulong amount)
    {
        var stock = player.Materials.Find(material => material.Kind == kind);
        if (stock is null) player.Materials.Add(stock = new() { Id = world.NewId(), Kind = kind });
        stock.Amount += amount;
        return stock;
    }

    /// <summary>Removes all the needed materials, or none if one is short. Sends no push.</summary>
    internal bool TryTake(Player player, List<UserMaterial> needed)
    {
        var stocks = needed.ConvertAll(material => player.Materials.Find(stock => stock.Kind == material.Kind && stock.Amount >= material.Amount));
        if (stocks.Contains(null)) return false;
        for (var i = 0; i < needed.Count; i++) stocks[i]!.Amount -= needed[i].Amount;
        return true;
    }

    internal void PushStock(Player player) => push.To(player).OnMaterialsChanged(player.Materials);
}
