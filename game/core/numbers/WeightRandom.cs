/*
 * Picks entries at random by weight, from lists filled through Add. Add keeps a running total, and
 * Draw turns one random number below that total into an index, which the GetRandom methods
 * translate into an entry or an id. WeightRandomCount draws again while an entry has reached its
 * limit of repeats; each entry keeps its own count for this in WeightRandomCountData.
 */
using Kilnheart;

namespace Qel.Util;

public class WeightRandomDataBase(int id)
{
    public int id = id,
        weight;
}

/// <summary>Draws entries in proportion to their weights.</summary>
public class WeightRandom<T>
    where T : WeightRandomDataBase
{
    protected readonly List<T> list = [];
    /// <summary>
    /// Must equal the sum of the weights in the list, so an entry's weight shouldn't be changed
    /// after Add.
    /// </summary>
    protected int allweight;

    public void Add(T t, int weight)
    {
        // Overwrites any weight that the entry brought along.
        t.weight = weight;
        list.Add(t);
        allweight += weight;
    }

    public int GetAllWeight() => allweight;

    public T GetRandom() => list[Draw()];

    protected virtual string Trouble =>
        Utils.FormatString("WeightRandom<{0}>.GetRandom Weight Random Error!!!", GetType().FullName);

    protected int Draw()
    {
        // The number runs from 0 to allweight - 1, and each entry passed takes its weight off.
        // With weights 2, 3 and 5, a 4 fails the first entry, becomes 2 and lands on the second.
        // An entry of weight 0 is never hit.
        int ran = GameLogic.Random(0, allweight);
        for (int i = 0; i < list.Count; i++)
        {
            if (ran < list[i].weight)
                return i;
            ran -= list[i].weight;
        }
        throw new InvalidOperationException(Trouble);
    }
}

/// <summary>The same for plain ids.</summary>
public class WeightRandom : WeightRandom<WeightRandomDataBase>
{
    protected override string Trouble => "WeightRandom.GetRandom Weight Random Error!!!";

    public void Add(int id, int weight) => Add(new WeightRandomDataBase(id), weight);

    /// <summary>
    /// Hides the inherited method rather than overriding it: a call through the base type returns
    /// the entry, not its id.
    /// </summary>
    public new int GetRandom() => list[Draw()].id;

    /// <summary>The id, and its place among the entries.</summary>
    public List<int> GetRandomAndIndex()
    {
        int at = Draw();
        return [list[at].id, at];
    }

    public override string ToString() =>
        string.Concat(list.Select(e => Utils.FormatString("{0}:{1} ", e.id, e.weight)));
}

/// <summary>Draws ids, but none more than maxcontinuecount times in a row.</summary>
public class WeightRandomCount(int maxcontinuecount) : WeightRandom<WeightRandomCountData>
{
    const int MostTries = 50;
    /// <summary>
    /// The number of finished draws, which tells an entry whether it was the latest one drawn.
    /// </summary>
    int randomindex;

    protected override string Trouble => "WeightRandom.GetRandom Weight Random Error!!!";

    /// <summary>
    /// Fills in the ids from 0 to maxcount - 1 with equal weights.
    /// </summary>
    public WeightRandomCount(int maxcontinuecount, int maxcount)
        : this(maxcontinuecount)
    {
        for (int i = 0; i < maxcount; i++)
            Add(i, 1);
    }

    public void Add(int id, int weight) => Add(new WeightRandomCountData(id), weight);

    /// <summary>
    /// A call through the base type would reach the inherited GetRandom and bypass the limit on
    /// repeats.
    /// </summary>
    public new int GetRandom()
    {
        var drawn = list[Draw()];
        // One entry alone could be refused for ever: after enough tries the last one counts.
        for (int tries = 1; tries < MostTries && !drawn.GetCanRandom(randomindex, maxcontinuecount); tries++)
            drawn = list[Draw()];
        // The number goes up before the entry stores it, so at the next call only this entry
        // matches randomindex.
        drawn.RandomSelf(++randomindex);
        return drawn.id;
    }
}

public sealed class WeightRandomCountData(int id) : WeightRandomDataBase(id)
{
    int randomcount,
        lastrandomindex;

    /// <summary>
    /// Also starts the count afresh when another entry was drawn last. With a limit of 2, two draws
    /// in a row bring randomcount to 2, and a third is refused until something else comes between.
    /// </summary>
    public bool GetCanRandom(int randomindex, int maxcount)
    {
        if (randomindex == lastrandomindex)
            return randomcount < maxcount;
        randomcount = 0;
        return true;
    }

    public void RandomSelf(int randomindex)
    {
        randomcount++;
        lastrandomindex = randomindex;
    }
}

/// <summary>An extra attack that a skill may fire.</summary>
public sealed class AttackCallData : WeightRandomDataBase
{
    public float hitratio;

    /// <summary>
    /// The weight set here has no effect on draws until the entry is added, and Add replaces it
    /// with its own argument.
    /// </summary>
    public AttackCallData(int bulletid, float hitratio, int weight)
        : base(bulletid)
    {
        this.hitratio = hitratio;
        this.weight = weight;
    }

    public override string ToString() => Utils.FormatString("DeadCallData id:{0}, weight:{1}", id, weight);
}
