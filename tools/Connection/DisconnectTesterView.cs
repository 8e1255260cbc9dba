using static Engine.Place;
using static Game.Kit;

namespace Connection;

static class DisconnectTesterView
{
    public static SceneObject Build()
    {
        var lines = LeftColumn(gap: 4).At(TopLeft);
        return Canvas(Layer.Screens)
        [
            new Backdrop(Skin.Ink),
            Box("ScreenView").Fill(40, 40, 40, 140).Clip()[lines, new ScrollRect { Content = lines }.As(out var screenView)],
            Row().At(Bottom, 0, 32)
            [
                Button("-").As(out Button decrease),
                Label("5", Skin.Number, width: 120).As(out Text waitTimeText),
                Button("+").As(out Button increase)
            ],
            DebugLogScreenView.Lights().At(BottomLeft, 40, 54),
            new DisconnectTester { screenView = screenView, waitTimeText = waitTimeText, decrease = decrease, increase = increase }
        ];
    }
}
