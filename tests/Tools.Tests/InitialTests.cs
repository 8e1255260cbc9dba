using Initials;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Tools.Tests;

public class InitialTests
{
    /// <summary>Each case declares one member that begins as it must; with the other initial it is rejected.</summary>
    [Theory]
    [InlineData("class Shop : Component", "public int price { get; init; }")]
    [InlineData("class Shop : Component", "public required int price { get; set; }")]
    [InlineData("class Shop : Component", "protected int price { get; private set; }")]
    [InlineData("class Shop : Component", "public int Price { get; set; }")]
    [InlineData("class Shop : Component", "public int Price { get; private set; }")]
    [InlineData("class Shop : Component", "protected int Price => 1;")]
    [InlineData("class Shop : Component", "protected void Price() { }")]
    [InlineData("class Shop : Component", "protected const int Price = 1;")]
    [InlineData("class Shop : SettingsTemplate", "public int price { get; init; }")]
    [InlineData("class Shop : IEventProvider", "public EVEvent? Price;")]
    [InlineData("static class Shop", "public static int Price { get; set; }")]
    [InlineData("record Shop(int sum, int price)", "")]
    [InlineData("record Shop(int Sum, int Price)", "")]
    [InlineData("class Shop", "int sum; public int Sum; public int Price { get; init; }")]
    [InlineData("class Shop", "public int sum; public int Price => 1;")]
    public async Task TheInitialTellsWhatAMemberIsFor(string type, string members)
    {
        var code = $"{type} {{ {members} }}";
        var flipped = code.Contains("Price") ? code.Replace("Price", "price") : code.Replace("price", "Price");

        Assert.Empty(await ErrorsIn(code));
        Assert.Equal(["TW005"], await ErrorsIn(flipped));
    }

    /// <summary>Names of base classes and interfaces are judged where they are declared, and private names never.</summary>
    [Theory]
    [InlineData("interface IPriced { int price { get; } } class Shop : Component, IPriced { public int price => 1; }")]
    [InlineData("class Shop : Component { int Price { get; init; } int sum => 1; void sell() { } }")]
    public async Task NamesThatAreNotChosenHereMayBeginEitherWay(string code) => Assert.Empty(await ErrorsIn(code));

    static async Task<IEnumerable<string>> ErrorsIn(string code)
    {
        var game = TinyGame.Compile(("Shop/Shop.cs", $"namespace Game; {code}"));
        var errors = await game.WithAnalyzers([new InitialCheck()]).GetAnalyzerDiagnosticsAsync();
        return errors.Select(error => error.Id);
    }
}
