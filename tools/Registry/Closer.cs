namespace Registry;

/// <summary>Generates the component that raises a window's close event when the player leaves the window's screen.</summary>
sealed class Closer(EventGroup group, string closeEvent, string context)
{
    public string Name { get; } = $"{group.Name}_{closeEvent}_CloseWindowOnContext";

    public string Code => $$"""


        sealed class {{Name}} : GameContextChangeCloser
        {
            protected override string HomeGameContext => "{{context}}";

            protected override void CloseCommand(string name, long arg) => Events<{{group.FullName}}>().{{closeEvent}}?.Invoke();
        }
        """;
}
