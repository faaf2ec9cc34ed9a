/*
 * Keeps attribute numbers whose percentages count in ten-thousandths. Init methods replace what a
 * cell holds, Update methods add to it, and both recompute Value at once.
 */
namespace Kilnheart;

public partial class EntityAttributeBase
{
    const float whole = 10000;

    /// <summary>A number and a percentage on top of it.</summary>
    public class ValueBase
    {
        long count,
            percent;
        public long Value { get; private set; }
        public long ValuePercent => percent;

        /// <summary>
        /// Also drops the percentage gathered so far, so call it before any UpdateValuePercent.
        /// </summary>
        public void InitValueCount(long count)
        {
            this.count = count;
            percent = 0;
            Refresh();
        }

        public void UpdateValueCount(long count)
        {
            this.count += count;
            Refresh();
        }

        public void UpdateValuePercent(long percent)
        {
            this.percent += percent;
            Refresh();
        }

        /// <summary>
        /// Count 200 with percent 2500 gives 200 * 12500 / 10000 = 250. The cast cuts off
        /// fractions, and float arithmetic makes large counts inexact.
        /// </summary>
        void Refresh() => Value = (long)(count * (whole + percent) / whole);
    }

    /// <summary>A share: 10000 is the whole.</summary>
    public class ValueFloatBase
    {
        long percent;
        public float Value { get; private set; }

        public void InitValuePercent(long percent)
        {
            this.percent = percent;
            Value = percent / whole;
        }

        public void UpdateValuePercent(long percent) => InitValuePercent(this.percent + percent);
    }
}
