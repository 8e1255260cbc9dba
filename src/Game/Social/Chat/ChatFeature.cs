namespace Game;

sealed class ChatFeature : Feature
{
    public override SceneObject[] Screens() => [ChatScreenView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<PublicChatMessageEntry>(ChatMessageEntryView.BuildPublic);
        pool.AddTemplate<SchoolChatMessageEntry>(ChatMessageEntryView.BuildSchool);
    }
}
