/*
 * Steps a 48-bit state by a multiply and an add, and hands out its top bits through next, on which
 * the public draws are built. The draws share that one state, so adding, dropping or reordering a
 * call changes what follows. Without a given seed, one is mixed from a running static number and
 * the clock.
 */
namespace Kilnheart;

/// <summary>Random numbers that follow from their seed alone: two players with one seed see the same rooms.</summary>
public sealed class XRandom
{
    const long multiplier = 0x5DEECE66D,
        addend = 0xB,
        mask = (1L << 48) - 1;
    const double DOUBLE_UNIT = 1.0 / (1L << 53);
    const string BadBound = "bound must be positive";
    const long FirstUniquifier = 8682522807148012;
    static long _seedUniquifier = FirstUniquifier;

    long seed;
    double nextNextGaussian;
    bool haveNextNextGaussian;

    static XRandom() => Game.Resetting += static () => _seedUniquifier = FirstUniquifier;

    public XRandom()
        : this(seedUniquifier() ^ nanoTime()) { }

    public XRandom(long seed) => this.seed = initialScramble(seed);

    public void setSeed(long seed)
    {
        lock (this)
        {
            this.seed = initialScramble(seed);
            // The kept Gaussian stems from the old seed; left in place, it would be the first
            // answer after reseeding.
            haveNextNextGaussian = false;
        }
    }

    /// <summary>
    /// Only the low 48 bits survive, so seeds that differ only above them give the same numbers.
    /// </summary>
    static long initialScramble(long seed) => (seed ^ multiplier) & mask;

    /// <summary>
    /// Moves on at each call, so two generators made in the same clock tick still start apart.
    /// </summary>
    static long seedUniquifier() => _seedUniquifier = unchecked(_seedUniquifier * 181783497276652981);

    static long nanoTime() => unchecked(Clock.Now.Ticks * 100);

    int next(int bits)
    {
        seed = unchecked(seed * multiplier + addend) & mask;
        // With 32 bits the shift is 16 and the cast may turn the result negative; with 31 or fewer
        // it stays at zero or above.
        return (int)(seed >>> (bits < 48 ? 48 - bits : 0));
    }

    public int nextInt() => next(32);

    /// <summary>0 up to, but not including, the bound; every number equally likely.</summary>
    public int nextInt(int bound)
    {
        if (bound <= 0)
            throw new ArgumentException(BadBound);
        int r = next(31),
            m = bound - 1;
        // A power of two takes the top bits of r: bound 8 and r = 2^30 give 4.
        if ((bound & m) == 0)
            return (int)(bound * (long)r >> 31);
        // Draws again when u falls in the last, incomplete block, where the sum overflows below
        // zero. For bound 10 that is u from 2147483640 up, which would otherwise favour 0 to 7.
        for (int u = r; unchecked(u - (r = u % bound) + m) < 0; u = next(31)) { }
        return r;
    }

    /// <summary>From min up to, but not including, max; min where there is no room between them.</summary>
    public int nextInt(int min, int max) => max <= min ? min : min + (int)(Math.Abs((long)next(32)) % (max - min));

    /// <summary>
    /// The low half is signed: halves 1 and -1 give 2^32 - 1.
    /// </summary>
    public long nextLong() => unchecked(((long)next(32) << 32) + next(32));

    public bool nextBoolean() => next(1) != 0;

    public float nextFloat() => next(24) / (float)(1 << 24);

    public double nextDouble() => (((long)next(26) << 27) + next(27)) * DOUBLE_UNIT;

    public double nextGaussian()
    {
        lock (this)
        {
            if (haveNextNextGaussian)
            {
                haveNextNextGaussian = false;
                return nextNextGaussian;
            }
            double x1,
                x2,
                s;
            do
            {
                x1 = 2 * nextDouble() - 1;
                x2 = 2 * nextDouble() - 1;
                // Only points inside the unit circle, without its centre, will do: at s = 0 the
                // logarithm and the division below would fail to give a number. One point yields
                // two results, the second kept for the next call.
                s = x1 * x1 + x2 * x2;
            } while (s >= 1 || s == 0);
            double k = Math.Sqrt(-2 * Math.Log(s) / s);
            nextNextGaussian = x2 * k;
            haveNextNextGaussian = true;
            return x1 * k;
        }
    }

    public void nextBytes(byte[] bytes)
    {
        for (int i = 0; i < bytes.Length; )
        for (int r = next(32), n = Math.Min(4, bytes.Length - i); n > 0; n--, r >>= 8)
            bytes[i++] = (byte)r;
    }
}
