/*
 * Founds and changes a school through the hub and compares coins, gems and stored data with the
 * prices shown beforehand. `Crest` builds a complete crest, and `Shown` adds up what the store
 * asks for chosen parts, which is nothing for parts already owned. Prices must therefore be read
 * before the purchase. The refusal test runs one list of faults against both founding and
 * changing.
 */
using Server;
using Part = RPC.SchoolCrestElement;

namespace Tests;

public sealed class FoundingTests : SchoolTest
{
    [Fact]
    public void A_school_costs_what_was_shown_and_a_new_shape_brings_its_shade()
    {
        // The open application must be withdrawn by the founding, which the expected events show.
        game.Wait(hub.JoinSchool(ClosedSchool));
        var wanted = Wanted();
        wanted.Crest = Crest(shape: 2, texture: 2, gradient: 1);
        (wanted.Glory, wanted.Level, wanted.MasterUserId) = (9999, 10, 201);
        // The crest asks for gradient 1, but the new shape 2 brings gradient 2, so that is the one
        // to be counted.
        var price = game.Wait(hub.GetSchoolCreationPrice()).Ingame + Shown((Part.Shape, 2), (Part.Texture, 2), (Part.Gradient, 2));
        Assert.Equal(1500 + 400 + 200, price);
        var coins = Coins;
        Assert.True(game.Wait(hub.CreateSchool(wanted)));
        // Level 1 and no glory, although the request claimed level 10 and 9999 glory: these fields
        // are not taken from the client.
        Assert.Equal((coins - price, 1, 0L, "Soup"), (Coins, Mine.Level, Mine.Glory, Mine.Name));
        Assert.Equal([$"{me} applied to {ClosedSchool}", $"{me} no longer applies to {ClosedSchool}", "Soup was founded"], heard);

        coins = Coins;
        // The parts now belong to the school, so using them again costs nothing.
        Assert.Equal(0, Shown((Part.Shape, 2), (Part.Texture, 2), (Part.Gradient, 2)));
        // The sixty line breaks are stored as one space, which the last assertion confirms.
        wanted.Announcement = $"Bring{new string('\n', 60)}a spoon.";
        Assert.True(game.Wait(hub.UpdateSchool(wanted)));
        Assert.Equal(coins, Coins);

        var gems = Gems;
        (wanted.Name, wanted.Crest) = ("Stew", Crest(shape: 3, texture: 2, gradient: 1));
        // Shape 3 brings gradient 3 in the same way, and the owned texture adds nothing to the
        // 600. The new name is paid in gems, apart from the coins.
        price = Shown((Part.Shape, 3), (Part.Texture, 2), (Part.Gradient, 3));
        Assert.Equal(600, price);
        Assert.True(game.Wait(hub.UpdateSchool(wanted)));
        Assert.Equal((coins - price, gems - game.Wait(hub.GetRenameSchoolPrice()).Premium), (Coins, Gems));
        server.Restart();
        Assert.Equal(("Stew", "Bring a spoon."), Ask(world => (world.Schools[^1].Name, world.Schools[^1].Announcement)));
    }

    [Fact]
    public void What_a_school_may_not_be_is_refused_when_it_is_founded_and_when_it_is_changed()
    {
        (ServerError Reason, Action<UserSchool> Change)[] faults =
        [
            (ServerError.P_SchoolNameEmptyLK, school => school.Name = "!"),
            (ServerError.P_SchoolNameEmptyLK, school => school.Name = new('a', 31)),
            (ServerError.P_SchoolNameExistsLK, school => school.Name = "nan's kitchen "),
            (ServerError.P_SchoolNameExistsLK, school => school.Name = "Nan's\u00A0kit\u200Bchen"),
            (ServerError.P_InvalidSchoolLevelLK, school => school.MinCandidateLevel = 0),
            (ServerError.P_InvalidSchoolLevelLK, school => school.MinCandidateLevel = 11),
            (ServerError.P_InvalidSchoolLevelLK, school => school.Crest = []),
            (ServerError.P_InvalidSchoolLevelLK, school => school.Crest = [null!, .. school.Crest[1..]]),
            (ServerError.P_InvalidSchoolLevelLK, school => school.Crest = [.. school.Crest, new() { Type = Part.Emblem, Kind = 1 }]),
            (ServerError.P_InvalidSchoolLevelLK, school => school.Crest = Crest(shape: 5)), // unknown
            (ServerError.P_InvalidSchoolLevelLK, school => school.Crest = Crest(texture: 6)), // from level 2
        ];
        // The list covers unreadable or overlong names, names that differ from a taken one merely
        // in case, spaces or invisible characters, levels outside 1 to 10, and crests with
        // missing, doubled, unknown or locked parts. `Found` comes in between because a change
        // needs a school.
        AllRefused(hub.CreateSchool);
        Found();
        AllRefused(hub.UpdateSchool);

        // This much glory reaches level 2, so texture 6, refused a moment ago, is now accepted.
        server.Do("glory me 600");
        var wanted = Wanted();
        wanted.Crest = Crest(texture: 6);
        Assert.True(game.Wait(hub.UpdateSchool(wanted)));
        // With an empty balance the unlocked texture 5 is refused for its price and no longer for
        // the level.
        server.Change(world => world.Player(me)!.Data.Balance = new());
        wanted.Crest = Crest(texture: 5);
        Refuses(ServerError.P_InsufficientFundsLK, hub.UpdateSchool(wanted));

        void AllRefused(Func<UserSchool, Task> call)
        {
            foreach (var (reason, change) in faults)
            {
                // Each call gets a fresh request with a single fault, so the reason cannot come
                // from an earlier one.
                var wanted = Wanted();
                change(wanted);
                Refuses(reason, call(wanted));
            }
            // One character over the limit is answered with a message in an exception and not with
            // a `ServerError`, so `Refuses` is not used here.
            var late = Wanted();
            late.Announcement = new('a', UserSchool.MaxAnnouncementLength + 1);
            var refused = call(late);
            game.WaitUntil(() => refused.IsCompleted);
            Assert.Contains(Refusal.LongAnnouncement, refused.Exception?.InnerException?.Message);
        }
    }

    /// <summary>
    /// The defaults give a valid crest for a new school, so a test names just the parts it is
    /// about.
    /// </summary>
    static Part[] Crest(byte shape = 1, byte texture = 1, byte gradient = 0) =>
    [
        new() { Type = Part.Texture, Kind = texture }, new() { Type = Part.Gradient, Kind = gradient }, new() { Type = Part.Shape, Kind = shape },
        new() { Type = Part.Accessory, Kind = 1 }, new() { Type = Part.Emblem, Kind = 1 },
    ];

    /// <summary>The coins that the crest store asks for these parts.</summary>
    double Shown(params (byte Type, byte Kind)[] parts) =>
        game.Wait(hub.GetStoreCrestElements()).Where(part => parts.Contains((part.Type, part.Kind))).Sum(part => part.Price.Ingame);
}
