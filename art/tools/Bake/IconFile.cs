using SkiaSharp;
using Svg.Skia;

namespace Bake;

/// <summary>The "icon" command: draws a square SVG file into a Windows icon, whose images are PNG files behind a table.</summary>
static class IconFile
{
    const int HeaderSize = 6, EntrySize = 16;
    static readonly int[] Sizes = [16, 24, 32, 48, 64, 256];

    public static int Run(string source, string file)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(source) ?? throw new InvalidDataException($"{source} cannot be read");
        using var writer = new BinaryWriter(File.Create(file));
        foreach (short word in (short[])[0, 1, (short)Sizes.Length]) writer.Write(word); // 1 is an icon
        var images = Array.ConvertAll(Sizes, size => Draw(picture, size));
        var offset = HeaderSize + Sizes.Length * EntrySize;
        foreach (var (size, image) in Sizes.Zip(images))
        {
            writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]); // 256 is written as 0; one plane of 32 bits
            writer.Write(image.Length);
            writer.Write(offset);
            offset += image.Length;
        }
        foreach (var image in images) writer.Write(image);
        return 0;
    }

    static byte[] Draw(SKPicture picture, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(size / picture.CullRect.Width);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
