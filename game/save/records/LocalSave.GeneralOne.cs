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
        public int IdBase => Equip is { Overlying: not 0 } ? Id : Stage + Id / 100 * 100;
        public string QualityString =>
            Quality < 1 ? ""
            : PropType == PropType.eGem ? Texts.GetLanguageByTID("{0}阶", Quality)
            : QualityName(Quality);
        public Colour QualityColor => QualityColors.GetValueOrDefault(Quality, QualityColors[0]);

        void Fill()
        {
            var tables = LocalModelManager.Instance;
            if (Equip is { } equip)
            {
                _Quality = equip.Quality;
                _Name = Texts.GetLanguageByTID(Utils.FormatString("装备名称{0}", IdBase));
                _Icon = SpriteManager.GetEquip(equip.EquipIcon);
            }
            else if (PropType == PropType.eGem && tables.Gem_gem.GetBeanById(Id) is { } gem)
            {
                _Quality = gem.Stage;
                _Name = Texts.GetLanguageByTID(gem.Name);
                _Icon = SpriteManager.GetGem(gem.GemIcon);
            }
            else if (
                PropType == PropType.eCamp
                && tables.TreasureCurrency_TreasureCurrencyModel.GetBeanById(Id) is { } good
            )
            {
                _Quality = good.Quality;
                _Name = Texts.GetLanguageByTID(good.Name);
                _Icon = SpriteManager.GetCharUI(good.Icon_Name);
            }
        }
    }

    /// <summary>
    /// Decides what the equipment chest gives next, by a script in the table Drop_FakeDrop. It begins anew with every
    /// start of the game.
    /// </summary>
    public sealed class BoxDropEquip : LocalSaveBase
    {
        public int stage = -1,
            count,
            dropid;

        public override void OnRefresh() => FileUtils.WriteXml("File_BoxDrop", this);

        public void UpdateStage()
        {
            int now = Instance.Stage_GetStage();
            if (stage == now)
                return;
            stage = now;
            count = 0;
            dropid = LocalModelManager.Instance.Box_SilverBox.GetBeanById(now)?.SingleDrop ?? 0;
            Refresh();
        }

        public Drop_DropModel.DropData? GetRandom()
        {
            UpdateStage();
            if (LocalModelManager.Instance.Drop_FakeDrop.GetBeanById(dropid) is not { } row)
                return null;
            (dropid, count) = row.AfterDraw(count);
            Refresh();
            return LocalModelManager.Instance.Drop_Drop.GetDropList(row.DropID).FirstOrDefault();
        }
    }

    BoxDropEquip? mBoxDropEquip;

    public void InitBoxDrop() => mBoxDropEquip ??= new();

    public Drop_DropModel.DropData? GetDropEquipRandom() => mBoxDropEquip?.GetRandom();
}
