using System;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Initials;

/// <summary>
/// Lets a member's initial tell what the member is for. Small: what a view or a settings file fills in, and stored values that aren't public.
/// With a capital: everything else. The values of a record or other plain data all begin alike, either way.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class InitialCheck : DiagnosticAnalyzer
{
    /// <summary>Classes derived from these are no plain data.</summary>
    static readonly string[] Bases = ["Component", "SettingsTemplate", "IEventProvider"];

    static readonly DiagnosticDescriptor Wrong = new("TW005", "A member's name begins wrongly",
        "{0}.{1} must begin {2}", "Naming", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Wrong];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSymbolAction(Check, SymbolKind.Property, SymbolKind.Field, SymbolKind.Method, SymbolKind.Event);
    }

    static void Check(SymbolAnalysisContext context)
    {
        var member = context.Symbol;
        var type = member.ContainingType;
        if (!IsNamedHere(member) || FixedNames.Contain(member)) return;

        var (mustBeSmall, reason) = IsStored(member) && IsData(type)
            ? (IsSmall(type.GetMembers().First(other => IsVisible(other) && IsStored(other))), $"like the other values of {type.Name}")
            : IsFilledIn(member) ? (true, "small, because a view or a settings file fills it in")
            : IsStored(member) && member.DeclaredAccessibility != Accessibility.Public ? (true, "small, because this value isn't public")
            : (false, "with a capital, because neither a view nor a settings file fills it in");
        if (IsSmall(member) != mustBeSmall) context.ReportDiagnostic(Diagnostic.Create(Wrong, member.Locations[0], type.Name, member.Name, reason));
    }

    /// <summary>False for what a base class, an interface or the compiler has named.</summary>
    static bool IsNamedHere(ISymbol member) =>
        IsVisible(member) && member is { IsOverride: false, CanBeReferencedByName: true }
        && member.ContainingType is { TypeKind: TypeKind.Class or TypeKind.Struct } type
        && !type.AllInterfaces.SelectMany(face => face.GetMembers(member.Name)).Any();

    static bool IsVisible(ISymbol member) => member is { DeclaredAccessibility: not Accessibility.Private, IsImplicitlyDeclared: false };

    static bool IsFilledIn(ISymbol member) =>
        member is IPropertySymbol { SetMethod.IsInitOnly: true } or IPropertySymbol { IsRequired: true } or IFieldSymbol { IsRequired: true };

    /// <summary>True for an object's fields and the properties that have one; false for what it computes.</summary>
    static bool IsStored(ISymbol member) =>
        !member.IsStatic && (member is IFieldSymbol || member is IPropertySymbol && member.ContainingType.GetMembers().OfType<IFieldSymbol>()
            .Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, member)));

    static bool IsData(INamedTypeSymbol type)
    {
        for (var ancestor = type; ancestor is not null; ancestor = ancestor.BaseType)
            if (Bases.Contains(ancestor.Name)) return false;
        return !type.AllInterfaces.Any(face => Bases.Contains(face.Name));
    }

    static bool IsSmall(ISymbol member) => char.IsLower(member.Name.TrimStart('_')[0]);
}
