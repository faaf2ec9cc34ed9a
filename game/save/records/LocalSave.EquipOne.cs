using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>
    /// A piece of equipment, or a stack of one material. All that isn't saved follows from its row in the equipment
    /// table.
    /// </summary>
    public sealed partial class EquipOne
    {
        const string Source = "LocalSave_Equip";
        internal const int HighestLevel = 60;
        internal const int HighestQuality = 6;

        const int WeaponPosition = 1;
        const int PetPosition = 6;

        static readonly NumberTexts typeIcons = new("equip_type_{0}");

        /// <summary>Not saved here: it is the item's key in the bag.</summary>
        [JsonIgnore]
        public string UniqueID = "";
        public ulong RowID;

        /// <summary>The id in the equipment table. The same item of the next quality has the next id.</summary>
        public int EquipID;
        public int Level = 1;
        public int Count;

        /// <summary>The slot in which the item is worn, or -1.</summary>
        public int WearIndex = -1;

        /// <summary>
        /// The hero that wears it in slot 0; -2 in the slots that all heroes share; -1 where it isn't worn.
        /// </summary>
        public int WearRole = -1;
        public bool bNew = true;

        /// <summary>Extra attributes and skill ids. Drawn when they are first read; null until then.</summary>
        public string[]? _addtionSkills;

        /// <summary>The suit; 0 for none. Drawn when it is first read; -1 until then.</summary>
        public int _suitId = -1;

        /// <summary>By gem slot.</summary>
        public Dictionary<int, GemOne> mosaicaGem = [];

        Equip_equip? _data;
        public Equip_equip? data =>
            _data?.Id == EquipID ? _data : _data = LocalModelManager.Instance.Equip_equip.GetBeanById(EquipID);

        public void Clear() => _data = null;

        // ---- from the row
        public int Position => data?.Position ?? 0;
        public int Quality => data?.Quality ?? 0;
        public int Stage => data?.Stage ?? 0;
        public int WearType => data?.WearType ?? 0;
        public int BreakNeed => data?.BreakNeed ?? 0;

        /// <summary>The level that the player needs to wear it.</summary>
        public int NeedRoleLv => data?.NeedLevel ?? 0;
        public int NeedMatID => data?.UpgradeNeed ?? 0;
        public int CurrentMaxLevel => data?.MaxLevel ?? 0;

        public EquipType PropType
        {
            get
            {
                if (data == null)
                    Debugger.Log(ToString());
                return (EquipType)(data?.PropType ?? 0);
            }
        }

        /// <summary>Whether it is a material, of which one item holds the whole count.</summary>
        public bool Overlying
        {
            get
            {
                if (data == null)
                    SdkManager.Bugly_Report(Source, ToString() + " data is null");
                return data is { Overlying: not 0 };
            }
        }

        public bool IsWear => WearIndex >= 0;

        public bool IsWeapon => Position == WeaponPosition;

        /// <summary>Whether it is a pet.</summary>
        public bool IsBaby => Position == PetPosition;
        public bool IsMaxLevel => Level >= HighestLevel;
        public bool IsMax => Level >= CurrentMaxLevel;
        public bool QualityCanUp => Quality < HighestQuality;
        public bool CanCombine => Instance.Equip_can_combine(this);

        // ---- the next level
        static Equip_Upgrade? Step(int level) => LocalModelManager.Instance.Equip_Upgrade.GetBeanById(level);

        EquipOne? Material => Instance.GetPropByID(NeedMatID);
        public int HaveMatCount => Material?.Count ?? 0;
        public string? NeedMatUniqueID => Material?.UniqueID;
        public int NeedMatCount => Step(Level)?.UpMaterials ?? Missing("NeedMatCount", 9999);
        public int NeedGold => Step(Level)?.UpCoins ?? Missing("NeedGold", Prices.Unaffordable);

        int Missing(string what, int otherwise)
        {
            SdkManager.Bugly_Report(Source, Utils.FormatString("{0} level:{1} is not in excel.", what, Level));
            return otherwise;
        }

        public bool GoldEnough => Instance.GetGold() >= NeedGold;
        public bool CountEnough => HaveMatCount >= NeedMatCount;

        /// <summary>Whether the forge can raise its level now. That costs gold only.</summary>
        public bool CanLevelUp => !Overlying && !IsMax && GoldEnough;

        /// <summary>The selling price: a base by quality and stage, and 70 % of the gold spent on levels.</summary>
        public int SoldCoin
        {
            get
            {
                int spent = 0;
                for (int level = 1; level < Level; level++)
                    spent += Step(level)?.UpCoins ?? 0;
                return (int)(Math.Pow(2, Quality - 1) * (Stage * 50 + 50)) + Utils.Floor(.7f * spent);
            }
        }

        // ---- how it looks
        public Engine.Drawing.Colour qualityColor => QualityColors.GetValueOrDefault(Quality, QualityColors[0]);
        public bool ShowQualityGoldImage => !Overlying && Quality == 5;
        public int IdBase =>
            data == null ? 0
            : Overlying ? data.Id
            : data.EquipIcon;
        public int IconBase =>
            data == null ? 0
            : Overlying ? data.EquipIcon
            : data.EquipIcon - data.EquipIcon % 100 + 1;
        public Engine.Drawing.Sprite? Icon => SpriteManager.GetEquip(data?.EquipIcon ?? 0);
        public Engine.Drawing.Sprite? TypeIcon => Overlying ? null : SpriteManager.GetCharUI(typeIcons[Position]);
        public string NameOnlyString => Say($"装备名称{IdBase}");
        public string NameString => Overlying ? NameOnlyString : Say("piece_name", QualityString, NameOnlyString);
        public string QualityString => QualityName(Quality);
        public string InfoString => Say($"装备描述{IdBase}");
        public string SpecialInfoString => Texts.GetEquipSpecialInfo(IdBase);

        public string GetAttName(int index) => NameOf(data?.Attributes, index);

        public string GetAdditonAttName(int index) => NameOf(AtrSring, index);

        static string NameOf(string[]? lines, int index) =>
            lines == null || index < 0 || index >= lines.Length
                ? ""
                : Say(Utils.FormatString("Attr_{0}", Goods_goods.GetGoodData(lines[index]).goodType));

        /// <summary>The value of one of its attributes, as text.</summary>
        public string GetCurrentAttributeString(int index)
        {
            if (data == null || index < 0 || index >= data.Attributes.Length)
                return "";
            var good = LocalModelManager.Instance.Equip_equip.GetEquipAttributes(this)[index];
            var sign = MathQel.GetSymbolString(good.value);
            good.value = Math.Abs(good.value);
            return sign + good.GetValueString();
        }

        public override string ToString() =>
            Utils.FormatString("UniqueID:{0} EquipID:{1} Level:{2}", UniqueID, EquipID, Level);
    }

    /// <summary>The quality's name; empty below quality 1.</summary>
    internal static string QualityName(int quality) => quality < 1 ? "" : Say($"equip_quality_{quality}");
}
