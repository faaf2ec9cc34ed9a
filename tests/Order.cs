using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestCollectionOrderer("Tests.Order", "Tests")]
[assembly: TestCaseOrderer("Tests.Order", "Tests")]

namespace Tests;

/// <summary>
/// Classes run in the order of their names, always the same. TEST_ORDER=7 shuffles them and the tests in each, to find
/// tests that lean on others. The sweeps begin first, run beside all others, and are waited for last. TEST_SHARE=2/3 runs
/// only the second of three shares, so that three processes can run all tests side by side.
/// </summary>
public sealed class Order(IMessageSink messages) : ITestCollectionOrderer, ITestCaseOrderer
{
    static readonly Random? shuffle = int.TryParse(Environment.GetEnvironmentVariable("TEST_ORDER"), out int seed)
        ? new(seed)
        : null;

    static readonly int[] share =
    [
        .. (Environment.GetEnvironmentVariable("TEST_SHARE") ?? "1/1").Split('/').Select(int.Parse),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections)
    {
        var sorted = collections
            .OrderBy(c => c.DisplayName, StringComparer.Ordinal)
            .Where((_, index) => index % share[1] == share[0] - 1)
            .ToArray();
        shuffle?.Shuffle(sorted);
        if (!Array.Exists(sorted, IsOfSweeps))
            return sorted;
        AllSweepTests.Begin();
        return sorted.OrderBy(IsOfSweeps);
    }

    static bool IsOfSweeps(ITestCollection collection) => collection.DisplayName.EndsWith($".{nameof(AllSweepTests)}");

    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> cases)
        where TTestCase : ITestCase
    {
        var usual = new DefaultTestCaseOrderer(messages).OrderTestCases(cases).ToArray();
        shuffle?.Shuffle(usual);
        return usual;
    }
}
