/*
 * Builds the screen of the connection test and wires its parts to a DisconnectTester, which fills
 * the list at run time through the scroll area's Content.
 */
using static Engine.Place;
using static Game.Kit;

namespace DisconnectFight;

static class DisconnectTesterView
{
    public static SceneObject Build()
    {
        var lines = LeftColumn(gap: 4).At(TopLeft);
        var view = Canvas(Layer.Screens)
        [
            new Backdrop(Skin.Ink),
            Box("ScreenView").Fill(40, 40, 40, 140).Clip()[lines, new ScrollRect { Content = lines }.As(out var screenView)],
            Row().At(Bottom, 0, 32)
            [
                Button("-").As(out Button decrease),
                Label("5", Skin.Number, width: 120).As(out Text waitTimeText),
                Button("+").As(out Button increase)
            ],
            DebugLogScreenView.Lights().At(BottomLeft, 40, 54)[new WindowElement().As(out var debugIndicators)],
            new DisconnectTester { debugIndicators = debugIndicators, screenView = screenView, textPrefab = Line, waitTimeText = waitTimeText }
                .As(out var tester)
        ];
        // Attached only now, because the tester is created after the buttons, as it needs the
        // other parts of the tree.
        decrease.Click.AddListener(tester.DecreaseWaitTime);
        increase.Click.AddListener(tester.IncreaseWaitTime);
        return view;
    }

    /// <summary>
    /// Passed as textPrefab and called once per report, so each line is an object of its own that
    /// can be destroyed alone.
    /// </summary>
    static SceneObject Line() => Box("Line")[new Text("", Skin.Badge) { IsPlain = true }];
}
