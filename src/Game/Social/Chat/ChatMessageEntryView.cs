namespace Game;

/// <summary>A message in the public or school chat. The player's own messages are right-aligned.</summary>
static class ChatMessageEntryView
{
    public const float Width = 1082, Height = 120;

    const float WidestText = 860;

    public static SceneObject Build() => Build(Face(0), "", "", isOwn: false);

    static SceneObject Build(Picture face, Term header, Term words, bool isOwn) =>
        Box("ChatMessageEntry").Size(Width, Height)
        [
            Row(gap: 14).At(Left).OnlyIf(!isOwn).As(out SceneObject otherMessage)
            [
                Portrait(face, 84),
                Bubble(Art.Ui.Kit.Input, header, words)
            ],
            Bubble(Art.Ui.Kit.RowSelected, header, words).At(Right).OnlyIf(isOwn).As(out SceneObject userMessage)
        ];

    static SceneObject Bubble(Picture sheet, Term header, Term words) =>
        LeftColumn(padding: 16, gap: 0)
        [
            new Frame(sheet),
            Label(header, Skin.Quiet),
            Box("Label")[new Text(words, Skin.Body with { LineHeight = 1.15f }) { MaxWidth = WidestText, Align = TextAlign.Left }]
        ];

    public static SceneObject PublicSample(int number) => Sample(number,
        Terms.Neighbours.Public10, Terms.Neighbours.Answer04, Terms.Neighbours.Public13, Terms.Neighbours.Answer05, Terms.Neighbours.Public12,
        Terms.Neighbours.Answer08, Terms.Neighbours.Public19, Terms.Neighbours.Public24, Terms.Neighbours.Public22);

    public static SceneObject SchoolSample(int number) => Sample(number,
        Terms.Neighbours.School03, Terms.Neighbours.Answer05, Terms.Neighbours.School05, Terms.Neighbours.School02, Terms.Neighbours.School04,
        Terms.Neighbours.School07, Terms.Neighbours.School06, Terms.Neighbours.School01, Terms.Neighbours.School08);

    /// <summary>A sample message; every fourth one is the player's own.</summary>
    static SceneObject Sample(int number, params Term[] lines)
    {
        var isOwn = number % 4 == 1;
        var name = isOwn ? "Fennel" : SampleNeighbour.Number(number).Name;
        return Build(Face(number * 5), $"26.12.2026 19:{20 + 3 * number} {name}:", lines[number], isOwn);
    }
}
