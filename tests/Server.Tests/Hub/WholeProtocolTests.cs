using System.Linq.Expressions;
using System.Reflection;
using System.Text.Json;
using Server;

namespace Tests;

/// <summary>Every call and push of the protocol's interfaces, over a real connection.</summary>
public sealed class WholeProtocolTests : ServerTest
{
    public enum Arguments { Usual, Nothing, Monstrous }

    /// <summary>
    /// Each call must return a result or a refusal with a reason; anything else is a server fault. The next start must find no damage.
    /// </summary>
    [Theory, InlineData(Arguments.Usual), InlineData(Arguments.Nothing), InlineData(Arguments.Monstrous)]
    public void Every_call_is_answered_whatever_it_brings(Arguments kind)
    {
        game.RegisterGuest(hub);
        var calls = typeof(IServer).GetMethods().OrderBy(call => call.Name == nameof(IServer.Logout)).ToList();
        Assert.Equal(193, calls.Count); // no call gets lost unnoticed; a new one raises the number
        var wrong = new List<string>();
        foreach (var call in calls)
        {
            var answer = (Task)call.Invoke(hub, [.. call.GetParameters().Select(parameter => Argument(parameter.ParameterType, kind))])!;
            game.WaitUntil(() => answer.IsCompleted);
            if (answer.Exception?.InnerException?.Message is { } reason && !reason.Contains("$REASON:ServerError/P_"))
                wrong.Add($"{call.Name}: {reason}");
        }
        Assert.Empty(wrong);
        server.Restart();
        Assert.Empty(server.LoadProblems);
    }

    [Fact]
    public void Every_push_is_heard_with_all_that_it_brings()
    {
        var hub = game.ConnectAnother(); // no game listens on this connection, so nothing modifies the records
        game.RegisterGuest(hub);
        var (me, samples) = (game.Wait(hub.WhoAmI()), new SampleValues());
        var (sent, heard) = (new List<object[]>(), new List<object[]>());
        foreach (var push in typeof(IClient).GetMethods())
        {
            Listen(hub, push, heard);
            sent.Add([push.Name, .. push.GetParameters().Select(parameter => samples.Value(parameter.ParameterType))]);
        }
        Assert.Equal(130, sent.Count); // as for the calls

        foreach (var push in sent)
        {
            var arguments = push.Skip(1).Select(argument => JsonSerializer.Serialize(argument, WireFormat.Options));
            Assert.Equal("sent", server.Do($"push {me} {push[0]} {string.Join(", ", arguments)}"));
        }
        game.WaitUntil(() => heard.Count == sent.Count);
        Assert.Equivalent(sent, heard, strict: true);
    }

    [Theory]
    [InlineData("give 1001 0 0 -5")]
    [InlineData("give me 1 1 1")]
    [InlineData("push all OnLevelChanged 300")]
    [InlineData("push all OnLevelChanged [")]
    public void A_slip_at_the_console_is_answered_and_ends_nothing(string typed) => Assert.NotEmpty(server.Do(typed));

    static object? Argument(Type type, Arguments kind) => kind switch
    {
        Arguments.Usual => new SampleValues().Value(type),
        Arguments.Nothing => type.IsValueType ? Activator.CreateInstance(type) : null,
        _ when type == typeof(string) => new string('\u202e', 1000),
        _ when type == typeof(double) => 1e300,
        _ when type.GetField("MinValue") is { } least => least.GetValue(null),
        _ when type.GetElementType() is { } element && !element.IsClass => Array(element, Argument(element, kind)!),
        _ => new SampleValues().Value(type),
    };

    static Array Array(Type element, object value)
    {
        var array = System.Array.CreateInstance(element, 1000);
        for (var i = 0; i < array.Length; i++) array.SetValue(value, i);
        return array;
    }

    /// <summary>Subscribes to the hub's event for this push.</summary>
    static void Listen(ILocalHub hub, MethodInfo push, List<object[]> heard)
    {
        var news = typeof(ILocalHub).GetEvent("Evt" + push.Name)!;
        var arguments = push.GetParameters().Select(parameter => Expression.Parameter(parameter.ParameterType)).ToArray();
        var values = arguments.Select(argument => Expression.Convert(argument, typeof(object))).Prepend<Expression>(Expression.Constant(push.Name));
        var add = Expression.Call(Expression.Constant(heard), nameof(heard.Add), [], Expression.NewArrayInit(typeof(object), values));
        news.AddEventHandler(hub, Expression.Lambda(news.EventHandlerType!, add, arguments).Compile());
    }
}
