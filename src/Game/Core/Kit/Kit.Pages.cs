using SkiaSharp;

namespace Game;

public static partial class Kit
{
    /// <summary>A window's tab bar. Code opens a tab by its caption, see <see cref="PanelSwitching"/>.</summary>
    public static SceneObject Tabs(float width, params Term[] captions) =>
        Tabs(width, Array.ConvertAll(captions, caption => Tab(new(caption))));

    /// <summary>A tab bar of tabs built with <see cref="Tab"/> or <see cref="IconTab"/>.</summary>
    public static SceneObject Tabs(float width, params SceneObject[] tabs)
    {
        var tabWidth = Math.Min(240, (width - 40) / tabs.Length - 8);
        return Box("Tabs").Size(width, 72)
        [
            Box("Line").Size(width, 5).At(Bottom)[new Patch(Skin.Ink)],
            Row(gap: 8).At(BottomLeft, 20)[[.. tabs.Select(tab => tab.Size(tabWidth, 72))]],
            new Choice { Options = [.. tabs.Select(tab => new Option(tab.Get<Button>(), tab.Get<PanelSwitchButton>().SetSelected))] }
        ];
    }

    /// <summary>The object of a tab, which may be of a derived class.</summary>
    /// <param name="indent">Space left of the caption, for an icon.</param>
    /// <param name="colors">Builds what colours the caption, if not by the usual colours.</param>
    public static SceneObject Tab(PanelSwitchButton tab, float indent = 0, Func<Text, TextColorChanger>? colors = null) =>
        Box(tab.Caption.Name)
        [
            new Button(),
            Sheet(tab.unselectedSprite),
            Box("Caption").Fill(indent, 0, 0, 0)[FittedLabel(tab.Caption, Skin.Heading, margin: 20).At(Middle, 0, 4).As(out Text caption)],
            colors?.Invoke(caption) ?? new() { textControls = [caption], activeColor = Skin.Heading.Color, inactiveColor = Skin.Body.Color },
            tab
        ];

    /// <summary>A tab with an icon before its caption.</summary>
    public static SceneObject IconTab(Term caption, Picture activeIcon, Picture inactiveIcon)
    {
        var image = Image(inactiveIcon, 44).At(Left, 18, 4).As(out Image icon);
        var changer = new PanelSwitchTabIconChanger { icon = icon, activeIcon = activeIcon, inactiveIcon = inactiveIcon };
        return Tab(new IconPanelSwitchButton(caption) { tabIconChanger = changer }, indent: 48)[image, changer];
    }

    /// <summary>Shows only the tabs with these zero-based indices, and selects the first one given.</summary>
    public static SceneObject Showing(this SceneObject tabs, params int[] shown)
    {
        var choice = tabs.Get<Choice>();
        for (var i = 0; i < choice.Options.Count; i++) choice.Options[i].Button.Owner.OnlyIf(shown.Contains(i));
        choice.SetQuietly(shown[0]);
        return tabs;
    }

    /// <summary>A page indicator with one clickable dot per page.</summary>
    public static SceneObject PageDots(int pages)
    {
        var dots = Enumerable.Range(0, pages).Select(_ => DotOf()).ToArray();
        return Row(gap: 4)[[new Choice { Options = dots }, .. dots.Select(dot => dot.Button.Owner)]];
    }

    static Option DotOf() =>
        Option(Box("Dot").Size(40, 40), Dot(28, Skin.Heading.Color), Dot(20, Skin.Brown.WithAlpha(0x70)));

    static SceneObject Dot(float size, SKColor color) => Box("Mark").Size(size, size).At(Middle)[new Patch(color, size / 2)];

    /// <summary>A container that shows one of its pages at a time, following the given tabs or dots.</summary>
    /// <param name="pageOfTab">The zero-based page of each tab, for tabs that share one.</param>
    public static SceneObject Pages(Choice? choice = null, params int[] pageOfTab) => Box("Pages").Fill()[new Pages(choice, pageOfTab)];

    /// <summary>One page of a <c>Pages</c> container.</summary>
    public static SceneObject Page(string name) => Box(name).Fill();

    /// <summary>The content of a medium-sized window: pages of help, page dots and arrow buttons.</summary>
    public static SceneObject HelpPages(out Choice dots, out Pages shown, params SceneObject[] pages) =>
        Box("HelpPages").Fill()
        [
            PageDots(pages.Length).At(Bottom, 0, 72).As(out dots),
            FlipButton(Art.Ui.Icons.ArrowLeft, dots, -1).At(BottomLeft, 64, 50),
            FlipButton(Art.Ui.Icons.ArrowRight, dots, 1).At(BottomRight, 64, 50),
            Pages(dots).Fill(70, 84, 70, 130)[pages].As(out shown)
        ];

    /// <summary>A button that moves by <paramref name="step"/> pages, wrapping around at both ends.</summary>
    static SceneObject FlipButton(Picture arrow, Choice pages, int step)
    {
        var item = IconButton(arrow).As(out Button flip);
        flip.Click.Bind(() => pages.Set((pages.Selected + step + pages.Options.Count) % pages.Options.Count));
        return item;
    }

    /// <summary>A help page: a picture above a text.</summary>
    public static SceneObject HelpPage(Picture picture, Term text) =>
        Page("HelpPage")[Column(gap: 28).At(Middle)[Image(picture, 256), Label(text, Skin.Message, width: 700)]];
}
