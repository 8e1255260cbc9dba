using System.Collections.Generic;
using System.Linq;
using Borders;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Registry;

/// <summary>Rejects a top folder of src/Game that Features.Areas lacks: its features would silently be built before all others.</summary>
static class AreaCheck
{
    static readonly DiagnosticDescriptor UnlistedArea = new("TW003", "A top folder is not a listed area",
        "The folder src/Game/{0} is not in Features.Areas: add it there, or move its files into an area",
        "Registry", DiagnosticSeverity.Error, isEnabledByDefault: true);

    /// <summary>One error per unlisted folder, located in the folder's first file.</summary>
    public static IEnumerable<Diagnostic> Errors(Compilation compilation)
    {
        var listed = ListedAreas(compilation).ToList();
        return from file in compilation.SyntaxTrees
               group file by Area.Of(file) into folder
               where folder.Key is not null && !listed.Contains(folder.Key)
               select Diagnostic.Create(UnlistedArea, folder.First().GetLocation(default), folder.Key);
    }

    /// <summary>The string literals in the declaration of Features.Areas.</summary>
    static IEnumerable<string> ListedAreas(Compilation compilation) =>
        from member in compilation.Assembly.GetTypeByMetadataName("Game.Features")?.GetMembers("Areas") ?? []
        from declaration in member.DeclaringSyntaxReferences
        from literal in declaration.GetSyntax().DescendantNodes().OfType<LiteralExpressionSyntax>()
        select literal.Token.ValueText;
}
