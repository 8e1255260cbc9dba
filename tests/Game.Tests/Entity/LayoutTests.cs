/*
 * Checks how layout JSON is read and written: which gaps Read tolerates, which values make it
 * throw, and that Write followed by Read gives equal entries under any decimal separator.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;

namespace Tests;

public sealed class LayoutTests
{
    [Fact]
    public void What_is_left_out_keeps_its_usual_value_and_what_is_unknown_does_not_matter()
    {
        var places = EntityLayoutContainer.Read("""
        {"Container": [{"Class": 5}, {"class": 0, "Layer": -3, "LocalPosition": null, "LocalScale": {"x": 0.5, "y": 2, "z": 1, "w": 7}, "Colour": 1}]}
        """).Container;
        Assert.Equal([new EntityLayout { Class = 5 }, new EntityLayout { Layer = -3, LocalScale = new(0.5f, 2, 1) }], places);
        // A null list, a null document and a path without a layout all give an empty container, so
        // callers need no null check.
        Assert.Empty(EntityLayoutContainer.Read("""{"Container": null}""").Container);
        Assert.Empty(EntityLayoutContainer.Read("null").Container);
        Assert.Empty(EntityLayoutContainer.Find("Visuals/Rooms/Layouts/layout.99").Container);
    }

    /// <summary>
    /// The cases are a vector without z, a class one above 255, a fractional layer, an array as
    /// root and empty text.
    /// </summary>
    [Theory]
    [InlineData("""{"Container": [{"LocalScale": {"x": 1, "y": 1}}]}""")]
    [InlineData("""{"Container": [{"Class": 256}]}""")]
    [InlineData("""{"Container": [{"Layer": 1.5}]}""")]
    [InlineData("""[]""")]
    [InlineData("")]
    public void One_wrong_number_spoils_the_file(string json) => Assert.Throws<JsonException>(() => EntityLayoutContainer.Read(json));

    [Fact]
    public void A_written_layout_reads_back_the_same_also_where_people_write_a_decimal_comma()
    {
        // The clone is needed because the invariant culture itself is read-only and refuses a new
        // separator.
        var culture = CultureInfo.CurrentCulture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = ",";
        // The numbers sit at the edges: the largest class, the smallest int, and floats that need
        // many digits or an exponent.
        EntityLayoutContainer written = new()
        {
            Container =
            [
                new() { Class = 255, LocalPosition = new(1, -0.1f, 1e-7f), LocalScale = new(1 / 3f, 1e20f, 0), Layer = int.MinValue, ViewClass = 3 }
            ]
        };
        var json = written.Write();
        Assert.Contains("\n      \"LocalPosition\": {\n        \"x\": 1.0,", json);
        Assert.Equal(written.Container, EntityLayoutContainer.Read(json).Container);
    }
}
