/*
 * Works out a talent's attribute texts by pairing each base attribute with its growth per level.
 * An unknown card gives an empty list, and so do arrays of unequal length, which are also reported
 * because Zip would silently drop the surplus.
 */
using Kilnheart;

namespace TableTool;

public partial class Skill_slotoutModel
{
    /// <summary>The attribute texts of a talent at its level.</summary>
    public List<string> GetAttributes(LocalSave.CardOne one)
    {
        if (GetBeanById(one.CardID) is not { } row)
            return [];
        if (row.AddAttributes.Length != row.BaseAttributes.Length)
        {
            SdkManager.Bugly_Report(
                "Skill_slotoutModel_Extra",
                Utils.FormatString("GetAttributes[{0}] attributes is error.", one.CardID)
            );
            return [];
        }
        // Level 1 is the bare base value; growth starts at level 2.
        int steps = one.level - 1;
        return
        [
            .. row.BaseAttributes.Zip(
                row.AddAttributes,
                (text, add) =>
                {
                    var data = Goods_goods.GetGoodData(text);
                    if (!data.percent)
                        return Column.Attribute(data with { value = data.value + steps * (long)add });
                    // Percent bases are in hundredths but growth is in whole percent: base 500,
                    // growth 2 and level 4 give (2 * 3 * 100 + 500) / 100 = 11.
                    float value = (add * steps * 100 + data.value) / 100;
                    return Utils.FormatString("{0} {1} {2}", data.goodType, value < 0 ? "-" : "+", MathF.Abs(value));
                }
            ),
        ];
    }
}
