namespace Tests;

/// <summary>Plays the garden as a sensible person would: brews what there is, sells it, and goes where something is to be done.</summary>
sealed class Gardener(Player player)
{
    /// <summary>So often somebody looks whether there is something to do.</summary>
    const double Glance = 0.25;

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static double Now => EVGlobal.Instance.Owner.Scene!.Clock.RealTime;

    GameField Field => player.The<GameField>();
    CauldronDropField Cauldron => player.The<CauldronDropField>();
    List<GameCell> Ready => Field.Cells.FindAll(cell => cell.WeedReady);

    public int Potions { get; private set; }

    /// <summary>In coins, for potions.</summary>
    public double Earned { get; private set; }

    public void Play(double minutes)
    {
        for (var end = Now + minutes * 60; Now < end;)
        {
            if (Field.gameLevel == 0 || IsBrewing(Field.gameLevel)) GoOn();
            if (Cauldron.BrewedPotions.TryGetValue(Field.gameLevel, out var potion))
            {
                if (potion.ReadyAfter > 0) player.Wait(1, Glance);
                else Sell();
            }
            else Brew();
        }
    }

    public void GoHome()
    {
        if (Field.gameLevel != 0) player.Press<MinigameCloseButton>();
        if (!player.IsAtHome) player.Press<WorldMapCloseButton>();
        player.ComeHome();
    }

    /// <summary>To a place where no potion is brewing, if there is one.</summary>
    void GoOn()
    {
        var free = Enumerable.Range(1, (int)Account.Level).Select(place => (byte)place).LastOrDefault(place => !IsBrewing(place));
        if (Field.gameLevel != 0 && (free == 0 || free == Field.gameLevel)) return;
        if (Field.gameLevel != 0) player.Press<MinigameCloseButton>();
        if (player.IsAtHome) player.Press<WorldMapButton>();
        var level = Math.Max((byte)1, free);
        player.Press(player.The<WorldmapEntityPresentation>().Owner.All<WorldmapSectorEntityInstance>().Find(pointer =>
            pointer.GetPresenterElement<WorldmapSector>() is { gameType: WorldmapGameType.GatherWeeds } place && place.level == level)!.Owner);
        player.WaitUntil(() => Field.gameLevel != 0);
        player.Wait(0.5);
    }

    void Sell()
    {
        player.Press<TemporaryPotionButton>();
        Decide();
    }

    /// <summary>The potion is to be sold.</summary>
    void Decide()
    {
        Earned += Cauldron.BrewedPotions[Field.gameLevel].Price.Ingame;
        player.Press<SellPotionButton>();
        if (player.The<LevelCongratulationWindow>().Owner.IsShown) player.Rejoice();
        Potions++;
    }

    /// <summary>Keeps small potions until the shelf takes no more, and sells the last one.</summary>
    public void FillShelf()
    {
        GoOn();
        while (true)
        {
            while (Cauldron.BrewedPotions.TryGetValue(Field.gameLevel, out var potion) && potion.ReadyAfter > 0) player.Wait(1, Glance);
            if (!Cauldron.BrewedPotions.ContainsKey(Field.gameLevel)) Brew(most: 1);
            else if (!Keep()) break;
        }
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Decide();
    }

    /// <returns>False when there was no room, which the game says.</returns>
    bool Keep()
    {
        player.Press<TemporaryPotionButton>();
        player.Press<StorePotionButton>();
        return !player.Sees(Terms.ServerError.NoRoomForPotion);
    }

    void Brew(int most = 10)
    {
        for (var (weeds, begin) = (0, Now); weeds < most;)
        {
            if (Now > begin + 600)
                throw new TimeoutException($"Place {Field.gameLevel} has brought only {weeds} weeds in 10 minutes");
            if (Ready.FirstOrDefault() is not { } cell)
            {
                player.Wait(1, Glance);
                continue;
            }
            player.DragTo(Cauldron.Owner, cell.WeedInstance!.uiWeedPresentation.Owner);
            weeds++;
        }
        player.Press<BrewButton>();
    }

    bool IsBrewing(byte level) => Cauldron.BrewedPotions.TryGetValue(level, out var potion) && potion.ReadyAfter > 0;
}
