namespace Kilnheart;

/// <summary>Holds the piece whose values a row compares.</summary>
public sealed class EquipInfoAttributeCtrl : Component
{
    public LocalSave.EquipOne? mEquipData { get; private set; }

    public void UpdateUI(LocalSave.EquipOne one) => mEquipData = one;

    /// <summary>Values as the tables write them: "12", "25%", or "1500f" for thousandths. Any other text counts as 0.</summary>
    public static class UpExcute
    {
        public static string GetValue(string value) => value.EndsWith('f') ? Thousandths(Whole(value[..^1])) : value;

        /// <summary>From the first to the second, in the form of the first.</summary>
        public static string GetChangeValue(string value1, string value2)
        {
            if (value1 is not [.., '%' or 'f'])
                return $"{Whole(value2) - Whole(value1)}";
            long change = Whole(value2.Length > 0 ? value2[..^1] : "") - Whole(value1[..^1]);
            return value1.EndsWith('%') ? Digits.Percent(change) : Thousandths(change);
        }

        static long Whole(string text) => int.TryParse(text, out int value) ? value : 0;

        static string Thousandths(long count) => $"{count / 1000f}";
    }
}
