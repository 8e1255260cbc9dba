/*
 * Collects the concrete classes that inherit from one of a few known base or interface names and
 * writes them as source text into the partial class Registry. Initialize drives the work:
 * RegisteredClasses walks the assembly's namespaces, namesakes are reported and dropped, and Write
 * formats what remains. Is decides membership by simple name and also serves SetFileCheck, which
 * depends on the namesakes being gone. Errors are reported beside the generated source, which is
 * added even when there are some.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Borders;
using Microsoft.CodeAnalysis;

namespace Registry;

/// <summary>
/// Generates the tables of src/Game/Core/Registry.cs from the game's classes, in any namespace, so that the game needs no
/// reflection at run time.
/// </summary>
[Generator]
public sealed class Generator : IIncrementalGenerator
{
    /// <summary>
    /// These are compared as text with symbol names, so renaming the game's type without its string
    /// here leaves the matching table empty.
    /// </summary>
    const string Context = "GameContext", Activator = "ButtonActivationController", Settings = "SettingsTemplate", Feature = "Feature",
        Events = "IEventProvider", HubModule = "HubModuleBase";

    /// <summary>
    /// The filter for RegisteredClasses: a new kind needs an entry here as well as a table in
    /// Write, or its classes never reach Write.
    /// </summary>
    static readonly string[] Kinds = [Context, Activator, Settings, Feature, Events, HubModule];

    static readonly DiagnosticDescriptor DuplicateName = new("TW002", "A registered name is used twice",
        "{0} has the same name as {1}: rename one of them, because the registry identifies classes by name without namespace",
        "Registry", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        context.RegisterSourceOutput(context.CompilationProvider.Combine(context.AdditionalTextsProvider.Collect()), static (output, game) =>
        {
            var (compilation, files) = game;
            foreach (var error in AreaCheck.Errors(compilation)) output.ReportDiagnostic(error);

            // The lookup keeps the sorted order, so with A.Foo and B.Foo the error lands on B.Foo
            // and A.Foo stays in the tables.
            var byName = RegisteredClasses(compilation).ToLookup(type => type.Name);
            foreach (var namesakes in byName)
                foreach (var type in namesakes.Skip(1))
                    output.ReportDiagnostic(Diagnostic.Create(DuplicateName, type.Locations[0], type, namesakes.First()));

            // Duplicates are left out, so that errors in the generated code don't bury the one above.
            var types = byName.Select(namesakes => namesakes.First()).ToList();
            foreach (var error in SetFileCheck.Errors(files, types.Where(type => Is(type, Settings)))) output.ReportDiagnostic(error);
            output.AddSource("Registry.g.cs", Write(types));
        });

    /// <summary>
    /// The format adds the global:: prefix, so the name resolves in the generated code whatever
    /// namespace the class is in.
    /// </summary>
    internal static string FullName(INamedTypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>
    /// Abstract and generic classes are left out because the tables need types that can be named
    /// and created without type arguments. Ordinal sorting by name, then full name, keeps the
    /// output the same whatever order the symbols come in.
    /// </summary>
    static IEnumerable<INamedTypeSymbol> RegisteredClasses(Compilation compilation) =>
        TypesIn(compilation.Assembly.GlobalNamespace)
            .Where(type => type is { TypeKind: TypeKind.Class, IsAbstract: false, IsGenericType: false } && Kinds.Any(kind => Is(type, kind)))
            .OrderBy(type => type.Name, StringComparer.Ordinal).ThenBy(FullName, StringComparer.Ordinal);

    /// <summary>
    /// Yields a container's direct types, then recurses into its namespaces and types, so nested
    /// classes are found too.
    /// </summary>
    static IEnumerable<INamedTypeSymbol> TypesIn(INamespaceOrTypeSymbol container) =>
        container.GetTypeMembers().Concat(container.GetMembers().OfType<INamespaceOrTypeSymbol>().SelectMany(TypesIn));

    static string Write(List<INamedTypeSymbol> types)
    {
        // Made a list because the groups are read several times below, for closers, switch arms
        // and finders.
        var groups = Kind(Events).Select(type => new EventGroup(type)).ToList();
        var closers = groups.SelectMany(group => group.Closers).ToList();

        // With two dollar signs a single brace is literal and a double one opens a hole; the
        // triple brace in FindEventGroup is thus the switch's own brace followed by a hole.
        return $$"""
            #nullable enable
            namespace Game;

            static partial class Registry
            {
                public static readonly string[] Contexts =
                [{{Each(Kind(Context), type => $"\"{type.Name}\"")}}
                ];

                public static readonly string[] Activators =
                [{{Each(Kind(Activator), type => $"\"{type.Name}\"")}}
                ];

                public static readonly Func<string, SettingsTemplate>[] Settings =
                [{{Each(Kind(Settings), type => $"configuration => SettingsFile.Load<{FullName(type)}>(configuration)")}}
                ];

                public static readonly (string Area, Feature Feature)[] Features =
                [{{Each(Kind(Feature), type => $"(\"{Area.Of(type.Locations[0].SourceTree!)}\", new {FullName(type)}())")}}
                ];

                public static readonly Type[] HubModules =
                [{{Each(Kind(HubModule), type => $"typeof({FullName(type)})")}}
                ];

                public static GameContextChangeCloser[] WindowClosers() =>
                [{{Each(closers, closer => $"new {closer.Name}()")}}
                ];

                public static partial EventRealm? FindEventGroup(string name) => name switch
                {{{Each(groups, group => $"\"{group.Name}\" => {group.Name}")}}
                    _ => null
                };
            {{string.Concat(groups.Select(group => group.Finder))}}
            }
            {{string.Concat(closers.Select(closer => closer.Code))}}
            """;

        IEnumerable<INamedTypeSymbol> Kind(string kind) => types.Where(type => Is(type, kind));
    }

    /// <summary>
    /// Puts each item on its own line with a trailing comma, which collection and switch
    /// expressions accept; no items give an empty string, leaving a valid empty table.
    /// </summary>
    static string Each<T>(IEnumerable<T> items, Func<T, string> write) => string.Concat(items.Select(item => $"\n        {write(item)},"));

    /// <summary>True if the type has a base class or an interface named <paramref name="kind"/>.</summary>
    internal static bool Is(INamedTypeSymbol type, string kind) =>
        type.AllInterfaces.Any(face => face.Name == kind) || type.BaseType is { } parent && (parent.Name == kind || Is(parent, kind));
}
