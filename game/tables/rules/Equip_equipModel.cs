/*
 * An owned item leads through Row to its table row, At computes the attributes at a level, and
 * Show adds the player's bonus and makes display texts. What the item gained beyond its row is
 * read from AtrSring, where Column.IsSkill separates skills from attributes, and from its gems.
 * Apart from that, Init sorts the ids into lists for the random draws, and GetQuality and
 * RandomEquipExp call it themselves if it has not run.
 */
using Kilnheart;

namespace TableTool;

/// <summary>Turns a row and an owned item into numbers, and into what the player reads of them.</summary>
public sealed partial class Equip_equipModel
{
    /// <summary>
    /// Takes the place of an unknown EquipID's row. All lookups share it, so it must not be
    /// changed.
    /// </summary>
    static readonly Equip_equip nothing = new();
    Dictionary<int, List<int>>? mQualities;
    List<int>? mEquipExps;

    public override void Init()
    {
        // Overlying splits the table: rows with 0 are grouped by quality, all others go into
        // mEquipExps whatever their quality.
        mQualities = GetAllBeans()
            .Where(row => row.Overlying == 0)
            .GroupBy(row => row.Quality)
            .ToDictionary(rows => rows.Key, rows => rows.Select(row => row.Id).ToList());
        mEquipExps = [.. GetAllBeans().Where(row => row.Overlying != 0).Select(row => row.Id)];
    }

    Equip_equip Row(LocalSave.EquipOne equip) => GetBeanById(equip.EquipID) ?? nothing;

    /// <summary>Single pieces of this quality; none where there are no such.</summary>
    public List<int>? GetQuality(int quality)
    {
        if (mQualities == null)
            Init();
        // This is the kept list itself; a caller that changes it changes later draws.
        return mQualities!.GetValueOrDefault(quality);
    }

    /// <summary>0 where there is none.</summary>
    public int RandomByQuality(int quality) => Any(GetQuality(quality));

    public int RandomEquipExp()
    {
        if (mEquipExps == null)
            Init();
        return Any(mEquipExps);
    }

    /// <summary>
    /// Null and empty lists both give 0, so callers must not take the result for an id unchecked.
    /// </summary>
    static int Any(List<int>? ids) => ids is { Count: > 0 } ? ids[GameLogic.Random(0, ids.Count)] : 0;

    public List<int> GetListByPosition(int position) =>
        [.. GetAllBeans().Where(row => row.Position == position).Select(row => row.Id)];

    public int GetAttributeAllCount(int equipid) => GetBeanById(equipid)?.Attributes.Length ?? 0;

    // ---- at a level

    static List<Goods_goods.GoodData> At(Equip_equip row, int level)
    {
        // Read once, because the property parses its text at each access.
        var up = row.AttributesUp;
        return
        [
            .. row.Attributes.Select(
                (text, i) =>
                {
                    var data = Goods_goods.GetGoodData(text);
                    // Gains belong to attributes by index, and a missing one counts as 0. Level 1
                    // is the row's own value: "Attack + 10" with a gain of 3 is 19 at level 4.
                    float gain = up.ElementAtOrDefault(i) * (level - 1);
                    // Percent values are held times 100, so the gain is scaled alike: "Attack% +
                    // 5" with a gain of 0.5 is 500 + 100 = 600 at level 3, which is 6%. The cast
                    // cuts off fractions.
                    return data with { value = data.value + (long)(data.percent ? gain * 100 : gain) };
                }
            ),
        ];
    }

    /// <summary>The player's upgrades strengthen some positions, but not what a pet itself has.</summary>
    static Goods_goods.GoodData Strengthened(Goods_goods.GoodData data, float bonus) =>
        data.goodType.Contains(ConstString.EquipBabyAttribute)
            ? data
            : data with
            {
                value = (long)((1 + bonus) * data.value),
            };

    static float Bonus(LocalSave.EquipOne equip) => GameLogic.SelfAttributeShow.GetUpPercent(equip.Position);

    /// <summary>
    /// Uses the level as it is and leaves out the player's bonus; the shown attributes clamp the
    /// level and include it.
    /// </summary>
    public List<Goods_goods.GoodData> GetEquipAttributes(LocalSave.EquipOne equip) => At(Row(equip), equip.Level);

    public List<Goods_goods.GoodShowData> GetEquipShowAttrs(LocalSave.EquipOne equip) =>
        Show(equip, MathQel.Clamp(equip.Level, 0, equip.CurrentMaxLevel));

    /// <summary>After one more level, even beyond the last.</summary>
    public List<Goods_goods.GoodShowData> GetEquipShowAttirbuteNext(LocalSave.EquipOne equip) =>
        Show(equip, equip.Level + 1);

    List<Goods_goods.GoodShowData> Show(LocalSave.EquipOne equip, int level)
    {
        float bonus = Bonus(equip);
        return
        [
            .. At(Row(equip), level)
                .Select(data =>
                {
                    var shown = Goods_goods.GetGoodShowData(Strengthened(data, bonus));
                    // Tests the raw name in data, since shown.goodType has already been through
                    // Say. A pet's attributes without the pet marker are relabelled by
                    // Column.ForParent.
                    if (equip.IsBaby && !data.goodType.Contains(ConstString.EquipBabyAttribute))
                        shown.goodType = Column.ForParent(shown.goodType);
                    return shown;
                }),
        ];
    }

    /// <summary>What one more level adds to each attribute. The player's upgrades strengthen points, not shares.</summary>
    public List<string> GetEquipAttributesNext(LocalSave.EquipOne equip)
    {
        var row = Row(equip);
        float[] shares = row.AttributesUp;
        float bonus = Bonus(equip);
        // Both lists come from the same row, so Zip pairs each attribute with itself one level on,
        // and i also fits shares.
        return [.. At(row, equip.Level).Zip(At(row, equip.Level + 1)).Select((step, i) => "+ " + Gain(step, i))];

        // Points are strengthened and cut to whole numbers before subtracting: with a bonus of
        // 0.1, going from 19 to 22 is 20 to 24 and reads "+ 4". Shares show the row's gain
        // directly.
        string Gain((Goods_goods.GoodData Now, Goods_goods.GoodData Next) step, int i) =>
            step.Now.percent
                ? Digits.Percent(shares.ElementAtOrDefault(i))
                : Digits.Grouped(Strengthened(step.Next, bonus).value - Strengthened(step.Now, bonus).value);
    }

    // ---- what an item was given beyond its row

    public List<string> GetEquipAddAttributes(LocalSave.EquipOne equip) =>
        [.. equip.AtrSring.Where(line => !Column.IsSkill(line))];

    /// <summary>
    /// int.Parse throws on anything but a whole number, so this relies on IsSkill to let only those
    /// through.
    /// </summary>
    public List<int> GetSkills(LocalSave.EquipOne equip) => [.. equip.AtrSring.Where(Column.IsSkill).Select(int.Parse)];

    public List<string> GetEquipGemAttributes(LocalSave.EquipOne equip) =>
        [.. equip.mosaicaGem.Values.Select(gem => gem.AttriButionStr)];
}
