using System.Numerics;
using Engine.Drawing;
using Engine.Platform;

namespace Tests;

public class BatchTests
{
    // Each letter is a texture, each digit a column; what stands in the same column overlaps.
    [Theory]
    [InlineData("a1 b1 a2 b2 a3 b3", 2)] // buttons with labels, side by side
    [InlineData("a1 b1 a1", 3)] // the last one must stay on top
    [InlineData("a1 a1 a1", 1)]
    [InlineData("a1 b2 c3 a3", 4)] // a3 may not slip under c3
    [InlineData("a1 b9 a2", 1)] // column 9 lies outside the picture
    public void Drawings_join_only_where_nothing_lies_between(string drawings, int calls)
    {
        var batches = new Batches();
        foreach (var one in drawings.Split(' '))
        {
            batches.Take(4, 6, [0, 1, 2, 0, 2, 3]);
            float left = one[1] == '9' ? 5 : -1 + (one[1] - '1') * .3f;
            batches.Add(one[0], Look.Plain, null, new(left, 0), new(left + .2f, .2f));
        }
        batches.Draw(Target.Window);
        Assert.Equal(calls, batches.Calls);
    }

    [Fact]
    public void What_a_mask_hides_costs_no_call()
    {
        var batches = new Batches();
        var mask = new Vector4(-.5f, -.5f, .5f, .5f);
        foreach (float x in new[] { -.9f, 0, .2f, .4f }) // outside, inside, inside, across the edge
        {
            batches.Take(4, 6, [0, 1, 2, 0, 2, 3]);
            batches.Add(1, Look.Plain, mask, new(x, 0), new(x + .2f, .1f));
        }
        batches.Draw(Target.Window);
        Assert.Equal(2, batches.Calls);
    }
}
