using Server;

namespace Tests;

public sealed class TableTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("tables").FullName;

    public TableTests()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Data")))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
    }

    [Theory]
    [InlineData("levels.json", "\"Level\": 2,", "\"Level\": 2", "line 3")]
    [InlineData("levels.json", "\"Level\": 2,", "\"Level\": \"two\",", "$[1].Level")]
    [InlineData("levels.json", "\"Level\": 2,", "", "missing required properties including: 'Level'")]
    [InlineData("levels.json", "\"Level\": 2,", "\"Level\": 2, \"Level\": 2,", "Duplicate")]
    [InlineData("levels.json", "{\"Level\": 2,", "null, {\"Level\": 2,", "line 3: A table may not hold null")]
    [InlineData("levels.json", "\"Level\": 2,", "\"Level\": 7,", "level 7 is out of order")]
    [InlineData("events.json", "\"Phase\": \"Night\"", "\"Phase\": \"Dusk\"", "$.Events[0].Phases[1].Phase")]
    [InlineData("events.json", "\"Night\", \"Seconds\"", "\"Night\", \"Secnds\"", "Night of PARTY needs either Seconds or WaitsForPlayer")]
    [InlineData("events.json", "\"Round\": 3", "\"Round\": 2", "SHAFT has a phase twice")]
    [InlineData("promocodes.json", "[3, 0, 2]", "[3, 0]", "ODDSOCKS gives the unknown item [3, 0]")]
    [InlineData("letters.json", "\"Modifier\": 2", "\"Modifier\": 99", "gives the unknown modifier 99")]
    [InlineData("start.json", "\"14\": 2", "\"99\": 2", "New gives the unknown spell")]
    public void A_broken_row_names_its_file_and_the_reason(string file, string sound, string broken, string reason)
    {
        var path = Path.Combine(folder, file);
        File.WriteAllText(path, File.ReadAllText(path).Replace(sound, broken));

        var message = Assert.Throws<BrokenTableException>(() => Tables.LoadAll(folder)).Message;

        Assert.StartsWith($"Data/{file}", message);
        Assert.Contains(reason, message);
    }

    [Fact]
    public void A_missing_table_is_named()
    {
        File.Delete(Path.Combine(folder, "potions.json"));
        Assert.StartsWith("Data/potions.json", Assert.Throws<BrokenTableException>(() => Tables.LoadAll(folder)).Message);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
