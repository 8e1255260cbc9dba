using Borders;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Tools.Tests;

public class BorderTests
{
    [Theory]
    [InlineData("Shop", "Home", "class Used : Component;", true)]
    [InlineData("Core", "Home", "class Used : Component;", true)]
    [InlineData("Core", "Net", "class Used : Component;", true)]
    [InlineData("Shop", "Core", "class Used : Component;", false)]
    [InlineData("Home/Missions", "Home/Storeroom", "class Used : Component;", false)]
    [InlineData("Shop", "Home", "class Used : GameContext;", false)]
    [InlineData("Shop", "Home", "class Used : IEventProvider;", false)]
    [InlineData("Shop", "Home", "class Used : Component; class ServiceProvider; class UsedComponent : ServiceProvider;", false)]
    [InlineData("Shop", "Home", "class Used : Component; class UsedComponent : Component;", true)]
    public async Task AnAreaMayNotUseAnotherAreasComponents(string user, string owner, string declaration, bool isRejected)
    {
        var game = TinyGame.Compile(
            ($"{owner}/Used.cs", $"namespace Game; {declaration}"), ($"{user}/User.cs", "namespace Game; class User { Used? used; }"));

        var errors = await game.WithAnalyzers([new BorderCheck()]).GetAnalyzerDiagnosticsAsync();

        Assert.Equal(isRejected ? ["TW001"] : [], errors.Select(error => error.Id));
    }
}
