namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>A talent of the player.</summary>
    public sealed class CardOne
    {
        public int CardID;

        /// <summary>0 until the talent is drawn for the first time.</summary>
        public int level;
        public int HaveCount;

        Skill_slotout? row;
        public Skill_slotout? data => row ??= LocalModelManager.Instance.Skill_slotout.GetBeanById(CardID);
        public bool Unlock => level > 0;
        public bool IsMaxLevel => level >= (data?.LevelLimit ?? 0);

        /// <summary>The attribute's value before the last upgrade.</summary>
        public string GetCurrentAttribute(int index) => GetAttribute(index, level - 1);

        /// <summary>The attribute's value since the last upgrade.</summary>
        public string GetNextAttribute(int index) => GetAttribute(index, level);

        /// <summary>The text of the talent's attribute at a level.</summary>
        public string GetAttribute(int index, int addlevel)
        {
            if (data == null)
                return "";
            var good = Goods_goods.GetGoodData(data.BaseAttributes[index]);
            if (addlevel > 0)
                good.value += (addlevel - 1) * (long)(data.AddAttributes[index] * (good.percent ? 100 : 1));
            return good.GetValueString();
        }

        public string GetTypeName(int index) =>
            data == null
                ? ""
                : Say(Utils.FormatString("Up_{0}", Goods_goods.GetGoodData(data.BaseAttributes[index]).goodType));

        /// <summary>A number that ends in "f" stands for thousandths.</summary>
        public string GetValue(string text) =>
            text.EndsWith('f') && float.TryParse(text[..^1], out float value)
                ? Utils.FormatString("{0}", value / 1000)
                : text;

        public override string ToString() => Utils.FormatString("ID:{0}", CardID);
    }
}
