using System;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Borders;

/// <summary>
/// Keeps the parts of the game apart. Each folder of src/Game is one of them. Everybody may use what lies in Core, Net
/// and Entity; of any other part one may know its events, contexts, services, settings and plain data, and the small
/// things that raise or answer one event, but none of the components and views that it is made of.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class BorderCheck : DiagnosticAnalyzer
{
    const string Root = "/src/Game/";

    /// <summary>From the ground up: each may use those before it.</summary>
    static readonly string[] Ground = ["Core", "Net", "Entity"];

    /// <summary>Whoever derives from these can be put anywhere.</summary>
    static readonly string[] Open =
        ["ServiceProvider", "GameContext", "UIButtonActor", "GameObjectHider", "ButtonActivationController", "Notifier"];

    static readonly DiagnosticDescriptor Crossed = new("TW001", "Another part's inner life",
        "{0} may not use {1}, which belongs to {2} alone: raise or hear an event instead", "Borders", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Crossed];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.IdentifierName, SyntaxKind.GenericName);
    }

    static void Check(SyntaxNodeAnalysisContext name)
    {
        if (PartOf(name.Node.SyntaxTree) is not { } user) return;
        if (name.SemanticModel.GetSymbolInfo(name.Node).Symbol is not INamedTypeSymbol type) return;
        if (type.DeclaringSyntaxReferences.Select(place => PartOf(place.SyntaxTree)).FirstOrDefault() is not { } owner) return;
        if (owner == user || IsBelow(owner, user) || !IsInner(type)) return;
        name.ReportDiagnostic(Diagnostic.Create(Crossed, name.Node.GetLocation(), user, type.Name, owner));
    }

    static bool IsBelow(string owner, string user)
    {
        var (below, above) = (Array.IndexOf(Ground, owner), Array.IndexOf(Ground, user));
        return below >= 0 && (above < 0 || below < above);
    }

    static bool IsInner(INamedTypeSymbol type)
    {
        if (type.IsStatic && type.Name.EndsWith("View", StringComparison.Ordinal)) return true;
        var isComponent = false;
        for (var above = type.BaseType; above is not null; above = above.BaseType)
        {
            if (Open.Contains(above.Name)) return false;
            isComponent |= above.Name == "Component";
        }
        return isComponent;
    }

    /// <summary>The folder in src/Game; what lies directly there puts the parts together and may see all of them.</summary>
    static string? PartOf(SyntaxTree file)
    {
        var path = file.FilePath.Replace('\\', '/');
        var start = path.IndexOf(Root, StringComparison.Ordinal);
        if (start < 0) return null;
        var inside = path.Substring(start + Root.Length).Split('/');
        return inside.Length > 1 ? inside[0] : null;
    }
}
