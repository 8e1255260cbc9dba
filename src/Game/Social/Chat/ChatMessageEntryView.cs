namespace Game;

/// <summary>A message in the public or school chat, as high as its text. The player's own messages are right-aligned.</summary>
static class ChatMessageEntryView
{
    const float Width = 1082, WidestText = 860;

    public static SceneObject BuildPublic() => Build(looks => new PublicChatMessageEntry { looks = looks, initiallyInteractable = false });

    public static SceneObject BuildSchool() => Build(looks => new SchoolChatMessageEntry { looks = looks, initiallyInteractable = false });

    static SceneObject Build(Func<ChatMessageLooks, Component> makeEntry) =>
        Column(gap: 0)
        [
            Line(along: 0).As(out SceneObject otherMessage)
            [
                Portrait(Face(0), 84).As(out SceneObject portrait),
                Bubble(Art.Ui.Kit.Input, out var otherHeader, out var otherText)
            ],
            Line(along: 1).As(out SceneObject userMessage)[Bubble(Art.Ui.Kit.RowSelected, out var userHeader, out var userText)],
            makeEntry(new()
            {
                userMessageBg = userMessage,
                userMessageHeader = userHeader,
                userMessageText = userText,
                otherMessageBg = otherMessage,
                otherMessageHeader = otherHeader,
                otherMessageText = otherText,
                otherFace = portrait.Children[0].Get<Image>()
            })
        ];

    static SceneObject Line(float along) =>
        Box("Line").Size(Width, 0)[new StackLayout(isRow: true, gap: 14) { Width = Extent.Own, Along = along }];

    static SceneObject Bubble(Picture sheet, out Text header, out Text words) =>
        LeftColumn(padding: 16, gap: 0)
        [
            new Frame(sheet),
            Label("", Skin.Quiet).As(out header),
            Box("Label")[new Text("", Skin.Body with { LineHeight = 1.15f }) { MaxWidth = WidestText, Align = TextAlign.Left }.As(out words)]
        ];

    public static IEnumerable<PublicChatMessage> PublicSamples => Samples<PublicChatMessage>(
        Terms.Neighbours.Public10, Terms.Neighbours.Answer04, Terms.Neighbours.Public13, Terms.Neighbours.Answer05, Terms.Neighbours.Public12,
        Terms.Neighbours.Answer08, Terms.Neighbours.Public19, Terms.Neighbours.Public24, Terms.Neighbours.Public22);

    public static IEnumerable<SchoolChatMessage> SchoolSamples => Samples<SchoolChatMessage>(
        Terms.Neighbours.School03, Terms.Neighbours.Answer05, Terms.Neighbours.School05, Terms.Neighbours.School02, Terms.Neighbours.School04,
        Terms.Neighbours.School07, Terms.Neighbours.School06, Terms.Neighbours.School01, Terms.Neighbours.School08);

    /// <summary>Sample messages; every fourth one is the player's own.</summary>
    static IEnumerable<TMessage> Samples<TMessage>(params Term[] lines) where TMessage : ChatMessage, new() =>
        lines.Select((line, number) => new TMessage
        {
            UserId = number % 4 == 1 ? EVGlobal.Instance.Get<HomeAccountDataProvider>().Data?.Id ?? 0 : number * 5,
            UserNick = number % 4 == 1 ? SampleNeighbour.Own.Name : SampleNeighbour.Number(number).Name,
            TimestampBinary = new DateTime(2026, 12, 26, 19, 20 + 3 * number, 0).ToUniversalTime().ToBinary(),
            MessageText = $"{line}"
        });
}
