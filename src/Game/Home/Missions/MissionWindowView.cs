namespace Game;

static class MissionWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.MissionWindow_Title, WindowSize.Large)
        [
            CloseButton()[new CloseMissionWindowButton()],
            HelpLeaf(),
            Sheet(Art.Ui.Kit.Row).Fill(52, 88, 52, 160),
            CardGrid(4, 280, 586, gap: 22).At(Top, 0, 112)
            [
                new MissionPanelScrollView().As(out var missions),
                WhenEmpty(Terms.Screens.MissionWindow_EmptyText)
            ],
            Refresh().At(BottomLeft, 62, 50),
            Row(gap: 20).At(BottomRight, 62, 50).As(out SceneObject offer)
            [
                Label(Terms.Screens.MissionWindow_AdUpdateText, Skin.Quiet, width: 330, TextAlign.Right),
                WatchButton(Terms.Screens.MissionWindow_AdUpdateButton, width: 330)[new AdUpdateButton { offer = offer }]
            ],
            new MissionPanel { missionPanelScrollView = missions },
            new MissionWindow(),
            new Samples(_ => ShowSample())
        ];

    static SceneObject Refresh()
    {
        var cooldown = LeftColumn(gap: 0)[Label(Terms.Screens.MissionWindow_CooldownLabel, Skin.Quiet), Timer()];
        return Row(gap: 20)
        [
            Button(Terms.Screens.MissionWindow_UsualUpdateButton).Size(286, 84)[new UsualUpdateButton { cooldown = cooldown }],
            cooldown
        ];
    }

    static void ShowSample()
    {
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        hub.OnMissionsAvailable(
        [
            SampleMission(4, "WaterMoss", 600, 600, MissionStatus.Ready, coins: 38, material: 1),
            SampleMission(8, "CountSheep", 10800, 4104, MissionStatus.Accepted, coins: 162, material: 8, gems: 1),
            SampleMission(1, "RainTonic", 60, 0, MissionStatus.Accomplished, coins: 15, material: 4),
            null!
        ]);
        hub.OnMissionRefreshCooldown(742);
    }

    static UserMission SampleMission(
        int kind, string name, long full, long left, MissionStatus status, double coins, int material, double gems = 0) =>
        new()
        {
            Id = kind,
            Kind = kind,
            Name = name,
            FullDuration = full,
            Duration = left,
            Status = status,
            Reward = new() { Ingame = coins, Premium = gems },
            Material = new() { Kind = material, Amount = 2 },
        };
}
