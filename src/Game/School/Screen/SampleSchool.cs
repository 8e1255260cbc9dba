/*
 * Holds invented schools and converts them to the UserSchool records that the school UI takes.
 * Records converts the whole of All in order, through each sample's Record property, which builds
 * a new object at every call.
 */
namespace Game;

/// <summary>An example school for the gallery.</summary>
sealed record SampleSchool(
    string Name, SchoolCrest Crest, byte Level, long Glory, double Power, int Members, int Seats, byte MinimumLevel,
    string Master, string Announcement)
{
    /// <summary>
    /// After the first crest, 7, 5200, 12340, 14, 25 and 3 are level, glory, power, members, seats
    /// and minimum level.
    /// </summary>
    public static readonly SampleSchool[] All =
    [
        new("The Third Bubble", new(4, true, 1, 3, 2), 7, 5200, 12340, 14, 25, 3, "Old Burdock", "We wait for it. Soup on Thursdays."),
        new("Twigg & Daughters", new(3, true, 4, 2, 4), 5, 2900, 9870, 11, 20, 1, "Sorrel Twigg", "Bring your own stool."),
        new("Odd Sock Society", new(2, false, 2, 1, 7), 4, 1800, 7415, 9, 15, 2, "Marrow Jack", "Members wear two different socks. We check."),
        new("Nan's Kitchen", new(6, true, 1, 1, 9), 3, 950, 5060, 12, 15, 1, "Nan Fenwick", "Wash your hands, then your cauldron."),
        new("Quiet Please", new(1, true, 3, 4, 8), 3, 880, 4820, 7, 12, 4, "Mallow Grubb", "…"),
        new("The Crooked Handle", new(5, false, 1, 5, 3), 2, 400, 2310, 6, 12, 1, "Hobbin Reed", "Learners welcome. Helmets too.")
    ];

    public static UserSchool[] Records => Array.ConvertAll(All, school => school.Record);

    /// <summary>
    /// The id is the place in All plus one: the first sample gets 1, and one that isn't in All
    /// would get 0. Records compare by value, so two equal samples would share an id.
    /// </summary>
    public UserSchool Record => new()
    {
        MasterUserId = Array.IndexOf(All, this) + 1,
        Name = Name,
        Crest = Crest.ToArray(),
        Level = Level,
        Glory = Glory,
        TotalPower = Power,
        MemberCount = Members,
        MaxMemberCount = Seats,
        MinCandidateLevel = MinimumLevel,
        MasterName = Master,
        Announcement = Announcement,
    };
}
