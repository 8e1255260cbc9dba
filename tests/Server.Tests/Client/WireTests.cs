namespace Tests;

/// <summary>What the client sends, and how it reads answers and pushes that another server may write differently from ours.</summary>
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

    [Fact]
    public void A_call_is_written_with_its_members_in_order()
    {
        Task[] calls = [game.Hub.Logout(), game.Hub.GetPotionParameters(2, [3, 4]), game.Hub.GetAccountsData(null!)];
        foreach (var call in calls) _ = BusyServerCall.GetAsync(call);
        game.WaitUntil(() => server.Heard().Length == 4);
        Assert.Equal(
        [
            """{"type":6}""",
            """{"type":1,"invocationId":"1","nonblocking":false,"target":"Logout","arguments":[]}""",
            """{"type":1,"invocationId":"2","nonblocking":false,"target":"GetPotionParameters","arguments":[2,[3,4]]}""",
            """{"type":1,"invocationId":"3","nonblocking":false,"target":"GetAccountsData","arguments":[null]}""",
        ], server.Heard());
    }

    [Fact]
    public void Messages_are_logged_without_their_values_and_keep_alives_not_at_all()
    {
        var lines = new List<string>();
        Log.Written += Listen;
        try
        {
            _ = game.Hub.WhoAmI();
            var key = game.Hub.RegisterKey("device");
            server.Say(
                """{"type":6}""",
                """{"type":3,"invocationId":"1","result":7}""",
                """{"type":1,"target":"OnEmailChanged","arguments":["old","new"]}""",
                """{"type":3,"invocationId":"2","result":"secret"}""");
            game.Wait(key);
        }
        finally { Log.Written -= Listen; }
        Assert.Equal(["Message OnEmailChanged: [Invocation]", "Message : [Completion] 2"], lines);

        void Listen(LogLevel level, string line)
        {
            if (line.StartsWith("Message ", StringComparison.Ordinal)) lines.Add(line);
        }
    }

    [Theory, InlineData("$REASON:Why$", true), InlineData("Connection closed with an error.", false)]
    public void A_server_that_closes_the_connection_can_give_the_player_a_reason(string error, bool isShown)
    {
        var isClosed = false;
        game.Hub.Reconnecting += _ => isClosed = true;
        server.Say($$"""{"type":7,"error":"{{error}}"}""");
        game.WaitUntil(() => isClosed);
        Assert.Equal(isShown ? [error] : [], shownErrors);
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
    public void A_long_list_of_schools_arrives_with_all_their_crests()
    {
        var schools = string.Join(',', Enumerable.Repeat("""{"Crest":[{},{},{},{},{}]}""", 2000));
        Assert.Equal(2000, game.Wait(Answer(game.Hub.GetSchoolList(), $$""" "result":[{{schools}}] """)).Length);
    }

    [Fact]
    public void Push_arguments_are_converted_unless_out_of_range()
    {
        var heard = new List<string>();
        game.Hub.EvtOnLevelChanged += level => heard.Add($"{level}");
        game.Hub.EvtOnSpecialPremiumStoreGoodsAvailable += (product, platform, on, after) => heard.Add($"{product} {platform} {on} {after}");
        game.Hub.EvtOnSeasonedEventFinished += (id, code, exchanged, parts) => heard.Add($"{code} {exchanged.IsEmpty()} {parts.Length}");
        string[] levels = ["5.0", "256", "-1", "\"six\"", "[7]", "true", "7.8", "\"9\""];

        server.Say(
        [
            """{"type":1,"invocationId":null,"target":"OnSpecialPremiumStoreGoodsAvailable","arguments":[123,false,"true",6e1]}""",
            """{"type":1,"target":"OnSeasonedEventFinished","arguments":[7,"WINTER",null,null]}""",
            .. levels.Select(level => $$"""{"type":1,"target":"OnLevelChanged","arguments":[{{level}}]}""")
        ]);

        game.WaitUntil(() => heard.Contains("9"));
        Assert.Equal(["123 false True 60", "WINTER True 0", "5", "1", "8", "9"], heard);
    }

    T Answer<T>(T call, string members) where T : Task
    {
        server.Say($$"""{"type":3,"invocationId":"1",{{members}}}""");
        game.WaitUntil(() => call.IsCompleted);
        return call;
    }
}
