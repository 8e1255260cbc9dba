using System;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Borders;

/// <summary>
/// Keeps the areas of the game (the top folders of src/Game) apart. Every area may use Core, Net and Entity. Of any other area it
/// may use events, contexts, services, settings and plain data, and the small components that raise or handle one event, but no
/// other components and no views. Files directly in src/Game assemble the areas and may use everything.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class BorderCheck : DiagnosticAnalyzer
{
    /// <summary>The areas that all others may use. Among themselves, each may use only those listed before it.</summary>
    static readonly string[] SharedAreas = ["Core", "Net", "Entity"];

    /// <summary>Components derived from these classes may be used in any area.</summary>
    static readonly string[] PublicBases =
        ["ServiceProvider", "GameContext", "UIButtonActor", "GameObjectHider", "ButtonActivationController", "Notifier"];

    static readonly DiagnosticDescriptor Crossed = new("TW001", "Use of another area's component or view",
        "The area {0} may not use {1}, which is internal to the area {2}: raise or subscribe to an event instead",
        "Borders", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Crossed];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.IdentifierName, SyntaxKind.GenericName);
    }

    static void Check(SyntaxNodeAnalysisContext name)
    {
        if (Area.Of(name.Node.SyntaxTree) is not { } user) return;
        if (name.SemanticModel.GetSymbolInfo(name.Node).Symbol is not INamedTypeSymbol type) return;
        if (type.DeclaringSyntaxReferences.Select(place => Area.Of(place.SyntaxTree)).FirstOrDefault() is not { } owner) return;
        if (owner == user || IsSharedWith(owner, user) || !IsInternal(type)) return;
        name.ReportDiagnostic(Diagnostic.Create(Crossed, name.Node.GetLocation(), user, type.Name, owner));
    }

    static bool IsSharedWith(string owner, string user)
    {
        var (below, above) = (Array.IndexOf(SharedAreas, owner), Array.IndexOf(SharedAreas, user));
        return below >= 0 && (above < 0 || below < above);
    }

    static bool IsInternal(INamedTypeSymbol type)
    {
        if (type.IsStatic && type.Name.EndsWith("View", StringComparison.Ordinal)) return true;
        if (HasServiceProvider(type)) return false;
        var isComponent = false;
        for (var ancestor = type.BaseType; ancestor is not null; ancestor = ancestor.BaseType)
        {
            if (PublicBases.Contains(ancestor.Name)) return false;
            isComponent |= ancestor.Name == "Component";
        }
        return isComponent;
    }

    /// <summary>True for a service X that is registered by a provider named XComponent.</summary>
    static bool HasServiceProvider(INamedTypeSymbol type) =>
        type.ContainingNamespace.GetTypeMembers(type.Name + "Component").Any(provider => provider.BaseType?.Name == "ServiceProvider");
}
