using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Tests.Order", "Tests")]

namespace Tests;

/// <summary>
/// Classes run in the order of their names, always the same. TEST_ORDER=7 shuffles them, to find tests that lean on
/// others.
/// </summary>
public sealed class Order : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections)
    {
        var sorted = collections.OrderBy(c => c.DisplayName, StringComparer.Ordinal).ToArray();
        if (int.TryParse(Environment.GetEnvironmentVariable("TEST_ORDER"), out int seed))
            new Random(seed).Shuffle(sorted);
        return sorted;
    }
}
