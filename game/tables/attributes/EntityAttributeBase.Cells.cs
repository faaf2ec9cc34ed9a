namespace Kilnheart;

// The kinds of cells. A change that is applied again with the opposite sign restores the value. The way through
// single-precision floats is part of every result.
public sealed partial class EntityAttributeBase
{
    /// <summary>One attribute.</summary>
    public abstract class Cell
    {
        protected const char Percent = '%';

        /// <summary>Applies a change. The end of the text's name tells which part of the cell it means.</summary>
        internal abstract void Change(string text, long value);

        /// <summary>Takes the value that a cell of its kind has now for its own base.</summary>
        internal abstract void BeginWith(Cell other);
    }

    /// <summary>The cells of one set, in the order in which it declares them.</summary>
    public sealed class CellList
    {
        readonly List<Cell> cells = [];
        readonly Dictionary<string, int>? places;

        /// <param name="places">Learns which text changes which cell.</param>
        internal CellList(Dictionary<string, int>? places = null) => this.places = places;

        internal Cell this[int place] => cells[place];

        /// <param name="texts">What attribute texts call it. A name that ends in "%" carries its value in fixed point.</param>
        internal T Add<T>(T cell, params ReadOnlySpan<string> texts)
            where T : Cell
        {
            foreach (string text in texts)
                places?.Add(text, cells.Count);
            cells.Add(cell);
            return cell;
        }

        internal void BeginWith(CellList other)
        {
            for (int place = 0; place < cells.Count; place++)
                cells[place].BeginWith(other.cells[place]);
        }
    }

    /// <summary>A whole number with a percentage on top of it.</summary>
    public class ValueBase(long count = 0) : Cell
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

        internal override void Change(string text, long value)
        {
            if (text.EndsWith(Percent))
                UpdateValuePercent(value);
            else
                UpdateValueCount(value);
        }

        internal override void BeginWith(Cell other) => InitValueCount(((ValueBase)other).ValueLong);
    }

    /// <summary>Counted in milliseconds, read in seconds.</summary>
    public sealed class ValueTime(long milliseconds) : ValueBase(milliseconds)
    {
        public new float Value => ValueLong / 1000f;
    }

    /// <summary>A rate, where 1 is 100 %. Percentages add up; once it has a count, they scale that count instead.</summary>
    public class ValueFloatBase(long percent = 0) : Cell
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

        internal override void Change(string text, long value) => UpdateValuePercent(value);

        internal override void BeginWith(Cell other) => InitValuePercent(((ValueFloatBase)other).ValueLong);
    }

    /// <summary>Part of another cell's value. A set that begins with this one has it in that cell, and keeps its own.</summary>
    public class FoldedRate : ValueFloatBase
    {
        internal override void BeginWith(Cell other) { }
    }

    /// <summary>Texts give it a count, which skills then scale by their percentage.</summary>
    public sealed class CountedRate : FoldedRate
    {
        internal override void Change(string text, long value) => UpdateValueCount(value);
    }

    /// <summary>Keeps the largest percentage that it was ever given.</summary>
    public sealed class LargestRate : ValueFloatBase
    {
        internal override void Change(string text, long value)
        {
            if (value > ValuePercent)
                InitValuePercent(value);
        }
    }

    /// <summary>A product of factors. A negative change divides out what the positive one multiplied in.</summary>
    public sealed class ValueMult : Cell
    {
        public long ValueLong { get; private set; } = Whole;
        public float Value => (float)ValueLong / Whole;

        public void InitValue(long value) => ValueLong = value;

        internal override void Change(string text, long value) => UpdateValue(value);

        internal override void BeginWith(Cell other) => InitValue(((ValueMult)other).ValueLong);

        public void UpdateValue(long value) =>
            ValueLong = (long)(
                value > 0 ? (float)(ValueLong * (Whole + value)) / Whole : ValueLong / ((float)(Whole - value) / Whole)
            );
    }

    /// <summary>Independent chances: 20 % and 30 % make 44 %.</summary>
    public sealed class ValueReduce : Cell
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

        internal override void Change(string text, long value) => UpdateValue(value);

        internal override void BeginWith(Cell other) => InitValue((ValueReduce)other);

        public void UpdateValue(long value)
        {
            if (value > 0)
                mList.Add(value);
            else
                mList.Remove(-value);
        }
    }

    /// <summary>A whole number from a range, drawn anew at every reading; 0 while nothing has switched it on.</summary>
    public sealed class ValueRange : Cell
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

        internal override void Change(string text, long value)
        {
            if (text.EndsWith("Min", StringComparison.Ordinal))
                UpdateMin((int)value);
            else if (text.EndsWith("Max", StringComparison.Ordinal))
                UpdateMax((int)value);
            else
                UpdateCount((int)value);
        }

        internal override void BeginWith(Cell other) => InitValue((ValueRange)other);
    }
}
