namespace Game;

/// <summary>The text inputs of a school, which take no more characters than the server does.</summary>
static class SchoolFormInputs
{
    public static SceneObject Name(float width, Term hint = default) => Limited(Input(width, hint), NameRule.MaxLength);

    public static SceneObject Announcement(float width, Term hint = default) => Limited(Input(width, hint), UserSchool.MaxAnnouncementLength);

    static SceneObject Limited(SceneObject input, int length)
    {
        input.Get<InputField>().MaxLength = length;
        return input;
    }
}
