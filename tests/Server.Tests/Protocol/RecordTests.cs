using System.Text.Json;

namespace Tests;

/// <summary>Serialization of the protocol's records.</summary>
public sealed class RecordTests
{
    /// <summary>Every record that a call or a push can carry.</summary>
    public static TheoryData<Type> All => [.. typeof(AccountData).Assembly.GetExportedTypes().Where(IsRecord).OrderBy(type => type.Name)];

    [Theory, MemberData(nameof(All))]
    public void Every_member_arrives_as_it_was_sent(Type record)
    {
        Assert.NotEmpty(record.GetProperties());
        var sent = new SampleValues().Value(record);
        var text = JsonSerializer.Serialize(sent, record, WireFormat.Options);
        Assert.Equivalent(sent, JsonSerializer.Deserialize(text, record, WireFormat.Options), strict: true);

        using var message = JsonDocument.Parse(text);
        var names = message.RootElement.EnumerateObject().Select(member => member.Name);
        Assert.Equal(record.GetProperties().Select(member => member.Name).Order(), names.Order());
    }

    [Fact]
    public void Bytes_and_enumerations_travel_as_numbers_and_what_the_client_keeps_for_itself_does_not_travel()
    {
        var account = JsonSerializer.Serialize(new AccountData { GatherWeedsPads = [1, 0, 2], MyKeeper = null }, WireFormat.Options);
        Assert.Contains("\"GatherWeedsPads\":[1,0,2],\"MyKeeper\":null", account);

        var monster = JsonSerializer.Serialize(new Monster { Status = MonsterStatus.LockedTeam, Received = DateTime.Now }, WireFormat.Options);
        Assert.Contains("\"Status\":7", monster);
        Assert.DoesNotContain("Received", monster);
    }

    [Fact]
    public void What_is_left_out_or_null_is_empty_and_what_is_unknown_is_passed_over()
    {
        var account = JsonSerializer.Deserialize<AccountData>(
            """{"id":"9007199254740993","name":null,"Balance":null,"LoungeItems":null,"MyKeeper":null,"NextYear":{"a":[1]}}""", WireFormat.Options)!;

        Assert.Equal((9007199254740993, ""), (account.Id, account.Name));
        Assert.Equal(0, account.Balance.Ingame);
        Assert.Empty(account.LoungeItems);
        Assert.Empty(account.StoreroomItems);
        Assert.Null(account.MyKeeper);
    }

    [Theory]
    [InlineData(CardElement.Fire, 5, true)]
    [InlineData(CardElement.Fire, 4, false)]
    [InlineData(CardElement.Rain, 99, false)]
    public void A_brew_is_right_when_it_is_what_was_wanted_and_strong_enough(CardElement second, int power, bool isRight)
    {
        var wanted = new AlchemyResult { primaryElement = CardElement.Air, secondaryElement = CardElement.Fire, totalPower = 5 };
        var brewed = new AlchemyResult { primaryElement = CardElement.Air, secondaryElement = second, totalPower = power };
        Assert.Equal(isRight, brewed.Success(wanted));
    }

    static bool IsRecord(Type type) =>
        type is { IsClass: true, IsAbstract: false, IsGenericType: false } && type.GetConstructor([]) is not null;
}
