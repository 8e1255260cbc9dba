namespace Game;

/// <summary>One page of an editor.</summary>
public abstract record SetupPage(WindowElement panel);

/// <summary>An editor that shows one of its pages at a time. They slide in reading direction, and the arrows disappear at both ends.</summary>
public abstract class SetupPages<TPage> : GameComponent where TPage : SetupPage
{
    public required TPage[] categories { get; init; }
    public int initialCategoryIndex { get; init; }

    /// <summary>-1 until the first page is shown.</summary>
    public int currentCategoryIndex { get; private set; } = -1;

    protected abstract SceneObject? PreviousButton { get; }
    protected abstract SceneObject? NextButton { get; }

    public virtual void SwitchToCategoryIndex(int index)
    {
        if (index < 0 || index >= categories.Length || index == currentCategoryIndex) return;
        if (currentCategoryIndex >= 0)
        {
            var (left, entered) = (categories[currentCategoryIndex].panel, categories[index].panel);
            (left.LeavesTo, entered.ComesFrom) =
                index > currentCategoryIndex ? (MoveDirection.Left, MoveDirection.Right) : (MoveDirection.Right, MoveDirection.Left);
            left.Hide();
        }
        categories[index].panel.Show(instant: currentCategoryIndex < 0);
        currentCategoryIndex = index;
        PreviousButton?.Active = index > 0;
        NextButton?.Active = index < categories.Length - 1;
    }

    protected void ShowFirstPage()
    {
        if (currentCategoryIndex < 0) SwitchToCategoryIndex(initialCategoryIndex);
    }

    protected void Step(int pages) => SwitchToCategoryIndex(currentCategoryIndex + pages);
}
