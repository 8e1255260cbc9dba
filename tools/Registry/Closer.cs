namespace Registry;

/// <summary>The component that closes a window when the player leaves its screen.</summary>
sealed class Closer(string group, string closeEvent, string context)
{
    public string Name { get; } = $"{group}_{closeEvent}_CloseWindowOnContext";

    public string Code => $$"""


        sealed class {{Name}} : GameContextChangeCloser
        {
            protected override string HomeGameContext => "{{context}}";

            protected override void CloseCommand(string name, long arg) => Events<{{group}}>().{{closeEvent}}?.Invoke();
        }
        """;
}
