namespace Game;

static class HomeRoomView
{
    public static SceneObject Build() =>
        Screen("HomeRoom")
        [
            Box("Room")[new AccountDataEntityPresentation().As(out var room)],
            KeeperView.Build().As(out SceneObject keeperImage),
            Canvas(Layer.Screens)
            [
                HudView.Build().As(out WindowElement hud),
                ClearViewView.Build().As(out WindowElement clearView),
                RoomTourView.Build(),
                RoomDraggersView.Build()
            ],
            new AccountPresenter { room = room },
            new DropHighlights { room = room },
            new KeeperPresenter { keeperImage = keeperImage },
            new HomeRoomGameContextNavigator(),
            new HomeRoomGameContext { contextSet = new() { relatedElements = [new(hud), new(clearView)] } }
        ];
}
