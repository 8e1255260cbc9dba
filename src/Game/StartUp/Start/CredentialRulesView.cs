namespace Game;

/// <summary>The rules for names and passwords, each above the column of its inputs.</summary>
static class CredentialRulesView
{
    /// <param name="gap">The distance between the two columns.</param>
    public static SceneObject Build(float gap = 136, float width = 460) =>
        Row(gap)[Rule(CredentialsCheck.NameRules, width), Rule(CredentialsCheck.PasswordRules, width)];

    static SceneObject Rule(Term text, float width) => Label(text, Skin.Quiet with { Size = 22 }, width, TextAlign.Left);
}
