/*
 * Writes one school's record into the texts and crest of a panel. MySchoolPanel uses it for the
 * player's own school and SchoolRatingPanel for the selected one.
 */
namespace Game;

/// <summary>Shows one school on the plinth.</summary>
public sealed class SchoolInfo : GameComponent
{
    public required EntityPresentationSchoolCrestUI entityPresentationSchoolCrestUI { get; init; }
    public required Text schoolNameText { get; init; }
    public required Text schoolLevelText { get; init; }
    public required Text masterNameText { get; init; }
    public required Text gloryText { get; init; }
    public required Text powerText { get; init; }
    public required Text membersText { get; init; }
    public required Text minimumLevelText { get; init; }
    public required Text announcementText { get; init; }

    /// <summary>What the announcement is written on; hidden while there is none.</summary>
    public required SceneObject announcementPaper { get; init; }

    /// <summary>
    /// The school must not be null; SchoolRatingPanel hides the component instead of passing null.
    /// Every field is overwritten, so nothing of the school shown before remains.
    /// </summary>
    public void Setup(UserSchool school)
    {
        entityPresentationSchoolCrestUI.Create(SchoolCrest.FromArray(school.Crest));
        schoolNameText.Content = Term.Plain(school.Name);
        schoolLevelText.Content = $"{school.Level}";
        masterNameText.Content = Term.Plain(school.MasterName);
        gloryText.Content = school.Glory.Grouped();
        powerText.Content = school.TotalPower.Grouped();
        // Reads 14/25 for 14 members and room for 25.
        membersText.Content = $"{school.MemberCount}/{school.MaxMemberCount}";
        minimumLevelText.Content = $"{school.MinCandidateLevel}";
        announcementText.Content = Term.Plain(school.Announcement);
        // An announcement of spaces alone counts as none.
        announcementPaper.Active = !string.IsNullOrWhiteSpace(school.Announcement);
    }
}
