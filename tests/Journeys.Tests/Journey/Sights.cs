using SkiaSharp;

namespace Tests;

/// <summary>What a player has seen so far: screens, windows, and texts that leave the box they stand in.</summary>
sealed class Sights
{
    /// <summary>In screen pixels. Letters may touch the frame of their box, but not cross it.</summary>
    const float Tolerance = 3;

    readonly Playtester player;
    readonly HashSet<string> seen = [];
    readonly SortedSet<string> spilled = [];

    public Sights(Playtester player)
    {
        this.player = player;
        player.Looks = Look;
    }

    /// <summary>All screens and windows that were never shown.</summary>
    public IEnumerable<string> Missing => Registry.Contexts.Concat(WindowsOf(player).Select(NameOf)).Except(seen).Order();

    public IReadOnlyCollection<string> SpilledTexts => spilled;

    /// <summary>The windows and dialogs of all features. What cannot be hidden is no window.</summary>
    public static IEnumerable<SceneObject> WindowsOf(Playtester player) =>
        new[] { player.The<ShopWindow>().Owner, player.The<GeneralYesNoDialog>().Owner }
            .SelectMany(one => one.Parent!.Children).Where(window => window.Find<WindowElement>() is not null);

    void Look()
    {
        seen.Add(player.The<GameContextSelector>().CurrentContextName);
        foreach (var window in WindowsOf(player).Where(window => window.IsShown)) seen.Add(NameOf(window));
        foreach (var text in player.All<Text>().Where(text => text.Owner.IsShown && Spills(text)))
            spilled.Add($"{text.Owner}: {text.Content}");
    }

    static string NameOf(SceneObject window) =>
        window.Components.OfType<GameComponent>().LastOrDefault()?.GetType().Name ?? window.Name;

    static bool Spills(Text text)
    {
        if (text.Owner.Scene is not { } scene || BoxOf(text.Owner) is not { } box) return false;
        var (words, room) = (scene.AreaOf(text.Owner), scene.AreaOf(box));
        room.Inflate(Tolerance, Tolerance);
        return room.Contains(words.MidX, words.MidY) && !room.Contains(words); // a caption below its button is not meant to lie on it
    }

    /// <summary>The nearest piece of furniture behind the text: a panel, ribbon or button. What scrolls has no end.</summary>
    static SceneObject? BoxOf(SceneObject text)
    {
        for (var above = text.Parent; above is not null; above = above.Parent)
        {
            if (above.ClipsChildren) return null;
            if (above.Components.Any(IsFurniture)) return above;
        }
        return null;
    }

    static bool IsFurniture(Component part) =>
        part is Frame or Patch || part is Image { Picture: { } picture } && picture.Path.StartsWith("Ui/Kit/", StringComparison.Ordinal);
}
