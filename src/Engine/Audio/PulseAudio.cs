using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>The sound server of many Linux desktops.</summary>
static class PulseAudio
{
    /// <summary>Milliseconds. For a server that hangs, its tools wait half a minute.</summary>
    const int Patience = 2000;

    /// <summary>
    /// Whether the running server may come to have no output at all, which crashes SDL's driver for it. Usually one of the server's modules
    /// provides a silent output before that happens.
    /// </summary>
    public static bool MayLackOutput()
    {
        if (!OperatingSystem.IsLinux()) return false;
        try
        {
            var command = new ProcessStartInfo("pactl", ["list", "short", "modules"]) { RedirectStandardOutput = true, RedirectStandardError = true };
            using var tool = Process.Start(command)!;
            if (!tool.WaitForExit(Patience)) tool.Kill();
            var modules = tool.StandardOutput.ReadToEnd();
            tool.WaitForExit();
            return tool.ExitCode == 0 && !modules.Contains("module-always-sink");
        }
        catch (Win32Exception) // the server's tools are not installed
        {
            return false;
        }
    }
}
