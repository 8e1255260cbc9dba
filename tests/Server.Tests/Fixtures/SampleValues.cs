/*
 * Builds filled objects by reflection, for tests that need every writable property set. Value
 * picks a rule by type and calls itself through List, Dictionary and Record for whatever is
 * nested. One counter runs through all of it, so neighbouring numbers, texts and times differ.
 */
using System.Collections;

namespace Tests;

/// <summary>Creates values of any type that differ from each other and from the type's defaults.</summary>
/// <param name="length">The length of each list.</param>
sealed class SampleValues(int length = 2)
{
    int last;

    public object Value(Type type)
    {
        // Runs from 1 to 100 and then begins again at 1, so it is never 0 and fits even the
        // smallest number types.
        last = last % 100 + 1;
        if (Nullable.GetUnderlyingType(type) is { } inner) return Value(inner);
        if (type == typeof(string)) return $"text {last}";
        if (type == typeof(bool)) return true;
        if (type == typeof(DateTime)) return DateTime.UnixEpoch.AddSeconds(last);
        if (type == typeof(DateTimeOffset)) return DateTimeOffset.UnixEpoch.AddSeconds(last);
        if (type == typeof(TimeSpan)) return TimeSpan.FromSeconds(last);
        if (type.IsEnum) return Enum.GetValues(type).Cast<object>().Last();
        if (type.IsPrimitive || type == typeof(decimal)) return Convert.ChangeType(last, type);
        // Arrays have to come before the IList check: they pass it as well, but have no generic
        // argument to read.
        if (type.IsArray) return List(type.GetElementType()!, Array.CreateInstance(type.GetElementType()!, length));
        if (type.IsAssignableTo(typeof(IList))) return List(type.GetGenericArguments()[0], (IList)Activator.CreateInstance(type)!);
        if (type.IsAssignableTo(typeof(IDictionary))) return Dictionary(type.GetGenericArguments(), (IDictionary)Activator.CreateInstance(type)!);
        return Record(type);
    }

    IDictionary Dictionary(Type[] types, IDictionary dictionary)
    {
        // A fresh counter gives the keys 1 and 2, or "text 1" and "text 2", each time.
        var keys = new SampleValues(); // the same in every dictionary, whatever came before
        for (var i = 0; i < length; i++) dictionary.Add(keys.Value(types[0]), Value(types[1]));
        return dictionary;
    }

    IList List(Type element, IList list)
    {
        for (var i = 0; i < length; i++)
            if (list.IsFixedSize) list[i] = Value(element);
            else list.Add(Value(element));
        return list;
    }

    object Record(Type type)
    {
        // The shortest constructor is enough, since writable properties are filled afterwards; a
        // struct without one gets no arguments.
        var arguments = type.GetConstructors().MinBy(constructor => constructor.GetParameters().Length)?.GetParameters() ?? [];
        var record = Activator.CreateInstance(type, Array.ConvertAll(arguments, argument => Value(argument.ParameterType)))!;
        // A property that is true by default becomes false, as true would not differ. With
        // constructor arguments the true may come from Value itself, so it is set again like the
        // others.
        foreach (var member in type.GetProperties().Where(member => member.CanWrite))
            member.SetValue(record, member.GetValue(record) is true && arguments.Length == 0 ? false : Value(member.PropertyType));
        return record;
    }
}
