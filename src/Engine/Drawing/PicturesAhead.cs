namespace Engine;

public static class PicturesAhead
{
    /// <summary>Loads the pictures of an object and its descendants in the background, so that their first frame does not stall.</summary>
    public static void PreparePictures(this SceneObject item)
    {
        foreach (var picture in item.All<Graphic>().SelectMany(PicturesOf).Distinct()) picture.Prepare();
    }

    static IEnumerable<Picture> PicturesOf(Graphic graphic) => graphic switch
    {
        Image { Picture: { } picture } => [picture],
        Frame { Look: { } look } => [look],
        Sprite { Picture: { } picture } => [picture],
        Figure figure => figure.Pictures,
        _ => [],
    };
}
