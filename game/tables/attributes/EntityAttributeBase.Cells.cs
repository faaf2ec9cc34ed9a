namespace Kilnheart;

// The kinds of cells. A change that is applied again with the opposite sign restores the value. The way through
// single-precision floats is part of every result.
public sealed partial class EntityAttributeBase
{
    /// <summary>A whole number with a percentage on top of it.</summary>
    public class ValueBase(long count = 0)
    {
        public long ValueCount { get; private set; } = count;
        public long ValuePercent { get; private set; }
        public long Value => ValueWith(0);
        public long ValueLong => ValueWith(0);
        public bool Enable => ValueWith(0) > 0;

        /// <summary>What the value would be with so much more in its count.</summary>
        public long ValueWith(long extra) => (long)((float)((ValueCount + extra) * (Whole + ValuePercent)) / Whole);

        public void InitValueCount(long count)
        {
            ValueCount = count;
            ValuePercent = 0;
        }

        public void UpdateValueCount(long count) => ValueCount += count;

        public void UpdateValuePercent(long percent) => ValuePercent += percent;
    }

    /// <summary>Counted in milliseconds, read in seconds.</summary>
    public sealed class ValueTime(long milliseconds) : ValueBase(milliseconds)
    {
        public new float Value => ValueLong / 1000f;
    }

    /// <summary>A rate, where 1 is 100 %. Percentages add up; once it has a count, they scale that count instead.</summary>
    public sealed class ValueFloatBase(long percent = 0)
    {
        bool startedWithCount;

        public long ValueCount { get; private set; }
        public long ValuePercent { get; private set; } = percent;
        public float Value => HasCount ? ValueCount * (Whole + ValuePercent) / 1e8f : (float)ValuePercent / Whole;
        public long ValueLong => HasCount ? ValueCount * (Whole + ValuePercent) / Whole : ValuePercent;

        bool HasCount => startedWithCount || ValueCount != 0;

        public void InitValue(long count, long percent)
        {
            startedWithCount = count != 0;
            ValueCount = count;
            ValuePercent = percent;
        }

        public void InitValueCount(long count) => InitValue(count, 0);

        public void InitValuePercent(long percent) => InitValue(0, percent);

        public void UpdateValueCount(long count) => ValueCount += count;

        public void UpdateValuePercent(long percent) => ValuePercent += percent;

        /// <summary>Keeps the largest percentage that it was ever given.</summary>
        public void RaisePercent(long percent)
        {
            if (percent > ValuePercent)
                InitValuePercent(percent);
        }
    }

    /// <summary>A product of factors. A negative change divides out what the positive one multiplied in.</summary>
    public sealed class ValueMult
    {
        public long ValueLong { get; private set; } = Whole;
        public float Value => (float)ValueLong / Whole;

        public void InitValue(long value) => ValueLong = value;

        public void UpdateValue(long value) =>
            ValueLong = (long)(
                value > 0 ? (float)(ValueLong * (Whole + value)) / Whole : ValueLong / ((float)(Whole - value) / Whole)
            );
    }

    /// <summary>Independent chances: 20 % and 30 % make 44 %.</summary>
    public sealed class ValueReduce
    {
        readonly List<long> mList = [];

        public float Value
        {
            get
            {
                float rest = 1;
                foreach (long chance in mList)
                    rest *= 1 - (float)chance / Whole;
                return 1 - rest;
            }
        }

        public void InitValue(ValueReduce other)
        {
            mList.Clear();
            mList.AddRange(other.mList);
        }

        public void UpdateValue(long value)
        {
            if (value > 0)
                mList.Add(value);
            else
                mList.Remove(-value);
        }
    }

    /// <summary>A whole number from a range, drawn anew at every reading; 0 while nothing has switched it on.</summary>
    public sealed class ValueRange
    {
        public int Count { get; private set; }
        public int Min { get; private set; }
        public int Max { get; private set; }
        public bool Enable => Count > 0;
        public int Value => Enable ? GameLogic.Random(Min, Math.Max(Min, Max) + 1) : 0;

        public void UpdateCount(int change) => Count += change;

        public void UpdateMin(int change) => Min += change;

        public void UpdateMax(int change) => Max += change;

        public void InitValue(ValueRange other)
        {
            Count = other.Count;
            Min = other.Min;
            Max = other.Max;
        }
    }
}
