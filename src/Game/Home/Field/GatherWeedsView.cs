/*
 * Assembles the field screen from its background, watering controls, garden, cauldron and level
 * displays. Parts that must cooperate are joined here by passing one to another: the drag layer
 * and the unlock button go to GameField, and the field goes to the extra pads and the merge hints.
 * Arrow targets receive functions instead of objects, because the weeds they point at change as
 * the player merges.
 */
namespace Game;

static class GatherWeedsView
{
    public static SceneObject Build()
    {
        // Built before the rest because GameField needs it, yet added last to the canvas so that a
        // dragged weed is drawn above the other controls.
        var dragField = Box("DragField").Fill();
        return Screen("GatherWeeds")
        [
            LevelLand.Build(zoom: 1.3f, out var background)[new GatherWeedsGameLevelBackground { gameBackground = background }],
            Canvas(Layer.Screens)
            [
                Growth().At(Left, 60, 60),
                Field(dragField).At(Bottom, -80, 40),
                CauldronView.Build().At(BottomRight, 40, 40),
                LevelHudView.Build(),
                LevelProgressView.Build().At(TopLeft, 36, 92),
                dragField
            ],
            new GatherWeedsGameContext()
        ];
    }

    /// <summary>The area for four by four pads, with the button that unlocks the next one.</summary>
    static SceneObject Field(SceneObject dragField) =>
        Box("Garden").Size(4 * GameCellView.Width, 4 * GameCellView.Height)
        [
            Box("GameField").Fill()
            [
                Plaque(Terms.Screens.GatherWeeds_UnlockWeedPadButton, Art.Ui.Icons.Plus, 96)
                    [new UnlockWeedPadButton(), new GameCellUnlockButtonActivator()].As(out SceneObject unlockButton),
                new GameField { dragField = dragField, unlockButton = unlockButton }.As(out var field),
                new ExtraWeedPads { field = field },
                new WeedMergeHints { field = field }.As(out var hints),
                new ArrowTarget(Landmark.EqualWeed, () => hints.FindPair()?.First.Owner),
                new ArrowTarget(Landmark.OtherEqualWeed, () => hints.FindPair()?.Second.Owner),
                new ArrowTarget(Landmark.RipeWeed, () => field.Cells.Find(cell => cell.WeedReady)?.WeedInstance!.Owner),
                new Samples(_ => ShowSample(field))
            ]
        ];

    /// <summary>The watering button and the progress bar of the growing weed.</summary>
    static SceneObject Growth() =>
        Column(gap: 44)
        [
            Plaque(Terms.Screens.GatherWeeds_AccelerateButton, Art.Ui.Icons.Water, 200)[new AccelerateButton(), new AccelerateButtonActivator()],
            Bar(0, "", width: 260).Growing(out var filler).Saying(out var full)
            [
                PassingHint(300, out var remark).At(BottomLeft, 0, 314),
                new WeedProgressBar { fillerImage = filler, fullText = full, remark = remark }
            ]
        ];

    /// <summary>Gallery sample: game level 2 with nine pads, the last weed still growing.</summary>
    static void ShowSample(GameField field)
    {
        var (account, settings) = (EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!, new GatherWeedsSettings());
        var (fields, weed) = (new StoredUserGameFields(), 0);
        var pads = fields.GetCurrentFieldState(account.Id, 2, pads: 9, isTutorial: true, DateTime.Now).field;
        // Game level 2 with nine pads caps weeds at 2 + 9 - 1 = 10, so these levels, up to 7, load
        // unchanged.
        foreach (var level in (int[])[5, 2, 3, 2, 4, 7, 2, 3, 2]) pads[weed++].level = level;
        pads[^1].progress = 0.6f;
        // The order matters: the record is written before the field rereads it, and the pad count
        // is raised before the activation, which uses both.
        StoredRecord.Write(EVGlobal.Instance.Get<Preferences>(), settings.storedWeedsKey, fields);
        field.RestoreGameFields();
        EVGlobal.Instance.Get<ILocalHub>().OnExtraWeedPadAdded(2, 3);
        EVGlobal.Events<GameContextEvents>().GameContextActivated?.Invoke(nameof(GatherWeedsGameContext), 2);
    }
}
