namespace Game;

/// <summary>The home room's help button, in the corner of the open panel.</summary>
static class ContextHelpButtonView
{
    public static SceneObject Build() =>
        Box("ContextHelpButtonInterface").Size(92, 92).At(TopLeft, 14, 128)
        [
            new WindowElement().As(out var uiElement),
            HelpLeaf().At(Middle)[new ContextHelpButtonInterfaceActivator()],
            new ContextHelpButtonInterface { uiElement = uiElement }
        ];
}
