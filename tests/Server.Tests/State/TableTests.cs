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
    [InlineData("events.json", "\"Round\": 3", "\"Round\": 2", "SHAFT has a phase twice")]
    [InlineData("promocodes.json", "[3, 0, 2]", "[3, 0]", "ODDSOCKS gives the unknown item [3, 0]")]
    [InlineData("letters.json", "\"Modifier\": 2", "\"Modifier\": 99", "gives the unknown modifier 99")]
    [InlineData("start.json", "\"14\": 2", "\"99\": 2", "New gives the unknown spell")]
    [InlineData("letters.json", "Minute 12", "Minute twelve", "letter 21 has the unknown occasion 'Minute twelve'")]
    [InlineData("monsters.json", "\"GameLevel\": 10,", "\"GameLevel\": 11,", "monster 10 is missing")]
    [InlineData("modifiers.json", "\"Kind\": 4,", "\"Kind\": 3,", "modifier 3 is listed twice")]
    [InlineData("items.json", "\"Class\": 2, \"Type\": 0, \"Kind\": 2", "\"Class\": 2, \"Type\": 0, \"Kind\": 1", "item [2, 0, 1] is listed twice")]
    [InlineData("offers.json", "\"Id\": 32,", "\"Id\": 31,", "offer 31 is listed twice")]
    [InlineData("letters.json", "\"Id\": 12,", "\"Id\": 11,", "letter 11 is listed twice")]
    [InlineData("monsters.json", "\"Material\": 4", "\"Material\": 44", "monster 2 gives the unknown material")]
    [InlineData("players.json", "\"Id\": 260", "\"Id\": 259", "neighbour 259 is listed twice")]
    [InlineData("players.json", "\"Id\": 260", "\"Id\": 1001", "neighbour 1001 needs an id from 1 to 1000")]
    [InlineData("players.json", "\"Level\": 10,", "\"Level\": 11,", "neighbour 201 has the unknown level 11")]
    [InlineData("players.json", "\"Parent\": 247", "\"Parent\": 347", "neighbour 260 has the unknown parent 347")]
    [InlineData("players.json", "215, \"Parent\": 0", "215, \"Parent\": 260", "neighbour 241 is its own ancestor")]
    [InlineData("players.json", "\"School\": 0,", "\"School\": 202,", "neighbour 207 is in the unknown school 202")]
    [InlineData("players.json", "[3, 1, 1]", "[3, 9, 1]", "neighbour 201 has the unknown cauldron [3, 9, 1]")]
    [InlineData("players.json", "[3, 1, 1]", "[3, 1, 2]", "neighbour 201 has the unknown cauldron [3, 1, 2]")]
    [InlineData("receipts_item.json", "{\"Kind\": 4,", "{\"Kind\": 44,", "receipt 101 needs the unknown material 44")]
    [InlineData("receipts_spell.json", "{\"Kind\": 4,", "{\"Kind\": 1,", "material 1 of receipt 214 is listed twice")]
    [InlineData("receipts_material.json", "\"DstMaterialKind\": 2", "\"DstMaterialKind\": 22", "receipt 1 gives the unknown material")]
    public void A_broken_row_names_its_file_and_the_reason(string file, string sound, string broken, string reason)
    {
        var path = Path.Combine(folder, file);
        File.WriteAllText(path, File.ReadAllText(path).Replace(sound, broken));

        var message = Assert.Throws<BrokenTableException>(() => Tables.LoadAll(folder)).Message;

        Assert.StartsWith($"Data/{file}", message);
        Assert.Contains(reason, message);
    }

    [Theory]
    [InlineData("missions.json", "RefreshCooldown", "$.RefreshCooldow")] // of the file
    [InlineData("fees.json", "PotionAcceleration", "$.PotionAcceleratio")] // one of several tables in a file
    [InlineData("items.json", "Price", "$[0].Pric")] // of a row
    [InlineData("letters.json", "Prizes", "$.Letters[0].Prize")]
    [InlineData("school.json", "EveryDays", "$.VisitHabits[0].EveryDay")]
    [InlineData("events.json", "WhileAway", "$.Events[2].Phases[3].WhileAwa")]
    [InlineData("modifiers.json", "Ingame", "$[0].Price.Ingam")] // of a record of the protocol
    [InlineData("letters.json", "Season", "Prizes.Seaso")]
    [InlineData("videos.json", "GetWeedPad", "$.Uses")] // a name that is a key
    [InlineData("fees.json", "Craft", "$.ItemSale")]
    [InlineData("items.json", "Shop", "$[1].Source")] // or a value
    [InlineData("fees.json", "Ingame", "$.ExtraWeedPad.Currency")]
    [InlineData("events.json", "SHAFT", "there is no event SHAFT")]
    [InlineData("letters.json", "Level 2", "letter 2 has the unknown occasion")]
    [InlineData("letters.json", "WINTER", "letter 18 has the unknown season")]
    public void A_misspelt_name_names_its_file_and_the_place(string file, string name, string place) =>
        A_broken_row_names_its_file_and_the_reason(file, $"\"{name}\"", $"\"{name[..^1]}\"", place);

    [Fact]
    public void A_missing_table_is_named()
    {
        File.Delete(Path.Combine(folder, "potions.json"));
        Assert.StartsWith("Data/potions.json", Assert.Throws<BrokenTableException>(() => Tables.LoadAll(folder)).Message);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
