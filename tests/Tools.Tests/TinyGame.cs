/*
 * Builds an in-memory Roslyn compilation for tests. Compile parses the caller's snippets together
 * with Stubs and labels each syntax tree with a path under /repo/src/Game; no source file is read
 * from there. The only reference is the assembly that holds object, so any other type a snippet
 * uses must be declared in a snippet or in Stubs. Errors in a snippet do not throw here; they show
 * only when a test asks the compilation for diagnostics.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tools.Tests;

/// <summary>Compiles source files in memory, with stubs of the game's base classes and the areas Core, Home and Shop.</summary>
static class TinyGame
{
    /// <summary>
    /// The global using gives System to the snippets too, but the file-scoped namespace covers only
    /// this tree, so they must declare or import Game themselves. FindEventGroup has no body here,
    /// so the compilation has an error until some other tree implements it.
    /// </summary>
    const string Stubs = """
        global using System;
        namespace Game;

        static class Features { static readonly string[] Areas = ["Core", "Home", "Shop"]; }
        static partial class Registry { public static partial EventRealm? FindEventGroup(string name); }
        delegate NamedEvent? EventRealm(string eventName);
        record NamedEvent(Action<Action> AddHandler, Func<EVEvent?>? Handlers);
        delegate void EVEvent();
        interface IEventProvider;
        abstract class Component;
        abstract class Feature;
        abstract class GameContext : Component;
        abstract class ButtonActivationController : Component;
        abstract class SettingsTemplate;
        class CloseWindowOnDeactivateContextAttribute(string context) : Attribute;
        static class SettingsFile { public static T Load<T>(string configuration) => default!; }
        static class EVGlobal { public static T Events<T>() => default!; }
        abstract class GameContextChangeCloser
        {
            protected abstract string HomeGameContext { get; }
            protected abstract void CloseCommand(string name, long arg);
            protected static T Events<T>() => default!;
        }
        """;

    /// <param name="files">The paths are relative to src/Game.</param>
    public static Compilation Compile(params (string Path, string Code)[] files) => CSharpCompilation.Create("Game",
        files.Append((Path: "Stubs.cs", Code: Stubs)).Select(file => CSharpSyntaxTree.ParseText(file.Code, path: $"/repo/src/Game/{file.Path}")),
        [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)],
        new(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));
}
