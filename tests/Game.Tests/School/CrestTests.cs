using static Game.SchoolCrest;

namespace Tests;

/// <summary>The crest as the server lists it, and as the game designs it.</summary>
public sealed class CrestTests
{
    public static TheoryData<string?, string> Lists => new()
    {
        // type and kind of each element; then texture, gradient, shape, accessory, emblem
        { null, "1 1 1 1 1" },
        { "", "1 0 1 1 1" },
        { "1.3 3.7", "1 3 3 1 1" },
        { "3.1 3.0", "1 0 1 1 1" },
        { "0.5 6.5 2.6 4.2 5.10 1.2 1.4 3.1", "6 4 4 2 10" },
    };

    [Theory, MemberData(nameof(Lists))]
    public void A_list_of_elements_makes_a_crest_and_back(string? elements, string kinds)
    {
        var crest = FromArray(elements?.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Element).ToArray());
        Assert.Equal(kinds, KindsOf(crest));
        Assert.Equal(kinds, KindsOf(FromArray(crest.ToArray())));
        AssertDependentPartsFollow(crest);
    }

    [Fact]
    public void The_server_gets_the_elements_in_a_fixed_order_and_the_shade_as_on_or_off() =>
        Assert.Equal(["2.5", "3.1", "1.4", "4.2", "5.9"],
            new SchoolCrest(5, true, 4, 2, 9).ToArray().Select(element => $"{element.Type}.{element.Kind}"));

    [Theory]
    [InlineData(true, "1 4 4 1 1")]
    [InlineData(false, "1 0 4 1 1")]
    public void A_new_shape_takes_what_depends_on_it_along(bool hasGradient, string kinds)
    {
        var crest = new SchoolCrest(1, hasGradient, 1, 1, 1);
        crest.SetShape(4);
        Assert.Equal(kinds, KindsOf(crest));
        AssertDependentPartsFollow(crest);
    }

    static SchoolCrestElement Element(string element)
    {
        var numbers = element.Split('.').Select(byte.Parse).ToArray();
        return new() { Type = numbers[0], Kind = numbers[1] };
    }

    static string KindsOf(SchoolCrest crest)
    {
        CrestPart[] parts = [crest.TexturePart, crest.GradientPart, crest.ShapePart, crest.AccessoryPart, crest.EmblemPart];
        return string.Join(' ', parts.Select(part => part.Kind));
    }

    static void AssertDependentPartsFollow(SchoolCrest crest)
    {
        Assert.Equal((crest.ShapePart.Kind, crest.ShapePart.Kind), (crest.MaskPart.Kind, crest.AccessoryPart.ShapeKind));
        Assert.Same(crest.TexturePart, crest.MaskPart.SubTexture);
        Assert.Same(crest.GradientPart, crest.MaskPart.SubGradient);
    }
}
