/*
 * Holds the colours of receipt entries, with backgrounds in pairs for unselected and selected;
 * UserMaterialReceiptEntry picks a pair by whether its receipt merges, splits or is impossible.
 */
using SkiaSharp;

namespace Game;

/// <summary>Colours of receipt entries. The background colours tint the entry's picture.</summary>
public sealed class CraftSettings : SettingsTemplate
{
    public SKColor insufficientMaterialColor { get; init; }
    public SKColor sufficientMaterialColor { get; init; }
    public SKColor receiptMaterialColor { get; init; }
    public SKColor mergeUnselectedBgColor { get; init; }
    public SKColor mergeSelectedBgColor { get; init; }
    public SKColor unmergeUnselectedBgColor { get; init; }
    public SKColor unmergeSelectedBgColor { get; init; }
    /// <summary>
    /// This pair takes precedence over the merge and unmerge pairs.
    /// </summary>
    public SKColor impossibleUnselectedBgColor { get; init; }
    public SKColor impossibleSelectedBgColor { get; init; }
}
