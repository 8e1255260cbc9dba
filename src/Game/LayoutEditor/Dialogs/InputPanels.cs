/*
 * Connects the input lines of edit dialogs with callbacks. Setup shows a value quietly and
 * replaces the earlier listener, so a panel can be reused for another object; after that, a change
 * is converted and passed to the callback of the latest Setup. Text that is no number is reported
 * as 0, not held back.
 */
using System.Globalization;
using System.Numerics;

namespace Game;

// One line each of an edit dialog. What is typed or chosen is reported at once; Setup reports nothing.

/// <summary>One entry of a dropdown: what it stands for and what it shows.</summary>
public readonly record struct DropdownDataWrapper(int value, Term label);

public sealed class DropdownPanel : GameComponent
{
    DropdownDataWrapper[] values = [];

    public required Dropdown dropdown { get; init; }

    public void Setup(int value, IEnumerable<DropdownDataWrapper> valueList, Action<int>? onValueChanged)
    {
        values = [.. valueList];
        // Removed before the captions change, so the previous callback can't hear of the new
        // entries.
        dropdown.Changed.RemoveAllListeners();
        dropdown.Captions = Array.ConvertAll(values, entry => entry.label);
        // With the values 3, 5 and 8, a value of 5 selects index 1. A value of 4 gives -1: the
        // caption of 3 appears, but nothing is reported until the user chooses.
        var index = Array.FindIndex(values, entry => entry.value == value);
        dropdown.SetQuietly(index);
        if (index < 0 && values.Length > 0) dropdown.Label.Content = values[0].label; // shown but not selected, so that it can still be chosen
        dropdown.Changed.AddListener(chosen => OnValueChanged(chosen, onValueChanged));
    }

    public void OnValueChanged(int index, Action<int>? onValueChanged)
    {
        // The index may be -1 when nothing is selected, and the list may be empty.
        if (index >= 0 && index < values.Length) onValueChanged?.Invoke(values[index].value);
    }
}

/// <summary>Two numbers, in the player's decimal format.</summary>
public sealed class Vector2Panel : GameComponent
{
    Vector3 currentValue;

    public required InputField xComponent { get; init; }
    public required InputField yComponent { get; init; }

    public void Setup(Vector3 value, Action<Vector3>? onValueChanged)
    {
        currentValue = value;
        Show(xComponent, value.X, onValueChanged);
        Show(yComponent, value.Y, onValueChanged);
    }

    public void OnValueChange(Action<Vector3>? onValueChanged)
    {
        // Either field's change reads both. Z has no field and keeps what Setup was given.
        currentValue = currentValue with { X = Read(xComponent), Y = Read(yComponent) };
        onValueChanged?.Invoke(currentValue);
    }

    void Show(InputField field, float number, Action<Vector3>? onValueChanged)
    {
        // At most five decimals are shown: 0.5 has one, and 2 has none.
        field.SetQuietly(Numbers.Write(number, "0.#####"));
        field.Changed.RemoveAllListeners();
        field.Changed.AddListener(_ => OnValueChange(onValueChanged));
    }

    static float Read(InputField field) => Numbers.TryRead(field.Content, out var number) ? (float)number : 0;
}

/// <summary>A whole number.</summary>
public sealed class LayerPanel : GameComponent
{
    public required InputField intComponent { get; init; }

    public void Setup(int value, Action<int>? onValueChanged)
    {
        intComponent.SetQuietly(Numbers.Write(value));
        intComponent.Changed.RemoveAllListeners();
        intComponent.Changed.AddListener(_ => OnValueChange(onValueChanged));
    }

    /// <summary>
    /// Accepts a sign and surrounding spaces. Empty text, a fraction or a number beyond the range
    /// of int gives 0.
    /// </summary>
    public void OnValueChange(Action<int>? onValueChanged) =>
        onValueChanged?.Invoke(int.TryParse(intComponent.Content, NumberStyles.Integer, Language.Culture, out var number) ? number : 0);
}
