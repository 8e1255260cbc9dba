namespace Engine;

public static class PicturesAhead
{
    /// <summary>Fetches the pixels of everything on an object beside other work, so that its first frame need not wait for them.</summary>
    public static void PreparePictures(this SceneObject item)
    {
        foreach (var picture in item.All<Graphic>().Select(PictureOf).OfType<Picture>().DistinctBy(static picture => picture.File)) picture.Prepare();
    }

    static Picture? PictureOf(Graphic graphic) => graphic switch
    {
        Image image => image.Picture,
        Frame frame => frame.Look,
        Sprite sprite => sprite.Picture,
        _ => null,
    };
}
