/*
 * Checks each JSON file in a set's folder against the settings classes and the set names in the
 * list file, and yields an error at the file with the first reason that applies. Paths go through
 * PathOf first, since the patterns expect forward slashes.
 */
using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;

namespace Registry;

/// <summary>Rejects a file in the folder of a configuration set that the game would never read.</summary>
static class SetFileCheck
{
    const string SetList = "ConfigurationSettings.json";

    static readonly DiagnosticDescriptor UnreadFile = new("TW004", "A configuration set's file has no effect", "{0} has no effect: {1}",
        "Registry", DiagnosticSeverity.Error, isEnabledByDefault: true);

    /// <summary>
    /// For assets/settings/Hard/Foo.json the groups are Hard and Foo. The list file itself lies
    /// directly in settings, so it doesn't match.
    /// </summary>
    static readonly Regex SetFile = new(@"assets/settings/(.+)/(.+)\.json$"), SetName = new("\"name\": *\"(.*?)\"");

    /// <param name="files">The compilation's files that are not code.</param>
    /// <param name="settings">The settings classes.</param>
    public static IEnumerable<Diagnostic> Errors(ImmutableArray<AdditionalText> files, IEnumerable<INamedTypeSymbol> settings)
    {
        // Throws if two classes share a name, so the caller must pass only one of each.
        var classes = settings.ToDictionary(type => type.Name);
        // Without a list file this is empty, and files named after a class are then reported as
        // belonging to an unlisted set.
        var sets = files.Where(file => PathOf(file).EndsWith($"assets/settings/{SetList}", StringComparison.Ordinal))
            .SelectMany(file => SetName.Matches($"{file.GetText()}").Cast<Match>()).Select(name => name.Groups[1].Value).ToList();
        return from file in files
               let path = SetFile.Match(PathOf(file))
               where path.Success
               let reason = Reason(path.Groups[1].Value, path.Groups[2].Value)
               where reason is not null
               select Diagnostic.Create(UnreadFile, Location.Create(file.Path, default, default), path.Value, reason);

        // Null means the file is fine. The class lookup comes first because the last test needs
        // the type it finds.
        string? Reason(string set, string name) =>
            !classes.TryGetValue(name, out var type) ? $"no settings class is named {name}"
            : !sets.Contains(set) ? $"{SetList} lists no set named {set}"
            : Generator.Is(type, "StartSettings") ? $"{name} are decided while the game starts, without regard to the set"
            : null;
    }

    static string PathOf(AdditionalText file) => file.Path.Replace('\\', '/');
}
