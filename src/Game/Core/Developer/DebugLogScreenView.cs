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
                IconButton(Art.Ui.Icons.Hammer)[new TestButton()].As(out SceneObject testButton),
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

    static SceneObject Light(Picture look) => Sheet(look).Size(40, 40);
}
