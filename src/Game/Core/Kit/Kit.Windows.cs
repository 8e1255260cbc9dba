namespace Game;

/// <summary>Standard window sizes in canvas units. The parchment starts 46 units inside the edge, text 60.</summary>
public readonly record struct WindowSize(float Width, float Height)
{
    /// <summary>For a question or a message.</summary>
    public static readonly WindowSize Small = new(760, 400);

    /// <summary>For a form or a few settings.</summary>
    public static readonly WindowSize Medium = new(900, 680);

    /// <summary>For two columns, or a list with details beside it.</summary>
    public static readonly WindowSize Large = new(1340, 880);

    /// <summary>Nearly the whole screen, for tables and maps.</summary>
    public static readonly WindowSize Full = new(1680, 900);
}

public static partial class Kit
{
    /// <summary>A full screen of the game; its context shows and hides it.</summary>
    public static SceneObject Screen(string name) => Box(name)[new GameObjectHider()];

    /// <summary>A sheet of parchment in a wooden frame.</summary>
    public static SceneObject Panel(float width, float height) => Box("Panel").Size(width, height)[new Frame(Art.Ui.Kit.Panel)];

    /// <summary>White paper inside a window, for details and forms.</summary>
    public static SceneObject Paper(float width, float height) => Box("Paper").Size(width, height)[new Frame(Art.Ui.Kit.Input)];

    /// <summary>A title ribbon that overlaps the top edge of a panel of the given width.</summary>
    public static SceneObject Ribbon(Term title, float panelWidth) =>
        Sheet(Art.Ui.Kit.Ribbon).Size(Math.Min(720, panelWidth < 800 ? panelWidth : panelWidth - 140), 128).At(Top, 0, -68)
        [
            FittedLabel(title, Skin.Title, margin: 96).At(Middle, 0, -5)
        ];

    /// <summary>A panel over the dimmed game, initially hidden.</summary>
    public static SceneObject Dialog(string name, WindowSize size) =>
        Box(name).Size(size.Width, size.Height)
        [
            new WindowElement(),
            new Backdrop(Skin.Dimmed),
            new Frame(Art.Ui.Kit.Panel)
        ];

    /// <summary>A dialog with a title ribbon and no close button.</summary>
    public static SceneObject Notice(Term title, WindowSize size) =>
        Dialog(title.Name, size).At(Middle, 0, 34)[Ribbon(title, size.Width)];

    /// <summary>A dialog with a title ribbon and a close button.</summary>
    public static SceneObject Window(Term title, WindowSize size) => Notice(title, size)[CloseButton()[new CloseUIElement()]];

    /// <summary>The round button in the upper right corner of a window or panel; Escape presses it.</summary>
    public static SceneObject CloseButton() =>
        ImageButton(Art.Ui.Kit.Close).PressedBy(EditKey.Escape).At(TopRight, -28, -26)[new ArrowTarget(Landmark.CloseWindow)];

    /// <summary>The leaf with the question mark, in the upper left corner of a window that has a topic in the context help.</summary>
    public static SceneObject HelpLeaf() => HelpLeaf(HelpHint().At(Left, 96)).At(TopLeft, -28, -26);

    /// <summary>The same leaf in the corner of a screen.</summary>
    public static SceneObject ScreenHelpLeaf() => HelpLeaf(HelpHint().At(BottomLeft, 6, -34)).At(TopLeft, 14, 12);

    static SceneObject HelpLeaf(SceneObject hint) =>
        ImageButton(Art.Ui.Icons.Help, 92)[hint.Off(), new HoverHint(hint), new ContextHelpButton(), new TutorialElementHider()];

    static SceneObject HelpHint() => Label(Terms.Screens.General_ContextHelpHint, Skin.Caption);

    /// <summary>A window for purchases, with the player's balances above it.</summary>
    public static SceneObject PayWindow(Term title, WindowSize size) => Window(title, size).WithBalances();

    /// <summary>Shows the player's balances above the window.</summary>
    public static SceneObject WithBalances(this SceneObject window) =>
        window.At(Middle, 0, 72)[BalancesView.Build().At(Top, 185)[new ScreenTop { distance = 26 }]];

    /// <summary>A window that offers one purchase. Add a button for each way to get it in square brackets.</summary>
    /// <param name="closer">Replaces the close button's default handler, for a window that must react to being closed.</param>
    public static SceneObject OfferWindow(Term title, Picture picture, UIButtonActor? closer = null) =>
        Notice(title, WindowSize.Medium)
        [
            CloseButton()[closer ?? new CloseUIElement()],
            TurningRays(440).At(Top, 0, -8),
            Image(picture, 240).At(Top, 0, 92)
        ];

    /// <summary>A result window with a large picture above its title and no close button.</summary>
    /// <param name="isShining">Whether rays are shown behind the picture, as for a victory or a reward.</param>
    public static SceneObject PrizeWindow(Term title, WindowSize size, Picture prize, bool isShining = true) =>
        PrizeWindow(title, size, Image(prize, 320), isShining);

    /// <param name="prize">An object 320 units wide.</param>
    /// <inheritdoc cref="PrizeWindow(Term, WindowSize, Picture, bool)"/>
    public static SceneObject PrizeWindow(Term title, WindowSize size, SceneObject prize, bool isShining = true) =>
        Box(title.Name).Size(size.Width, size.Height).At(Middle, 0, 130)
        [
            new WindowElement(),
            new Backdrop(Skin.Dimmed),
            CongratulationRays(1000).At(Top, 0, -660).OnlyIf(isShining),
            prize.At(Top, 0, -300),
            Sheet(Art.Ui.Kit.Panel).Fill(),
            Ribbon(title, size.Width)
        ];

    /// <summary>Makes a click hide the button's window before the click listeners run.</summary>
    public static SceneObject ThatCloses(this SceneObject button) => button[new WindowCloser()];

    sealed class WindowCloser : Component
    {
        protected override void Created() =>
            Owner.Get<Button>().Click.Bind(() => Owner.FindUpwards<WindowElement>()?.Hide());
    }
}
