namespace Game;

/// <summary>The button that hides and shows the rest of the room's interface.</summary>
static class ClearViewView
{
    public static SceneObject Build() =>
        Box("ClearView").Fill()
        [
            new WindowElement(),
            ImageButton(Art.Ui.Kit.Plaque, 92).At(TopRight, 112, 12)
            [
                Image(Art.Ui.Icons.EyeOpen, 60).At(Middle).As(out Image buttonImage),
                new ClearViewButton { buttonImage = buttonImage },
                new ClearViewInterfaceActivator()
            ]
        ];
}
