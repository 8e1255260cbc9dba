namespace Game;

static class GeneralMessageDialogView
{
    public static SceneObject Build() =>
        MessagePanel.Build("MessageDialog", "The soup is ready.", out var message)
        [
            Button(Terms.UI.GeneralDialogs_Ok, Skin.Green).At(Bottom, 0, 50).ThatCloses().PressedBy(EditKey.Escape).As(out Button ok),
            new UINavigationOnEnterPress(ok),
            new GeneralMessageDialog { messageControlBlock = message, okButton = ok }
        ];
}
