using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Registry;

/// <summary>
/// Writes down what the game finds by name at run time, so that nothing is searched there: the other half of
/// src/Game/Core/Registry.cs.
/// </summary>
[Generator]
public sealed class Generator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var code = context.CompilationProvider.Select(static (compilation, _) => Write(compilation));
        context.RegisterSourceOutput(code, static (output, code) => output.AddSource("Registry.g.cs", code));
    }

    static string Write(Compilation compilation)
    {
        var types = compilation.Assembly.GlobalNamespace.GetNamespaceMembers().Single(space => space.Name == "Game").GetTypeMembers()
            .Where(type => type is { TypeKind: TypeKind.Class, IsAbstract: false, IsGenericType: false })
            .OrderBy(type => type.Name, StringComparer.Ordinal).ToList();
        var groups = types.Where(type => type.AllInterfaces.Any(face => face.Name == "IEventProvider")).Select(type => new EventGroup(type)).ToList();
        var closers = groups.SelectMany(group => group.Closers).ToList();

        return $$"""
            #nullable enable
            namespace Game;

            static partial class Registry
            {
                public static readonly string[] Contexts =
                [{{Each(Kind("GameContext"), type => $"nameof({type.Name})")}}
                ];

                public static readonly string[] Activators =
                [{{Each(Kind("ButtonActivationController"), type => $"nameof({type.Name})")}}
                ];

                public static readonly Func<SettingsTemplate>[] Settings =
                [{{Each(Kind("SettingsTemplate"), type => $"() => SettingsFile.Load<{type.Name}>()")}}
                ];

                public static readonly (string Folder, Feature Feature)[] Features =
                [{{Each(Kind("Feature"), type => $"(\"{FolderOf(type)}\", new {type.Name}())")}}
                ];

                public static GameContextChangeCloser[] WindowClosers() =>
                [{{Each(closers, closer => $"new {closer.Name}()")}}
                ];

                public static partial Func<string, NamedEvent?>? FindEventGroup(string name) => name switch
                {{{Each(groups, group => $"\"{group.Name}\" => {group.Name}")}}
                    _ => null
                };
            {{string.Concat(groups.Select(group => group.Finder))}}
            }
            {{string.Concat(closers.Select(closer => closer.Code))}}
            """;

        IEnumerable<INamedTypeSymbol> Kind(string root) => types.Where(type => Above(type).Any(above => above.Name == root));
    }

    static string Each<T>(IEnumerable<T> items, Func<T, string> write) => string.Concat(items.Select(item => $"\n        {write(item)},"));

    static IEnumerable<INamedTypeSymbol> Above(INamedTypeSymbol type)
    {
        for (var above = type.BaseType; above is not null; above = above.BaseType) yield return above;
    }

    /// <summary>"Home/Missions" for a class in src/Game/Home/Missions.</summary>
    static string FolderOf(INamedTypeSymbol type)
    {
        const string Root = "/src/Game/";
        var file = type.DeclaringSyntaxReferences[0].SyntaxTree.FilePath.Replace('\\', '/');
        var start = file.LastIndexOf(Root, StringComparison.Ordinal) + Root.Length;
        return file.Substring(start, file.LastIndexOf('/') - start);
    }
}
