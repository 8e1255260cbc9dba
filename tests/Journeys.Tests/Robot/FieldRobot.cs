namespace Tests;

/// <summary>Plays the weed fields: brews the ripe weeds, sells the potions and moves to a game level with a free cauldron.</summary>
sealed class FieldRobot(Playtester player)
{
    /// <summary>Seconds per frame while the robot waits for weeds or a potion.</summary>
    const double PollInterval = 0.25;

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static double Now => EVGlobal.Instance.Owner.Scene!.Clock.RealTime;

    GameField Field => player.The<GameField>();
    CauldronDropField Cauldron => player.The<CauldronDropField>();
    List<GameCell> Ready => Field.Cells.FindAll(cell => cell.WeedReady);

    public int Potions { get; private set; }

    /// <summary>Ingame currency received for sold potions.</summary>
    public double Earned { get; private set; }

    public void Play(double minutes)
    {
        for (var end = Now + minutes * 60; Now < end;)
        {
            if (Field.gameLevel == 0 || IsBrewing(Field.gameLevel)) GoToFreeLevel();
            if (Cauldron.BrewedPotions.TryGetValue(Field.gameLevel, out var potion))
            {
                if (potion.ReadyAfter > 0) player.Wait(1, PollInterval);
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

    /// <summary>Moves to the highest game level where no potion is brewing, if there is one.</summary>
    void GoToFreeLevel()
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
        SellOpenPotion();
    }

    /// <summary>Sells the potion whose dialog is open.</summary>
    void SellOpenPotion()
    {
        Earned += Cauldron.BrewedPotions[Field.gameLevel].Price.Ingame;
        player.Press<SellPotionButton>();
        if (player.The<LevelCongratulationWindow>().Owner.IsShown) player.CloseLevelUpWindows();
        Potions++;
    }

    /// <summary>Stores small potions until the potion storage is full, then sells the last one.</summary>
    public void FillPotionStorage()
    {
        GoToFreeLevel();
        while (true)
        {
            while (Cauldron.BrewedPotions.TryGetValue(Field.gameLevel, out var potion) && potion.ReadyAfter > 0) player.Wait(1, PollInterval);
            if (!Cauldron.BrewedPotions.ContainsKey(Field.gameLevel)) Brew(most: 1);
            else if (!Keep()) break;
        }
        player.Press(Terms.UI.GeneralDialogs_Ok);
        SellOpenPotion();
    }

    /// <returns>False if the game reports that the potion storage is full.</returns>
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
                player.Wait(1, PollInterval);
                continue;
            }
            player.DragTo(Cauldron.Owner, cell.WeedInstance!.uiWeedPresentation.Owner);
            weeds++;
        }
        player.Press<BrewButton>();
    }

    bool IsBrewing(byte level) => Cauldron.BrewedPotions.TryGetValue(level, out var potion) && potion.ReadyAfter > 0;
}
