/*
 * Builds one capability card; the entry's picture is the last Image found inside the shining
 * frame, so an image added behind it there would be filled instead.
 */
namespace Game;

static class CapabilityEntryView
{
    public static SceneObject Build() =>
        Box("CapabilityEntry")
        [
            Card(height: 456).At(Middle).As(out SceneObject card)
            [
                Shining(null, 206).At(Top, 0, 52).As(out SceneObject picture),
                Label("", Skin.Body, width: 246).At(Top, 0, 286).As(out Text title)
            ],
            new CapabilityEntry { title = title, image = picture.All<Image>().Last(), card = card },
            new Samples(entry => entry.Get<CapabilityEntry>().Setup(new(4, 1)))
        ];
}
