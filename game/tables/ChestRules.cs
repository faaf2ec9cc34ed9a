using Kilnheart;

namespace TableTool;

// Chests for diamonds, gift packs, and boxes along the way.

public sealed partial class Drop_DropModel
{
    const int MostRolls = 50;

    static LocalModelManager Tables => LocalModelManager.Instance;
    static int Chapter => LocalSave.Instance.Stage_GetStage();

    public List<DropData> GetDiamondBoxNormal() =>
        Open(Tables.Box_SilverNormalBox.GetBeanById(Chapter)?.SingleDrop ?? 0);

    public List<DropData> GetDiamondBoxLarge() => Open(Tables.Box_SilverBox.GetBeanById(Chapter)?.SingleDrop ?? 0);

    public List<DropData> GetDiamondBoxNormalTen() =>
        OpenTen(Tables.Box_SilverNormalBox.GetBeanById(Chapter)?.TenDrop ?? 0);

    public List<DropData> GetDiamondBoxLargeTen() => OpenTen(Tables.Box_SilverBox.GetBeanById(Chapter)?.TenDrop ?? 0);

    // The first thing out of a player's first chest is no weapon, if that can be helped.
    List<DropData> Open(int dropid)
    {
        bool first = IsFirst();
        var drops = GetDropList(dropid);
        for (int rolls = 1; first && rolls < MostRolls && IsWeapon(drops.FirstOrDefault()); rolls++)
            drops = GetDropList(dropid);
        return drops;
    }

    List<DropData> OpenTen(int dropid)
    {
        IsFirst();
        return GetTenDropList(dropid);
    }

    static bool IsWeapon(DropData? drop) =>
        drop?.type == PropType.eEquip && Tables.Equip_equip.GetBeanById(drop.id)?.Position == 1;

    // Once for all chests.
    static bool IsFirst()
    {
        var key = Utils.FormatString("GetDiamondBox1_FirstGet_{0}", LocalSave.Instance.GetServerUserID());
        if (PlayerPrefsEncrypt.HasKey(key))
            return false;
        PlayerPrefsEncrypt.SetInt(key, 0);
        return true;
    }
}

public partial class Box_ActivityModel
{
    /// <summary>What a gift pack gives. Stacks of equipment are drops that are rolled.</summary>
    public List<Drop_DropModel.DropData> GetDropDatas(string id)
    {
        var list = new List<Drop_DropModel.DropData>();
        foreach (var reward in GetShowDropDatas(id))
            if (
                reward.type == PropType.eEquip
                && LocalModelManager.Instance.Equip_equip.GetBeanById(reward.id) is { Overlying: not 0 }
            )
                list.AddRange(
                    LocalModelManager
                        .Instance.Drop_Drop.GetNeedDropList(reward.id, 1)
                        .Select(drop => new Drop_DropModel.DropData(PropType.eEquip, drop.id, 1))
                );
            else
                list.Add(reward);
        return list;
    }

    /// <summary>The same as it is written, for showing.</summary>
    public List<Drop_DropModel.DropData> GetShowDropDatas(string id) =>
        !int.TryParse(id, out int key) || GetBeanById(key) is not { } row
            ? []
            :
            [
                .. row
                    .Reward.Where(text => text.Split(',').Length == 3)
                    .Select(Drop_DropModel.GetDropData)
                    .Where(reward => reward.type != 0 && reward.id != 0 && reward.count != 0),
            ];
}

/// <summary>Boxes that open one after another as the player gets further; their ids count from 1.</summary>
public partial class Box_ChapterBoxModel
{
    int mMaxID;

    public void InitMaxID()
    {
        while (GetBeanById(mMaxID + 1) != null)
            mMaxID++;
    }

    public List<Drop_DropModel.DropData> GetDrops(int id)
    {
        if (GetBeanById(id) is { } row)
            return Drop_DropModel.GetDropDatas(
                GameLauncher.Instance.curLevelModel == LevelModel.Hero ? row.RewardHard : row.Reward
            );
        SdkManager.Bugly_Report("Box_ChapterBoxModel_Extra", Utils.FormatString("GetDrops id[{0}] is invalid.", id));
        return [];
    }

    /// <summary>The room at which a box opens.</summary>
    public int GetNextLevel(int id) => GetBeanById(id)?.Chapter ?? int.MaxValue;

    public Box_ChapterBox? GetNext(int id) => GetBeanById(id + 1);

    /// <summary>How many boxes wait for somebody who has reached this room and taken so many.</summary>
    public int GetOpenCount(int currentlayer, int openedcount)
    {
        InitMaxID();
        if (currentlayer < GetNextLevel(1))
            return 0;
        int reached = 1;
        while (reached < mMaxID && GetNextLevel(reached + 1) <= currentlayer)
            reached++;
        return reached - openedcount;
    }

    public List<Box_ChapterBox> GetCurrentList()
    {
        InitMaxID();
        return [.. Enumerable.Range(0, mMaxID + 1).Select(GetBeanById).OfType<Box_ChapterBox>()];
    }
}

public partial class Box_SilverNormalBox
{
    public int[] needLv => Column.Numbers(NeedLevel);
}

public partial class Box_SilverBox
{
    public int[] needLv => Column.Numbers(NeedLevel);
}

public partial class Box_SilverNormalBoxModel
{
    /// <summary>The chest for the player's level, or the first one.</summary>
    public Box_SilverNormalBox? GetBoxByLevel(int level) =>
        GetAllBeans().Find(row => Column.Holds(row.needLv, level)) ?? GetAllBeans().FirstOrDefault();
}

public partial class Box_SilverBoxModel
{
    public Box_SilverBox? GetBoxByLevel(int level) =>
        GetAllBeans().Find(row => Column.Holds(row.needLv, level)) ?? GetAllBeans().FirstOrDefault();
}
