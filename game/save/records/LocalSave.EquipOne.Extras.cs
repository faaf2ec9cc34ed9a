namespace Kilnheart;

// What a piece has beyond its row: extra lines and a suit, both drawn when they are first read, and gems.
public sealed partial class LocalSave
{
    public sealed partial class EquipOne
    {
        const int MostGems = 3;
        const string PetOnly = ConstString.EquipBabyAttribute;

        static void Save() => Instance.mEquip.Refresh();

        static EquipAttr_equipattrModel Attributes => LocalModelManager.Instance.EquipAttr_Equipattr;
        static Suit_suitModel Suits => LocalModelManager.Instance.Suit_Suit;

        // ---- lines: attribute texts, and skills as numbers

        /// <summary>The extra lines as they are stored.</summary>
        public string[] AtrSring
        {
            get
            {
                if (_addtionSkills != null)
                    return _addtionSkills;
                if (Quality < 2 || CheckSkills() is not { Length: > 0 } drawn)
                    return [];
                _addtionSkills = drawn;
                Save();
                return drawn;
            }
        }
        public List<string> AddtionSkillsStr => CheckAddSkill(AtrSring);

        /// <summary>The extra lines in the player's language.</summary>
        public List<string> AddtionSkills => Attributes.GetEquipShowAddAttr(AtrSring, IsBaby);

        public static List<string> CheckAddSkill(string[]? lines) => lines == null ? [] : [.. lines];

        /// <summary>Draws new extra lines without storing them.</summary>
        public string[] CheckSkills()
        {
            if (Attributes.GetBeanById(EquipID) is not { } row)
                return [];
            var lines = new List<string>();
            if (row.HaveAttr is { Length: > 0 } fixedLines)
                lines.Add(fixedLines[GameLogic.Random(0, fixedLines.Length)]);
            lines.AddRange(Draw(row.RandomAttr, row.RandomNum - lines.Count));
            return [.. lines];
        }

        static IEnumerable<T> Draw<T>(IReadOnlyList<T> from, int count)
        {
            count = Math.Min(count, from.Count);
            return count < 1 ? [] : GameLogic.RandomIntArray(count, 0, from.Count).Select(i => from[i]);
        }

        /// <summary>
        /// An attribute that pieces once gave as a share and now as points has lost its "%". Lines that were drawn before
        /// take the row's; true if there were any.
        /// </summary>
        internal bool RenewLines()
        {
            if (_addtionSkills == null || Attributes.GetBeanById(EquipID) is not { } row)
                return false;
            string[] given = [.. row.HaveAttr, .. row.RandomAttr];
            bool renewed = false;
            for (int i = 0; i < _addtionSkills.Length; i++)
            {
                string kind = _addtionSkills[i].Split(' ')[0];
                if (!kind.EndsWith('%') || given.Any(line => SameKind(line, kind)))
                    continue;
                if (given.FirstOrDefault(line => SameKind(line, kind[..^1])) is not { } points)
                    continue;
                _addtionSkills[i] = points;
                renewed = true;
            }
            return renewed;
        }

        // ---- the suit

        public int SuitId
        {
            get
            {
                if (Quality <= 2)
                    SuitId = 0;
                else if (_suitId < 0)
                    SuitId = IsBaby ? 0 : DrawSuit(30);
                return _suitId;
            }
            set
            {
                if (_suitId == value)
                    return;
                _suitId = value;
                Save();
            }
        }

        // chance: in percent, for the one quality that doesn't always have a suit.
        int DrawSuit(int chance) =>
            Quality >= 4 || Quality == 3 && GameLogic.Roll(chance / 100f) ? Suits.GetSuitId(Stage) : 0;

        public bool IsHaveSuit => Quality >= 3 && SuitId > 0;
        Suit_suit? Suit => IsHaveSuit ? Suits.GetBeanById(SuitId) : null;
        public string? suitName => Suit?.Name;

        /// <summary>How many pieces of this suit the current hero wears; 0 if this one isn't worn.</summary>
        public int suitNum => IsWear && IsHaveSuit ? Instance.GetNowSuitNum(SuitId) : 0;
        public List<string>? SuitAttr => Suit is { } suit ? Suits.GetShowSuitAttr(suit.Id, IsBaby) : null;

        public int GetSuitNeedNum(int index) =>
            Suit?.SuitNum is { } steps && index >= 0 && index < steps.Length ? steps[index] : 0;

        // ---- merging

        /// <summary>Turns the item into the next quality. The caller saves, with the removal of the others.</summary>
        public void QualityUp()
        {
            EquipID++;
            UpdateSkill();
            UpdateSuitAttr();
        }

