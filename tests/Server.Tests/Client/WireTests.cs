namespace Tests;

/// <summary>How the client reads answers and pushes that another server may write differently from ours.</summary>
public sealed class WireTests : IDisposable
{
    readonly ScriptedServer server = new();
    readonly GameClient game;
    readonly List<string> shownErrors = [];

    public WireTests()
    {
        game = new GameClient(server.Address);
        game.Hub.Error += shownErrors.Add;
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData(""" "result":"soup" """)]
    [InlineData(""" "result":null """)]
    [InlineData(""" "result":{"a":1} """)]
    [InlineData(""" "result":1e30 """)]
    [InlineData(""" "headers":{} """)]
    [InlineData(""" "result":5,"error":{"code":7} """)]
    public void An_answer_that_cannot_be_converted_fails_its_call_and_shows_nothing(string members)
    {
        Assert.True(Answer(game.Hub.WhoAmI(), members).IsFaulted);
        Assert.Empty(shownErrors);
    }

    [Theory]
    [InlineData(""" "result":true,"error":null """)]
    [InlineData(""" "error":"","result":true """)]
    [InlineData(""" "result":"True" """)]
    [InlineData(""" "result":1 """)]
    public void Without_an_error_text_the_result_is_read(string members)
    {
        Assert.True(game.Wait(Answer(game.Hub.AttackMonster(1, 2, 3), members)));
        Assert.Empty(shownErrors);
    }

    [Theory]
    [InlineData(""" "result":null,"error":"$REASON:Why$" """)]
    [InlineData(""" "error":"$REASON:Why$","result":null """)]
    [InlineData(""" "error":"$REASON:Why$","result":true """)]
    public void An_error_text_wins_over_the_result(string members)
    {
        Assert.Equal("$REASON:Why$", Answer(game.Hub.AttackMonster(1, 2, 3), members).Exception?.InnerException?.Message);
        Assert.Equal(["$REASON:Why$"], shownErrors);
    }

    [Fact]
    public void A_call_without_a_result_ignores_any_value() =>
        Assert.True(Answer(game.Hub.Logout(), """ "result":[{}],"error":null """).IsCompletedSuccessfully);

    [Fact]
    public void Members_of_records_are_converted_too()
    {
        var call = game.Hub.GetAccountsData([1]);
        var account = game.Wait(Answer(call, """ "result":[{"Id":9007199254740993.0,"Name":123,"Guest":"true","Level":"5.0"}] """))[0];
        Assert.Equal((9007199254740993, "123", true, 5), (account.Id, account.Name, account.Guest, (int)account.Level));
    }

    [Fact]
    public void Push_arguments_are_converted_unless_out_of_range()
    {
        var heard = new List<string>();
        game.Hub.EvtOnLevelChanged += level => heard.Add($"{level}");
        game.Hub.EvtOnSpecialPremiumStoreGoodsAvailable += (product, platform, on, after) => heard.Add($"{product} {platform} {on} {after}");
        string[] levels = ["5.0", "256", "-1", "\"six\"", "[7]", "true", "7.8", "\"9\""];

        server.Say(
        [
            """{"type":1,"invocationId":null,"target":"OnSpecialPremiumStoreGoodsAvailable","arguments":[123,false,"true",6e1]}""",
            .. levels.Select(level => $$"""{"type":1,"target":"OnLevelChanged","arguments":[{{level}}]}""")
        ]);

        game.WaitUntil(() => heard.Contains("9"));
        Assert.Equal(["123 false True 60", "5", "1", "8", "9"], heard);
    }

    T Answer<T>(T call, string members) where T : Task
    {
        server.Say($$"""{"type":3,"invocationId":"1",{{members}}}""");
        game.WaitUntil(() => call.IsCompleted);
        return call;
    }
}
