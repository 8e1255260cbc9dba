namespace Game;

static class InterscreenView
{
    public static SceneObject Build() =>
        Box("Interscreen")
        [
            new WindowElement().As(out var cover),
            new Backdrop(Skin.Ink).As(out var background),
            Living(Art.Ui.Creatures.Keeper, 260).As(out SceneObject keeper),
            new InterscreenController { uiElement = cover, background = background, picture = keeper }
        ];
}
