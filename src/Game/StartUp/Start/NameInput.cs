namespace Game;

static class NameInput
{
    /// <summary>An input for a player's name, which takes no more characters than a name may have.</summary>
    public static SceneObject Build(Term hint, float width = 460)
    {
        var input = IconInput(Art.Ui.Icons.User, hint, width);
        input.Get<InputField>().MaxLength = NameRule.MaxLength;
        return input;
    }
}
