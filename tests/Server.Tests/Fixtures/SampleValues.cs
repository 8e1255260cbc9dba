using System.Collections;

namespace Tests;

/// <summary>Creates values of any type that differ from each other and from the type's defaults.</summary>
sealed class SampleValues
{
    int last;

    public object Value(Type type)
    {
        last = last % 100 + 1;
        if (Nullable.GetUnderlyingType(type) is { } inner) return Value(inner);
        if (type == typeof(string)) return $"text {last}";
        if (type == typeof(bool)) return true;
        if (type == typeof(DateTime)) return DateTime.UnixEpoch.AddSeconds(last);
        if (type == typeof(TimeSpan)) return TimeSpan.FromSeconds(last);
        if (type.IsEnum) return Enum.GetValues(type).Cast<object>().Last();
        if (type.IsPrimitive || type == typeof(decimal)) return Convert.ChangeType(last, type);
        if (type.IsArray) return List(type.GetElementType()!, Array.CreateInstance(type.GetElementType()!, 2));
        if (type.IsAssignableTo(typeof(IList))) return List(type.GetGenericArguments()[0], (IList)Activator.CreateInstance(type)!);
        return Record(type);
    }

    IList List(Type element, IList list)
    {
        for (var i = 0; i < 2; i++)
            if (list.IsFixedSize) list[i] = Value(element);
            else list.Add(Value(element));
        return list;
    }

    object Record(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var member in type.GetProperties()) member.SetValue(record, Value(member.PropertyType));
        return record;
    }
}
