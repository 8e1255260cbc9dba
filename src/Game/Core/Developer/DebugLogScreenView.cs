namespace Game;

/// <summary>The on-screen log, the test button and the activity lights, for developers.</summary>
static class DebugLogScreenView
{
    static readonly TextStyle Lines = Skin.Number with { Size = 18, LineHeight = 1.2f };

    public static SceneObject Build() =>
        Box("DebugLogScreen").Fill()
        [
            Column(padding: 16).At(Bottom, 0, 110)
            [
                new Patch(Skin.Dimmed, radius: 20),
                Box("Lines").Size(1690, 0)[new Text("", Lines) { IsPlain = true, Wraps = true, Align = TextAlign.Left }.As(out var text)]
            ].As(out SceneObject panel),
            Row().At(BottomLeft, 460, 12)
            [
                IconButton(Art.Ui.Icons.Scroll)[new ToggleDebugButton()].As(out SceneObject debugButton),
                IconButton(Art.Ui.Icons.Hammer)[SampleBattle()].As(out SceneObject testButton),
                Lights()
            ],
            new DebugLogScreen { debugButton = debugButton, panel = panel, text = text },
            new TestButtonInterface(testButton)
        ];

    public static SceneObject Lights() =>
        Row()
        [
            Light(Art.Ui.Kit.BarFillGreen)[new NetworkIndicator()],
            Light(Art.Ui.Kit.BarFillGold)[new ProcessingIndicator()],
            Light(Art.Ui.Kit.BarFillBlue)[new UIIndicator()]
        ];

    static TestButton SampleBattle() => new()
    {
        messageText = @"Dear neighbour,\nthe soup was excellent. I shall not come back for it.",
        personalMonster = new() { Kind = 1, MonsterLevel = 3, GameLevel = 3, StartHP = 1000, CurrentHP = 250, Status = MonsterStatus.ActivePersonal },
        escapeStat = new() { MonsterHPLeft = 250, Me = Fighter(2, 300), Top = [Fighter(1, 400), Fighter(2, 300), Fighter(3, 50)] }
    };

    static TestButton.SerializableMonsterBattleFighter Fighter(int rank, long damage) =>
        new() { Id = rank, Name = SampleNeighbour.Number(rank).Name, TotalDamage = damage, Order = rank };

    static SceneObject Light(Picture look) => Sheet(look).Size(40, 40);
}
