using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Registry;

/// <summary>A class of events, and the code that finds them by their names.</summary>
sealed class EventGroup(INamedTypeSymbol type)
{
    public string Name { get; } = type.Name;

    public string Finder => $$"""


            static NamedEvent? {{Name}}(string name)
            {
                var group = EVGlobal.Events<{{Name}}>();
                return name switch
                {{{string.Concat(Events.Select(member => $"\n            \"{member.Name}\" => new({Access(member)}),"))}}
                    _ => null
                };
            }
        """;

    /// <summary>One for each event that says by its attribute which screen its window belongs to.</summary>
    public IEnumerable<Closer> Closers =>
        from member in Events
        from mark in member.GetAttributes()
        where mark.AttributeClass?.Name == "CloseWindowOnDeactivateContextAttribute"
        select new Closer(Name, member.Name, (string)mark.ConstructorArguments[0].Value!);

    IEnumerable<IFieldSymbol> Events => type.GetMembers().OfType<IFieldSymbol>().Where(member => member.Type.Name == "EVEvent");

    /// <summary>How to hear the event and, if it has no arguments, how to raise it.</summary>
    static string Access(IFieldSymbol member)
    {
        var arguments = ((INamedTypeSymbol)member.Type).TypeArguments.Length;
        return arguments == 0
            ? $"handler => group.{member.Name} += () => handler(), () => group.{member.Name}"
            : $"handler => group.{member.Name} += ({string.Join(", ", Enumerable.Repeat("_", arguments))}) => handler(), null";
    }
}
