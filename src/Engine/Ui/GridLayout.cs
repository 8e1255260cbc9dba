using System.Numerics;

namespace Engine;

/// <summary>Equal cells in a fixed number of columns or rows; the object grows with its children.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set => Change(ref field, value); } = new(100);
    public Vector2 Spacing { get; set => Change(ref field, value); }

    /// <summary>The number of columns; cells fill row by row. If 0, <see cref="Rows"/> applies instead.</summary>
    public int Columns { get; set => Change(ref field, value); }

    /// <summary>The number of rows when <see cref="Columns"/> is 0; cells fill column by column.</summary>
    public int Rows { get; set => Change(ref field, value); } = 1;

    /// <summary>Begins at the right instead of at the left.</summary>
    public bool FromRight { get; set => Change(ref field, value); }

    protected override void LayOut()
    {
        var (count, lines) = (Owner.ChildList.Count(TakesRoom), Math.Max(1, Columns > 0 ? Columns : Rows));
        var (full, other) = (Math.Min(lines, count), (count + lines - 1) / lines);
        var cells = Columns > 0 ? new Vector2(full, other) : new Vector2(other, full);
        Transform.SizeDelta = cells * (CellSize + Spacing) - (count > 0 ? Spacing : Vector2.Zero) + new Vector2(2 * Padding);
        var place = 0;
        foreach (var child in Owner.ChildList)
        {
            if (!TakesRoom(child)) continue;
            var (column, row) = Columns > 0 ? (place % lines, place / lines) : (place / lines, place % lines);
            if (FromRight) column = (int)cells.X - 1 - column;
            child.Transform.SizeDelta = CellSize;
            var spare = (CellSize - child.Transform.Size) / 2; // centres a child that sizes itself
            Put(child, Padding + column * (CellSize.X + Spacing.X) + spare.X, Padding + row * (CellSize.Y + Spacing.Y) + spare.Y);
            place++;
        }
    }
}
