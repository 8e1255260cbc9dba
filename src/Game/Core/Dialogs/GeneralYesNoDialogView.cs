namespace Game;

static class GeneralYesNoDialogView
{
    public static SceneObject Build() =>
        MessagePanel.Build("YesNoDialog", "Shall the soup wait?", out var message)
        [
            Row(gap: 32).At(Bottom, 0, 50)
            [
                Button(Terms.UI.GeneralDialogs_No).ThatCloses().PressedBy(EditKey.Escape).As(out Button no),
                Button(Terms.UI.GeneralDialogs_Yes, Skin.Green).As(out Button yes)[new ArrowTarget(Landmark.Yes)]
            ],
            new UINavigationOnEnterPress(yes),
            new GeneralYesNoDialog { messageControlBlock = message, positiveButton = yes, negativeButton = no }
        ];
}
