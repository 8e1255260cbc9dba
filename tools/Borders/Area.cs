using System;
using Microsoft.CodeAnalysis;

namespace Borders;

/// <summary>Maps source files to areas. Also compiled into tools/Registry, because analyzers are loaded without their references.</summary>
static class Area
{
    const string Root = "/src/Game/";

    /// <summary>"Home" for a file anywhere below src/Game/Home; null for a file directly in src/Game or outside of it.</summary>
    public static string? Of(SyntaxTree file)
    {
        var path = file.FilePath.Replace('\\', '/');
        var start = path.LastIndexOf(Root, StringComparison.Ordinal);
        if (start < 0) return null;
        var segments = path.Substring(start + Root.Length).Split('/');
        return segments.Length > 1 ? segments[0] : null;
    }
}
