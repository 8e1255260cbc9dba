using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Server;

namespace Tests;

/// <summary>
/// world-version-1.json was saved by an earlier server and must never be regenerated. It holds a guest, and a registered
/// player who has used every feature of that time. world-values.json holds each value that was ever saved, whatever that is.
/// </summary>
public sealed class OldWorldTests : IDisposable
{
    const string AllValues = "world-values.json";
    const string GuestKey = "EEAFB17E06D92A45B2A363906A16C76A5FEDE4438CAB2B72826CBB8B35563622";
    static readonly DateTimeOffset SavedAt = DateTimeOffset.Parse("2026-12-26T18:53:08Z", null);

    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly FakeTimeProvider time = new(SavedAt);
    readonly GameServer server;

    public OldWorldTests()
    {
        var file = Path.Combine(folder, "world.json");
        File.WriteAllText(file, Fixture());
        File.SetLastWriteTimeUtc(file, SavedAt.UtcDateTime);
        server = Task.Run(() => GameServer.StartAsync(file, new() { Time = time })).GetAwaiter().GetResult();
    }

    [Fact]
    public void Every_saved_value_is_loaded()
    {
        Assert.Empty(server.LoadProblems);
        lock (server.World.Lock) AssertKept(JsonNode.Parse(Fixture())!["Value"], JsonSerializer.SerializeToNode(server.World));
    }

    /// <summary>
    /// New values are added to the file, and the old ones never change. What gets another name must also be read by the old one. What is saved no
    /// more is taken out of the file by hand.
    /// </summary>
    [Fact]
    public void Every_value_that_was_ever_saved_is_still_read()
    {
        var (saved, added) = (JsonNode.Parse(Fixture(AllValues))!, new List<string>());
        var read = saved.Deserialize<World>()!;
        Assert.True(read.Players.Unreadable is [], string.Join("; ", read.Players.Unreadable));
        AssertKept(saved, JsonSerializer.SerializeToNode(read));
        AddNew(JsonSerializer.SerializeToNode(Sample()), saved, added);
        if (added.Count > 0) File.WriteAllText(PathOf(AllValues), saved.ToJsonString());
        Assert.True(added.Count == 0, $"{AllValues} has got new values, and belongs to the change that saves them: {string.Join(", ", added)}");
    }

    [Fact]
    public void It_gets_the_neighbours_and_is_as_old_as_its_first_player()
    {
        lock (server.World.Lock)
            Assert.Equal((60, server.World.Players[0].CreatedAt), (server.Service<Neighbours>().All.Count, server.World.Neighbourhood.FoundedAt));
    }

    [Fact]
    public void Its_players_log_in_and_play_on()
    {
        using var game = new GameClient(server.Address);
        var hub = game.Hub;
        Assert.Equal(ReasonCode.Ok, game.Wait(hub.AuthorizeKey("guest-1001@.", "device", GuestKey)));
        Assert.Equal(ReasonCode.Ok, game.Wait(hub.Authorize("hazel@example.com", "nettle42")));
        Assert.Equal(PromocodeResult.AlreadyAccepted, game.Wait(hub.CheckPromocodeGift("ODDSOCKS")));

        var (potionId, missionId, modifierExpired, monsterReturned) = (0L, 0L, false, false);
        hub.EvtOnPotionBrewed += potion => potionId = potion.Id;
        hub.EvtOnMissionAccomplished += mission => missionId = mission.Id;
        hub.EvtOnModifierUnappliedFromItem += (_, _) => modifierExpired = true;
        hub.EvtOnMonsterStatusChanged += monster => monsterReturned = monster.Status == MonsterStatus.InactivePersonal;
        game.Wait(Task.Run(() => time.Advance(TimeSpan.FromHours(9))));
        game.WaitUntil(() => potionId != 0 && missionId != 0 && modifierExpired && monsterReturned);

        Assert.True(game.Wait(hub.SellBrewedPotion(potionId)));
        Assert.True(game.Wait(hub.ClaimMissionReward(missionId)));
        Assert.True(game.Wait(hub.ClaimAllLetterPrizes()));
    }

    public void Dispose()
    {
        Task.Run(async () => await server.DisposeAsync()).GetAwaiter().GetResult();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The loaded world may have more properties than the saved one, but none may be missing or different.</summary>
    static void AssertKept(JsonNode? saved, JsonNode? loaded)
    {
        if (saved is JsonObject properties)
            foreach (var (name, value) in properties) AssertKept(value, loaded?[name]);
        else if (saved is JsonArray elements)
            for (var i = 0; i < elements.Count; i++) AssertKept(elements[i], loaded?[i]);
        else if (saved is JsonValue value && value.TryGetValue(out DateTimeOffset date)) Check(date == (DateTimeOffset?)loaded);
        else Check(JsonNode.DeepEquals(saved, loaded));

        void Check(bool isKept) => Assert.True(isKept, $"{saved?.GetPath()} was {saved} and is now {loaded?.ToString() ?? "lost"}");
    }

    static World Sample()
    {
        var samples = new SampleValues(length: 1);
        var world = (World)samples.Value(typeof(World));
        world.Players.Add((Player)samples.Value(typeof(Player)));
        return world;
    }

    static void AddNew(JsonNode? now, JsonNode? saved, List<string> added)
    {
        if (now is JsonArray elements && saved is JsonArray { Count: > 0 }) AddNew(elements[0], saved[0], added);
        if (now is not JsonObject properties || saved is not JsonObject known) return;
        foreach (var (name, value) in properties)
            if (known.ContainsKey(name)) AddNew(value, known[name], added);
            else
            {
                known[name] = value?.DeepClone();
                added.Add(known[name]!.GetPath());
            }
    }

    static string Fixture(string name = "world-version-1.json") => File.ReadAllText(PathOf(name));

    static string PathOf(string name, [CallerFilePath] string source = "") => Path.Combine(Path.GetDirectoryName(source)!, name);
}
