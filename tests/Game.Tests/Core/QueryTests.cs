namespace Tests;

using Utility.Linq;
using Utility.List;

public sealed class QueryTests
{
    static IEnumerable<int>? Missing => null;
    static readonly IEnumerable<int> Numbers = [3, 1, 3, 2, 1];

    [Fact]
    public void A_null_source_gives_an_empty_or_default_result()
    {
        IEnumerable<int>[] sequences =
        [
            Missing.ToList(), Missing.Where(n => n > 0), Missing.Select(n => n), Missing.SelectMany(_ => Numbers), Missing.OrderBy(n => n),
            Missing.Skip(1), Missing.Take(1), Missing.SkipWhile(n => n > 0), Missing.Reverse(), Missing.Concat(Missing),
            Numbers.Zip(Missing, (a, b) => a + b), Missing.ToDictionary(n => n).Keys,
        ];
        Assert.All(sequences, Assert.Empty);
        Assert.Equal((0, 0, 0, 0), (Missing.FirstOrDefault(), Missing.LastOrDefault(), Missing.Count(), Missing.Aggregate((a, b) => a + b)));
        Assert.Equal((false, false, false), (Missing.Any(), Missing.All(_ => true), Missing.SequenceEqual(Missing)));
        Assert.Null(Missing.ToArray());
        Assert.Null(Missing.Distinct());
    }

    [Fact]
    public void Some_operators_differ_from_their_standard_namesakes()
    {
        Assert.Equal([3, 1, 3, 2, 1, 7], Numbers.Join([7]));
        Assert.Equal(-10, Numbers.Aggregate((sum, n) => sum - n));
        Assert.Equal(new Dictionary<int, int> { [0] = 2, [1] = 1 }, Numbers.ToDictionary(n => n % 2));
        Assert.Equal((3, 1, 5, true), (Numbers.FirstOrDefault(null), Numbers.LastOrDefault(null), Numbers.Count(null), Numbers.Any(null)));
        Assert.Empty(Numbers.SkipWhile(null));

        var list = Numbers.ToList();
        var (eager, lazy) = (list.Distinct(), list.OrderBy(n => n % 2));
        list.Add(0);
        Assert.Equal([3, 1, 2], eager);
        Assert.Equal([2, 0, 3, 1, 3, 1], lazy);
    }

    [Fact]
    public void A_list_grows_to_the_index_that_is_set()
    {
        List<string?> list = [];
        Assert.True(list.IsNullOrEmpty());
        list.AddOrSet(2, "c");
        list.AddOrSet(0, "a");
        Assert.Equal(["a", null, "c"], list);
    }
}
