namespace Engine;

public static class PicturesAhead
{
    /// <summary>Loads the pictures of an object and its descendants in the background, so that their first frame does not stall.</summary>
    public static void PreparePictures(this SceneObject item)
    {
        foreach (var picture in item.All<Graphic>().Select(PictureOf).OfType<Picture>().Distinct()) picture.Prepare();
    }

    static Picture? PictureOf(Graphic graphic) => graphic switch
    {
        Image image => image.Picture,
        Frame frame => frame.Look,
        Sprite sprite => sprite.Picture,
        _ => null,
    };
}
