namespace Server;

public sealed class Materials(World world, Push push) : IGreeting
{
    Greeting IGreeting.Turn => Greeting.Materials;

    void IGreeting.Greet(Player player, IClient client) => client.OnMaterialsChanged(player.Materials);

    internal void Give(Player player, int kind, ulong amount)
    {
        Add(player, kind, amount);
        Tell(player);
    }

    /// <summary>Without telling.</summary>
    internal UserMaterial Add(Player player, int kind, ulong amount)
    {
        var stock = player.Materials.Find(material => material.Kind == kind);
        if (stock is null) player.Materials.Add(stock = new() { Id = world.NewId(), Kind = kind });
        stock.Amount += amount;
        return stock;
    }

    /// <summary>All of it, or nothing when there is too little of something. Without telling.</summary>
    internal bool Take(Player player, List<UserMaterial> needed)
    {
        var stocks = needed.ConvertAll(material => player.Materials.Find(stock => stock.Kind == material.Kind && stock.Amount >= material.Amount));
        if (stocks.Contains(null)) return false;
        for (var i = 0; i < needed.Count; i++) stocks[i]!.Amount -= needed[i].Amount;
        return true;
    }

    internal void Tell(Player player) => push.To(player).OnMaterialsChanged(player.Materials);
}
