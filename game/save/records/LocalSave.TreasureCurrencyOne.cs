/*
 * Joins a good's id to its table row and to the player's stored count. Only Id has to be set; the
 * row is looked up when first needed, and without one the numbers are 0 and the row's texts empty.
 */
namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>One kind of camp goods. num counts only in lists of what was found.</summary>
    public sealed class TreasureCurrencyOne
    {
        public int Id;
        public int num;
        TreasureCurrency_TreasureCurrency? _data;
        Drop_DropModel.DropData? _dropData;

        /// <summary>
        /// The kept row is reused only while its Id matches, so a changed Id fetches another.
        /// </summary>
        public TreasureCurrency_TreasureCurrency? data =>
            _data?.Id == Id
                ? _data
                : _data = LocalModelManager.Instance.TreasureCurrency_TreasureCurrencyModel.GetBeanById(Id);
        /// <summary>
        /// Read from the save at each call, so it follows later gains and spending.
        /// </summary>
        public int Count => Instance.GetTreasureCurrencyInfo().GetCurrencyNum(Id);
        public bool isShow => data?.ArticleType > 0;
        public int Quality => data?.Quality ?? 0;
        public int skillId => data?.SkillId ?? 0;
        public string Describ => data?.Describ ?? "";
        public string TypeString => data?.Type ?? "";
        public ItemType Type => Enum.TryParse<ItemType>(TypeString, out var type) ? type : default;
        public string Name => data == null ? "" : Say(data.Name);
        public string QualityString => QualityName(Quality);
        /// <summary>
        /// A quality without a colour of its own, such as 12, takes that of 0.
        /// </summary>
        public Engine.Drawing.Colour QualityColor => QualityColors.GetValueOrDefault(Quality, QualityColors[0]);
        public string InfoString => Say($"宝石描述{Id}");
        public Engine.Drawing.Sprite? Icon => SpriteManager.GetCharUI(data?.Icon_Name);

        /// <summary>What using it gives.</summary>
        public Drop_DropModel.DropData? DropData => _dropData ??= Rewards(data?.UseGive).FirstOrDefault();
    }
}
