/*
 * Turns a monster's table row into drops, which are appended to the caller's list. Reset must run
 * before the monsters of a run die, since it loads the saved chance, the mode's drop data and the
 * talent switches that the draws read. GetRandomLevel draws materials and then equipment; the
 * equipment comes from GetDropList, reached by a guaranteed piece, a boss's several draws or a
 * roll against the growing chance. The two gold methods are static and use none of that state.
 */
namespace Kilnheart;

/// <summary>Decides which equipment, materials and gold a monster leaves.</summary>
public sealed class DropManager
{
    /// <summary>The chance at which a drop is certain.</summary>
    const int percentnumber = 100_000_000;
    const int FirstBossId = 5001;
    const int MostGuaranteeDraws = 50;

    /// <summary>The chance of equipment. It grows with every kill, from run to run, until something drops.</summary>
    long level_dropequip;
    GameModeBase.DropData mDropData = new();
    bool equip_talent_enable;
    bool equipexp_talent_enable;

    /// <summary>The player's first piece of armour or jewellery is still to come, from the next boss.</summary>
    bool equip_must_drop;

    static LocalSave Save => LocalSave.Instance;
    static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>At the start of every run.</summary>
    public void Reset()
    {
        level_dropequip = Save.SaveExtra.EquipDropRate;
        mDropData = GameLogic.BattleData.mModeData.GetDropData();
        equip_talent_enable = Save.SaveExtra.Get_Equip_Drop();
        equipexp_talent_enable = Save.SaveExtra.Get_EquipExp_Drop();
        // Without a saved battle the comparison with true yields false, so the guarantee then
        // rests on the guide flag alone.
        bool hasFoundPiece = Save.BattleIn?.equips.Exists(static piece => !piece.IsWeapon) == true; // before a restart
        equip_must_drop = Save.GetEquipGuide_mustdrop() && !hasFoundPiece;
    }

    /// <summary>Materials, then equipment.</summary>
    public void GetRandomLevel(List<BattleDropData> drops, Soldier_soldier row)
    {
        GetRandomEquipExp(drops, row);
        GetRandomEquip(drops, row);
    }

    public void GetRandomEquipExp(List<BattleDropData> drops, Soldier_soldier row)
    {
        if (!equipexp_talent_enable)
            return;
        foreach (int amount in Tables.Stage_Level_stagechapter.GetEquipExpDrop(TypeOf(row)))
        {
            // Each positive amount gets its own random material; a zero or negative one is passed
            // over before anything is drawn.
            if (amount <= 0)
                continue;
            int material = Tables.Equip_equip.RandomEquipExp();
            if (Save.mEquip.Get_EquipExp_CanDrop(material) && Save.GetNewEquipByID(material, amount) is { } item)
                drops.Add(new(FoodType.eEquip, item));
        }
    }

    public void GetRandomEquip(List<BattleDropData> drops, Soldier_soldier row)
    {
        if (!equip_talent_enable)
            return;
        // While the guarantee is pending, other monsters leave no equipment, and the chance
        // neither grows nor is saved.
        if (equip_must_drop)
        {
            if (row.CharID >= FirstBossId)
                AddGuaranteedPiece(drops);
            return;
        }
        RaiseChance(row);
        // A boss in this mode skips the roll and so keeps the raised chance for later monsters.
        if (TypeOf(row) == EntityType.Boss && GameLogic.BattleData.GetMode() == GameMode.eLevel)
        {
            for (int draws = GameLogic.Random(2, 4); draws > 0; draws--)
                drops.AddRange(GetDropList());
        }
        else if (GameLogic.Random(0, percentnumber) < level_dropequip)
        {
            // A won roll uses up the chance even if GetDropList then returns nothing.
            level_dropequip = 0;
            drops.AddRange(GetDropList());
        }
        // Saved after each kill that gets this far, so that the next Reset picks up the same
        // chance.
        Save.SaveExtra.SetEquipDropRate(level_dropequip);
    }