        // The lines keep their attributes and take the new row's values. Lines that it has more are drawn.
        void UpdateSkill()
        {
            if (_addtionSkills == null)
            {
                if (CheckSkills() is { Length: > 0 } drawn)
                    _addtionSkills = drawn;
                return;
            }
            if (Attributes.GetBeanById(EquipID) is not { } row)
                return;
            var lines = _addtionSkills.ToList();
            var pool = row.RandomAttr.ToList();
            bool grows = lines.Count < row.RandomNum;
            for (int i = 0; i < lines.Count; i++)
                if (pool.FindIndex(line => SameKind(line, lines[i])) is >= 0 and var at)
                {
                    lines[i] = pool[at];
                    if (grows)
                        pool.RemoveAt(at);
                }
            foreach (var line in row.HaveAttr)
                if (lines.FindIndex(old => SameKind(line, old)) is >= 0 and var at)
                    lines[at] = line;
                else if (lines.Count < row.RandomNum)
                    lines.Add(line);
            lines.AddRange(Draw(pool, row.RandomNum - lines.Count));
            _addtionSkills = [.. lines];
        }

        static bool SameKind(string a, string b) => a.Split(' ')[0] == b.Split(' ')[0];

        void UpdateSuitAttr()
        {
            if (IsBaby)
                return;
            _suitId =
                _suitId > 0 && Suits.GetBeanById(_suitId) is { } suit
                    ? Suits.RefreshSuitId(Stage, suit.Name)
                    : DrawSuit(31);
        }

        /// <summary>Adds what its levels have cost to the rewards of a merge.</summary>
        public void CombineReturn(List<Drop_DropModel.DropData> list)
        {
            if (Level < 2)
                return;
            for (int level = 1; level < Level; level++)
            {
                if (Step(level) is not { } step)
                    continue;
                Add(TableTool.PropType.eCurrency, 1, step.UpCoins);
                if (NeedMatID > 0)
                    Add(TableTool.PropType.eEquip, NeedMatID, step.UpMaterials);
            }

            void Add(TableTool.PropType type, int id, int count)
            {
                if (list.Find(drop => drop.type == type && drop.id == id) is { } there)
                    there.count += count;
                else
                    list.Add(new(type, id, count));
            }
        }

        // ---- gems. Each also stands in the gem store, which says where it sits.

        /// <summary>A piece that is full stays as it is.</summary>
        public void WearGem(GemOne gem)
        {
            if (mosaicaGem.Count >= MostGems)
                return;
            mosaicaGem.TryAdd(gem.mosaicIndex, gem);
            Save();
            Instance.mGem.combine_refresh();
        }

        public void UnWearGem(int slot)
        {
            if (!mosaicaGem.Remove(slot, out var gem))
                return;
            Free(gem);
            Save();
        }

        /// <summary>Takes out all gems.</summary>
        public void GemReturn()
        {
            foreach (var gem in mosaicaGem.Values)
                Free(gem);
            mosaicaGem.Clear();
            Save();
        }

        static void Free(GemOne gem)
        {
            if (Instance.mGem.GetGemByUniqueID(gem.UniqueID) is not { } own)
                return;
            own.mosaicIndex = -1;
            Instance.mGem.Refresh();
            Instance.mGem.combine_refresh();
        }

        // ---- what it gives in a battle

        /// <summary>Adds what the item gives to a hero's attributes.</summary>
        public void EquipWear(SelfAttributeData attributes) => Give(attributes, attributes.attribute);

        public void EquipWear1(SelfAttributeData attributes) => Give(attributes, attributes.attribute1);

        void Give(SelfAttributeData hero, EntityAttributeBase to)
        {
            if (data != null)
            {
                float up = hero.GetUpPercent(Position);
                foreach (var good in LocalModelManager.Instance.Equip_equip.GetEquipAttributes(this))
                    to.Excute(good with { value = (long)((1 + up) * good.value) });
                foreach (var line in LocalModelManager.Instance.Equip_equip.GetEquipAddAttributes(this))
                    to.Excute(line);
            }
            foreach (var gem in mosaicaGem.Values)
                if (gem.AttriButionStr is { Length: > 0 } line)
                    to.Excute(line);
        }

        public List<int> GetSkills() => LocalModelManager.Instance.Equip_equip.GetSkills(this);

        public List<int> GetBabySkills() => GetSkills();

        /// <summary>The attributes that strengthen the pet, not the hero.</summary>
        public List<Goods_goods.GoodData> GetBabyAttributes()
        {
            var all = data == null ? [] : LocalModelManager.Instance.Equip_equip.GetEquipAttributes(this);
            return
            [
                .. all.Concat(
                        AtrSring.Where(line => line.Contains(PetOnly)).Select(line => Goods_goods.GetGoodData(line))
                    )
                    .Where(good => good.goodType.Contains(PetOnly))
                    .Select(good => good with { goodType = good.goodType.Replace(PetOnly, "") }),
            ];
        }
    }
}
