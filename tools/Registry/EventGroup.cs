using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Registry;

/// <summary>Generates the lookup by name for the events of one IEventProvider class.</summary>
sealed class EventGroup(INamedTypeSymbol type)
{
    public string Name { get; } = type.Name;
    public string FullName { get; } = Generator.FullName(type);

    public string Finder => $$"""


            static NamedEvent? {{Name}}(string name)
            {
                var group = EVGlobal.Events<{{FullName}}>();
                return name switch
                {{{string.Concat(Events.Select(member => $"\n            \"{member.Name}\" => new({Access(member)}),"))}}
                    _ => null
                };
            }
        """;

    /// <summary>One closer for each event marked with CloseWindowOnDeactivateContext.</summary>
    public IEnumerable<Closer> Closers =>
        from member in Events
        from mark in member.GetAttributes()
        where mark.AttributeClass?.Name == "CloseWindowOnDeactivateContextAttribute"
        select new Closer(this, member.Name, (string)mark.ConstructorArguments[0].Value!);

    IEnumerable<IFieldSymbol> Events => type.GetMembers().OfType<IFieldSymbol>().Where(member => member.Type.Name == "EVEvent");

    /// <summary>The arguments of the event's NamedEvent: how to subscribe and, if the event has no arguments, how to get its handlers.</summary>
    static string Access(IFieldSymbol member)
    {
        var arguments = ((INamedTypeSymbol)member.Type).TypeArguments.Length;
        return arguments == 0
            ? $"handler => group.{member.Name} += () => handler(), () => group.{member.Name}"
            : $"handler => group.{member.Name} += ({string.Join(", ", Enumerable.Repeat("_", arguments))}) => handler(), null";
    }
}
