using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Tools.Tests;

public class RegistryTests
{
    [Theory]
    [InlineData("namespace Game {", "}", "Game.")]
    [InlineData("namespace Game.Editor {", "}", "Game.Editor.")]
    [InlineData("namespace Elsewhere { static class Outer {", "} }", "Elsewhere.Outer.")]
    [InlineData("", "", "")]
    public void ClassesAreRegisteredWhereverTheyAreDeclared(string open, string close, string prefix)
    {
        var (code, errors) = Generate(("Home/Maps/Map.cs", $$"""
            using Game;
            {{open}}
            internal class MapFeature : Feature;
            internal abstract class BaseContext : GameContext;
            internal class MapContext : BaseContext;
            internal class MapActivator : ButtonActivationController;
            internal class MapSettings : SettingsTemplate;
            internal class MapEvents : IEventProvider { [CloseWindowOnDeactivateContext("MapContext")] public EVEvent? Close; }
            {{close}}
            """));

        Assert.Empty(errors);
        Assert.Contains($"(\"Home\", new global::{prefix}MapFeature())", code);
        Assert.All(["MapContext", "MapActivator", "MapEvents"], name => Assert.Contains($"\"{name}\"", code));
        Assert.Contains($"Load<global::{prefix}MapSettings>(configuration)", code);
        Assert.Contains("new MapEvents_Close_CloseWindowOnContext()", code);
        Assert.DoesNotContain("BaseContext", code);
    }

    [Theory]
    [InlineData("Feature")]
    [InlineData("GameContext")]
    [InlineData("ButtonActivationController")]
    [InlineData("SettingsTemplate")]
    [InlineData("IEventProvider")]
    public void ARegisteredNameUsedTwiceIsOneErrorThatNamesBothClasses(string kind)
    {
        var (_, errors) = Generate(
            ("Home/Twin.cs", $"namespace Game.Home; class Twin : {kind}; class Unregistered;"),
            ("Shop/Twin.cs", $"namespace Game.Shop; class Twin : {kind}; class Unregistered;"));

        var error = Assert.Single(errors);
        Assert.Equal("TW002", error.Id);
        Assert.Contains("Game.Shop.Twin has the same name as Game.Home.Twin", error.GetMessage());
    }

    [Fact]
    public void AnUnlistedTopFolderIsOneErrorEvenWithoutAFeature()
    {
        var (_, errors) = Generate(
            ("Garden/Beds/Bed.cs", "class Bed;"), ("Garden/Fence.cs", "class Fence;"), ("Home/Garden/Pot.cs", "class Pot;"));

        var error = Assert.Single(errors);
        Assert.Equal("TW003", error.Id);
        Assert.Contains("src/Game/Garden is not in Features.Areas", error.GetMessage());
    }

    [Theory]
    [InlineData("Development/MapSettings.json", null)]
    [InlineData("Development/mapSettings.json", "no settings class is named mapSettings")]
    [InlineData("Developers/MapSettings.json", "ConfigurationSettings.json lists no set named Developers")]
    [InlineData("Development/More/MapSettings.json", "ConfigurationSettings.json lists no set named Development/More")]
    [InlineData("Development/ConfigurationSettings.json", "ConfigurationSettings are decided while the game starts, without regard to the set")]
    public void AFileOfAConfigurationSetWithoutEffectIsRefusedByName(string path, string? reason)
    {
        const string Classes = """
            namespace Game;
            class MapSettings : SettingsTemplate;
            abstract class StartSettings : SettingsTemplate;
            class ConfigurationSettings : StartSettings;
            """;
        var sets = new Asset("settings/ConfigurationSettings.json", """{"configurations": [{"name": "Development", "active": false}]}""");

        var (_, errors) = Generate([sets, new Asset($"settings/{path}"), new Asset("texts/en/UI.json")], ("Core/Settings.cs", Classes));

        Assert.Equal(
            reason is null ? [] : [$"TW004: assets/settings/{path} has no effect: {reason}"],
            errors.Select(error => $"{error.Id}: {error.GetMessage()}"));
    }

    static (string Code, Diagnostic[] Errors) Generate(params (string Path, string Code)[] files) => Generate([], files);

    /// <summary>Returns the generated code, and the errors of the generator and of compiling that code.</summary>
    static (string Code, Diagnostic[] Errors) Generate(Asset[] assets, params (string Path, string Code)[] files)
    {
        CSharpGeneratorDriver.Create([new Registry.Generator().AsSourceGenerator()], assets)
            .RunGeneratorsAndUpdateCompilation(TinyGame.Compile(files), out var game, out var reported);
        var compilerErrors = game.GetDiagnostics().Where(diagnostic => diagnostic.Severity == DiagnosticSeverity.Error);
        return (game.SyntaxTrees.Last().ToString(), [.. reported, .. compilerErrors]);
    }

    sealed class Asset(string path, string text = "{}") : AdditionalText
    {
        public override string Path => $"/repo/src/Game/../../assets/{path}";

        public override SourceText GetText(CancellationToken stop = default) => SourceText.From(text);
    }
}
