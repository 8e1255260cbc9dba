/*
 * Builds the three mail windows, and registers the templates from which the pool makes message
 * entries and prize entries.
 */
namespace Game;

sealed class MailFeature : Feature
{
    public override SceneObject[] Windows() =>
        [PostSystemWindowView.Build(), PostSystemMessageWindowView.Build(), MessagePrizeTotalWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<PostSystemMessageEntry>(PostSystemMessageEntryView.Build);
        pool.AddTemplate<UserLetterPrizeEntry>(UserLetterPrizeEntryView.Build);
    }
}
