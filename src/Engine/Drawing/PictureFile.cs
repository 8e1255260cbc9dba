using SkiaSharp;

namespace Engine;

/// <summary>Reads baked pictures without their index.</summary>
static class PictureFile
{
    /// <summary>Decodes a picture. If its file is missing or damaged, logs the error and returns null.</summary>
    public static SKImage? Load(string path)
    {
        var file = Path.Combine(PictureIndex.Folder, PictureIndex.FileOf(path));
        try { return Decode(file); }
        catch (Exception fault)
        {
            Log.Error($"Picture file {file}", fault);
            return null;
        }
    }

    static SKImage Decode(string file)
    {
        using var data = SKData.CreateCopy(File.ReadAllBytes(file));
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("This is no picture");
        var pixels = new PixelMemory(new(codec.Info.Width, codec.Info.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        if (codec.GetPixels(pixels.Info, pixels.Address) == SKCodecResult.Success) return pixels.ToImage();
        pixels.Free();
        throw new InvalidDataException("The picture is cut off or damaged");
    }
}