    /// <summary>The next draw of the player's sequence of finds in this chapter.</summary>
    public List<BattleDropData> GetDropList()
    {
        List<BattleDropData> drops = [];
        foreach (var find in Save.mFakeStageDrop.GetDropList() ?? [])
            switch (find.type)
            {
                case PropType.eEquip:
                    if (Save.GetNewEquipByID(find.id, find.count) is { } item && MayDrop(item))
                        drops.Add(new(FoodType.eEquip, item));
                    break;
                case PropType.eCamp:
                    drops.Add(
                        new(FoodType.eCamp, new LocalSave.TreasureCurrencyOne { Id = find.id, num = find.count })
                    );
                    break;
                case PropType.eCurrency when find.id == Drop_DropModel.RunGold:
                    drops.Add(new(FoodType.eGold, find.count));
                    break;
                // Other currencies and gems are known finds that a fight leaves out on purpose, so
                // they don't reach the error below.
                case PropType.eCurrency or PropType.eGem:
                    break;
                default:
                    Debugger.LogError(
                        $"dont add this type: the finds of this chapter name {find.type} {find.id}, but a fight drops only equipment, camp goods and gold."
                    );
                    break;
            }
        return drops;
    }

    /// <summary>The gold that a monster of the gold activity carries.</summary>
    public static void GetRandomGoldHitted(List<BattleDropData> drops, Soldier_soldier row)
    {
        // The table's amounts are taken as they are, without the bonus and rate that GetRandomGold
        // applies.
        foreach (var piece in Tables.Drop_Gold.GetDropList(row.GoldDropGold1))
            drops.Add(new(FoodType.eGold, piece.Gold));
    }

    /// <summary>A monster's gold at the rate of the chapter and the hero.</summary>
    public static void GetRandomGold(List<BattleDropData> drops, Soldier_soldier row)
    {
        float bonus = 1 + GameLogic.SelfAttribute.InGameGold.Value;
        float rate = Tables.Stage_Level_stagechapter.GetGoldRate();
        // Each piece is rounded up by itself: with a bonus of 1.2 and a rate of 1.5, a piece of 7
        // makes 12.6 and drops as 13.
        foreach (var piece in Tables.Drop_Gold.GetDropList(GameLogic.BattleData.mModeData.GetDropDataGold(row)))
            drops.Add(new(FoodType.eGold, (int)MathF.Ceiling(bonus * piece.Gold * rate)));
    }

    /// <summary>
    /// A character without a row counts as type 0.
    /// </summary>
    static EntityType TypeOf(Soldier_soldier row) =>
        (EntityType)(Tables.Character_Char.GetBeanById(row.CharID)?.TypeID ?? 0);

    /// <summary>
    /// Items that don't overlie pass freely; the others need the material talent and must still be
    /// allowed to drop.
    /// </summary>
    bool MayDrop(LocalSave.EquipOne item) =>
        !item.Overlying || (equipexp_talent_enable && Save.mEquip.Get_EquipExp_CanDrop(item));

    void RaiseChance(Soldier_soldier row)
    {
        float luck = 1 + (GameLogic.Self?.m_EntityData.attribute.EquipDrop.Value ?? 0);
        long most = (long)(GameConfig.GetEquipDropMaxRate() * percentnumber);
        // A chance is counted in parts of percentnumber: EquipRate 1, EquipProb 10,000 and luck
        // 1.5 add 1,500,000, which is 1.5 percent. The cap below also pulls down a saved chance
        // that is above it.
        level_dropequip += (int)(row.EquipRate * mDropData.EquipProb * 100 * luck);
        level_dropequip = Math.Max(0, Math.Min(level_dropequip, most));
    }

    void AddGuaranteedPiece(List<BattleDropData> drops)
    {
        // Draws until a piece that is no weapon turns up, and adds only that one; the other finds
        // of these draws are discarded. If 50 draws bring none, the flag stays set and the next
        // boss tries again.
        for (int draws = 0; draws < MostGuaranteeDraws && equip_must_drop; draws++)
            if (GetDropList().Find(drop => drop.data is LocalSave.EquipOne { IsWeapon: false }) is { } piece)
            {
                drops.Add(piece);
                equip_must_drop = false;
            }
    }
}
