namespace Game;

/// <summary>Builds the layout editor: a program of its own, without a server, a player or the game's screens.</summary>
public static class LayoutEditorScene
{
    /// <param name="dataFolder">Where the working files are kept.</param>
    /// <param name="quit">Closes the window.</param>
    public static Scene Build(string dataFolder, Action quit)
    {
        Language.Use(Language.OfSystem);
        return new Scene(new Display()).Load(
            Box("LayoutEditor")
            [
                Box("Global")
                [
                    new EVGlobal(),
                    new UniversalEventManagerComponent(),
                    new UniversalSOProviderComponent(),
                    new UniversalObjectPoolComponent(),
                    new WorkingFiles(dataFolder),
                    new Editor.EventSubscriber()
                ],
                GameScene.Camera(),
                Canvas(Layer.Navigation)[Box("World").Fill()[new NavigatorInput { TakesAllButtons = true }]],
                Box("HomeRoom")[new GameContextNavigator(), new HomeRoomGameContext()],
                Box("WorldMap")[new GameContextNavigator(), new WorldmapGameContext()],
                LayoutEditorView.Build(quit),
                Canvas(Layer.Windows)
                [
                    CreateItemDialogView.Build(),
                    EditItemDialogView.Build(),
                    EditExtensionDialogView.Build(),
                    WorldmapSectorDialogView.Build()
                ],
                Canvas(Layer.Dialogs)[FileDialogView.Build(), ConfirmationDialogView.Build()]
            ]);
    }

    /// <summary>Does what the menu's entry for quitting does.</summary>
    public static void AskToQuit()
    {
        EVGlobal.Events<MenubarEvents>().MenuSelected?.Invoke();
        EVGlobal.Events<EditorEvents>().Quit?.Invoke();
    }
}
