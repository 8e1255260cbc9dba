namespace Game;

/// <summary>The usual sizes of windows. The parchment begins 46 inside the edge, text 60.</summary>
public readonly record struct WindowSize(float Width, float Height)
{
    /// <summary>A question, a message.</summary>
    public static readonly WindowSize Small = new(760, 400);

    /// <summary>A form, a few settings.</summary>
    public static readonly WindowSize Medium = new(900, 680);

    /// <summary>Two columns, or a list with details beside it.</summary>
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

    /// <summary>The title of a panel that is so wide; it hangs over the upper edge.</summary>
    public static SceneObject Ribbon(Term title, float panelWidth) =>
        Sheet(Art.Ui.Kit.Ribbon).Size(Math.Min(720, panelWidth < 800 ? panelWidth : panelWidth - 140), 128).At(Top, 0, -68)
        [
            FittedLabel(title, Skin.Title, margin: 96).At(Middle, 0, -5)
        ];

    /// <summary>A panel over the dimmed game, hidden until something shows it.</summary>
    public static SceneObject Dialog(string name, WindowSize size) =>
        Box(name).Size(size.Width, size.Height)
        [
            new WindowElement(),
            new Backdrop(Skin.Dimmed),
            new Frame(Art.Ui.Kit.Panel)
        ];

    /// <summary>A dialog with a title on a ribbon. Only its own buttons close it.</summary>
    public static SceneObject Notice(Term title, WindowSize size) =>
        Dialog(title.Name, size).At(Middle, 0, 34)[Ribbon(title, size.Width)];

    /// <summary>The same with a button in its corner that closes it.</summary>
    public static SceneObject Window(Term title, WindowSize size) => Notice(title, size)[CloseButton()[new CloseUIElement()]];

    /// <summary>The round button in the upper right corner of a window or panel; Escape presses it.</summary>
    public static SceneObject CloseButton() => ImageButton(Art.Ui.Kit.Close).PressedBy(EditKey.Escape).At(TopRight, -28, -26);

    /// <summary>A window in which one pays: what one owns stays in sight above it.</summary>
    public static SceneObject PayWindow(Term title, WindowSize size) => Window(title, size).WithBalances();

    /// <summary>The same for any window.</summary>
    public static SceneObject WithBalances(this SceneObject window) =>
        window.At(Middle, 0, 72)[BalancesView.Build().At(Top, 185, window.Transform.SizeDelta.Y / 2 - 586)];

    /// <summary>Offers one thing, to be paid for or to be had in another way. It holds these ways.</summary>
    /// <param name="closer">For a window that has to know when it is closed.</param>
    public static SceneObject OfferWindow(Term title, Picture thing, UIButtonActor? closer = null) =>
        Notice(title, WindowSize.Medium)
        [
            CloseButton()[closer ?? new CloseUIElement()],
            Image(Art.Ui.Common.Rays, 440).At(Top, 0, -8)[new RayAnimator()],
            Image(thing, 240).At(Top, 0, 92)
        ];

    /// <summary>The end of something. What it is about stands large over the title; only the window's own buttons close it.</summary>
    /// <param name="isShining">Something to be glad about.</param>
    public static SceneObject PrizeWindow(Term title, WindowSize size, Picture prize, bool isShining = true) =>
        Box(title.Name).Size(size.Width, size.Height).At(Middle, 0, 130)
        [
            new WindowElement(),
            new Backdrop(Skin.Dimmed),
            CongratulationRays(1000).At(Top, 0, -660).OnlyIf(isShining),
            Image(prize, 320).At(Top, 0, -300),
            Sheet(Art.Ui.Kit.Panel).Fill(),
            Ribbon(title, size.Width)
        ];

    /// <summary>A press hides the window around the button before anything else hears of it.</summary>
    public static SceneObject ThatCloses(this SceneObject button) => button[new WindowCloser()];

    sealed class WindowCloser : Component
    {
        protected override void Created() =>
            Owner.Get<Button>().Click.Bind(() => Owner.FindUpwards<WindowElement>()?.Hide());
    }
}
