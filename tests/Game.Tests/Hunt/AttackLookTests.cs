using Server;

namespace Tests;

public sealed class AttackLookTests
{
    /// <summary>Lists what a new kind of attack still lacks. Other tests find a sound without a track and a missing translation.</summary>
    [Fact]
    public void Every_attack_of_the_server_can_be_seen_and_heard()
    {
        Language.Use(Language.Fallback);
        var table = Tables.LoadAll().OfType<AttackTable>().Single();
        Assert.Empty(table.Attacks.Select(row => row.Kind).Concat(table.Spells.Select(row => row.Kind)).SelectMany(MissingFor));
        Assert.Equal(AttackLook.All.Length, AttackLook.All.DistinctBy(look => look.Kind).Count());
    }

    static IEnumerable<string> MissingFor(byte kind)
    {
        if (AttackLook.Of(kind) is null) yield return $"attack {kind} has no row in AttackLook";
        if (Language.Find(AttackLook.NameOf(kind).Name) is null) yield return $"attack {kind} has no name {AttackLook.NameOf(kind).Name}";
        foreach (var folder in (string[])["Attacks", "AttacksOff"])
            if (Picture.Find($"Visuals/{folder}/Sprites/{kind}") is null) yield return $"attack {kind} has no picture in Visuals/{folder}";
    }
}
