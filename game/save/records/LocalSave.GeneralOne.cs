/*
 * Gives equipment, gems and camp goods one common face for display, whatever table they come from.
 * The caller sets Id and PropType first; the first read of quality, name or icon then makes Fill
 * look up the row and keep all three. Stage and IdBase are worked out from the equipment row at
 * each read instead.
 */
using Engine.Drawing;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>How any reward is shown that is equipment, a gem or camp goods.</summary>
    public sealed class GeneralOne
    {
        const string None = "无";

        public int Id;
        public PropType PropType;
        /// <summary>
        /// -1 means not filled yet, as None does for the name and null for the icon.
        /// </summary>
        int _Quality = -1;
        string _Name = None;
        Sprite? _Icon;

        Equip_equip? Equip =>
            PropType == PropType.eEquip ? LocalModelManager.Instance.Equip_equip.GetBeanById(Id) : null;

        public int Quality
        {
            get
            {
                if (_Quality == -1)
                    Fill();
                return _Quality;
            }
        }
        public string Name
        {
            get
            {
                if (_Name == None)
                    Fill();
                return _Name;
            }
        }
        public Sprite? Icon
        {
            get
            {
                if (_Icon == null)
                    Fill();
                return _Icon;
            }
        }
        public int Stage => Equip?.Stage ?? 0;
        /// <summary>
        /// Without Overlying, the last two digits give way to the stage: Id 10105 at stage 2 gives
        /// 10100 + 2 = 10102.
        /// </summary>
        public int IdBase => Equip is { Overlying: not 0 } ? Id : Stage + Id / 100 * 100;
        public string QualityString =>
            Quality < 1 ? ""
            : PropType == PropType.eGem ? Say("{0}阶", Quality)
            : QualityName(Quality);
        public Colour QualityColor => QualityColors.GetValueOrDefault(Quality, QualityColors[0]);
        public string InfoString => Say(PropType == PropType.eEquip ? $"装备描述{IdBase}" : $"宝石描述{Id}");

        /// <summary>
        /// If no row fits, the three fields stay as they are, and the next read tries again. Values
        /// once found aren't renewed when Id changes.
        /// </summary>
        void Fill()
        {
            var tables = LocalModelManager.Instance;
            if (Equip is { } equip)
            {
                _Quality = equip.Quality;
                _Name = Say($"装备名称{IdBase}");
                _Icon = SpriteManager.GetEquip(equip.EquipIcon);
            }
            else if (PropType == PropType.eGem && tables.Gem_gem.GetBeanById(Id) is { } gem)
            {
                _Quality = gem.Stage;
                _Name = Say(gem.Name);
                _Icon = SpriteManager.GetGem(gem.GemIcon);
            }
            else if (
                PropType == PropType.eCamp
                && tables.TreasureCurrency_TreasureCurrencyModel.GetBeanById(Id) is { } good
            )
            {
                _Quality = good.Quality;
                _Name = Say(good.Name);
                _Icon = SpriteManager.GetCharUI(good.Icon_Name);
            }
        }
    }
}
