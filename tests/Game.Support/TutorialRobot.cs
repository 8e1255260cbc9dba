namespace Tests;

/// <summary>Does what the tutorial's message asks for, with the controls that can be seen.</summary>
sealed class TutorialRobot(Playtester player)
{
    static readonly int[] Phases = [1, 2, 3, 4, 37, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15];

    static AccountData? Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data;

    /// <summary>The phase whose message is shown; 0 between two messages.</summary>
    public int Phase => Phases.FirstOrDefault(phase => player.Sees(new Term($"Tutorial/phase.{phase}")));

    public bool IsOver => Account is { TutorialFinished: true };

    public void PlayUntil(int phase)
    {
        while (WaitForMessage() != phase) Obey();
    }

    public void PlayToTheEnd()
    {
        while (!IsOver)
        {
            if (WaitForMessage() != 0) Obey();
        }
        player.Wait(2);
    }

    public int WaitForMessage()
    {
        player.WaitUntil(() => Phase != 0 || IsOver);
        player.Wait(1);
        return Phase;
    }

    /// <summary>Presses Escape before each step, and in the middle of some.</summary>
    public bool TriesToEscape { get; init; }

    public void Obey()
    {
        var phase = Phase;
        Escape();
        if (Phase != phase) return;
        switch (phase)
        {
            case 1 or 6 or 8 or 14 or 15: player.Press(Terms.Screens.TutorialDialog_ForthButton); break;
            case 2: player.Press<WorldMapButton>(); break;
            case 3: player.Press(WeedField.Owner); break;
            case 4: player.DragTo(Cells[1].Owner, Cells[0].WeedInstance!.Owner); break;
            case 37: player.DragTo(player.The<CauldronDropField>().Owner, Cells.First(cell => cell.WeedReady).WeedInstance!.Owner); break;
            case 5: player.Press<BrewButton>(); break;
            case 7:
                player.Press<TemporaryPotionButton>();
                Escape();
                if (!player.The<PotionBrewedDialog>().Owner.IsShown) player.Press<TemporaryPotionButton>();
                player.Press<SellPotionButton>();
                break;
            case 9: player.Press<WorldMapCloseButton>(); break;
            case 10: player.Press<ShopWindowButton>(); break;
            case 11:
                if (!player.The<ShopWindow>().Owner.IsShown) player.Press<ShopWindowButton>();
                player.Press<ShopItemButton>();
                player.Press<ShopItemPurchaseButton>();
                player.Press(Terms.UI.GeneralDialogs_Yes);
                break;
            case 12: player.Press<StoreroomWindowButton>(); break;
            case 13:
                if (!player.The<StoreroomWindow>().Owner.IsShown) player.Press<StoreroomWindowButton>();
                player.Press<MoveToLoungeButton>();
                break;
        }
        player.WaitUntil(() => Phase != phase || IsOver);
    }

    void Escape()
    {
        if (TriesToEscape) player.Press(EditKey.Escape);
    }

    List<GameCell> Cells => player.The<GameField>().Cells;

    WorldmapSectorEntityInstance WeedField => player.The<WorldmapEntityPresentation>().Owner.All<WorldmapSectorEntityInstance>()
        .Find(pointer => pointer.GetPresenterElement<WorldmapSector>() is { gameType: WorldmapGameType.GatherWeeds, level: 1 })!;
}
