/*
 * Runs ServerWiring.Generator on a small compilation and compares the ids of the diagnostics it
 * reports with those of the test case. Each case supplies the members of class Missions, which is
 * appended to the Server text.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tools.Tests;

public class WiringTests
{
    /// <summary>
    /// Namespace Server stays open at the end; the last brace of the text that the test appends
    /// closes it.
    /// </summary>
    const string Server = """
        using System.Threading.Tasks;
        using RPC;

        namespace RPC
        {
            public interface IServer { Task<bool> Accept(long id); }
            public interface IClient;
        }
        namespace Server
        {
            interface IRules;
            class Player;
            class Session;

        """;

    /// <summary>
    /// A case without ids expects no report. The SW002 case closes Missions early and opens a
    /// second class, which the appended brace then closes.
    /// </summary>
    [Theory]
    [InlineData("public bool Accept(Player player, long id) => true;")]
    [InlineData("public bool Accept(long id) => true; internal void Help() { }")]
    [InlineData("public bool Accept(long id) => true; public void Help() { }", "SW001")]
    [InlineData("public bool Accept(long id) => true; } class More : IRules { public bool Accept(long id) => true;", "SW002")]
    [InlineData("", "SW003")]
    [InlineData("public bool Accept(Player player) => true;", "SW004")]
    [InlineData("public bool Accept(long id, int page) => true;", "SW004")]
    [InlineData("public bool Accept(Session session, string id) => true;", "SW004")]
    [InlineData("public void Accept(Player player, long id) { }", "SW004")]
    public void EachCallHasOneRuleThatFits(string rules, params string[] errors)
    {
        var server = CSharpCompilation.Create("Server",
            [CSharpSyntaxTree.ParseText($"{Server} class Missions : IRules {{ {rules} }} }}")],
            [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)],
            new(OutputKind.DynamicallyLinkedLibrary));

        CSharpGeneratorDriver.Create(new ServerWiring.Generator()).RunGeneratorsAndUpdateCompilation(server, out _, out var reported);

        // The generator does not change this compilation and its output is discarded, so this
        // proves only that the case itself is valid C#.
        Assert.Empty(server.GetDiagnostics().Where(diagnostic => diagnostic.Severity == DiagnosticSeverity.Error));
        // Order and repetitions count as well.
        Assert.Equal(errors, reported.Select(error => error.Id));
    }
}
