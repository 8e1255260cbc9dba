using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Server;

/// <summary>Reads commands from the standard input and prints their answers, on a thread that never keeps the program from ending.</summary>
public static class ConsoleReader
{
    const int SIGTTIN = 21, SIG_IGN = 1;

    /// <summary>How often a program in the background tries whether it has the terminal again.</summary>
    static readonly TimeSpan RetryInterval = TimeSpan.FromSeconds(0.5);

    public static void Start(Func<string, string> run) => new Thread(() => Answer(run)) { IsBackground = true, Name = "Console" }.Start();

    static void Answer(Func<string, string> run)
    {
        using var input = Console.IsInputRedirected || OperatingSystem.IsWindows() ? Console.In : OpenUnixTerminal();
        while (ReadLine(input) is { } line)
        {
            try
            {
                if (!string.IsNullOrWhiteSpace(line)) Console.WriteLine(run(line));
            }
            catch (Exception fault) // a faulty command must not end the program
            {
                Console.Error.WriteLine(fault);
            }
        }
    }

    /// <summary>
    /// Bypasses <see cref="Console.In"/>, which switches the terminal's echo off and leaves it so after a crash. A read in the background
    /// would stop the whole process with SIGTTIN; with that signal ignored, the read fails instead.
    /// </summary>
    static StreamReader OpenUnixTerminal()
    {
        SetSignalHandler(SIGTTIN, SIG_IGN);
        return new(new FileStream(new SafeFileHandle(0, ownsHandle: false), FileAccess.Read, bufferSize: 0));
    }

    /// <summary>Null at the end of the input.</summary>
    static string? ReadLine(TextReader input)
    {
        while (true)
        {
            try
            {
                return input.ReadLine();
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                if (Console.IsInputRedirected) return null; // closed or not readable, as under nohup
                Thread.Sleep(RetryInterval);
            }
        }
    }

    [DllImport("libc", EntryPoint = "signal")]
    static extern nint SetSignalHandler(int signal, nint handler);
}
