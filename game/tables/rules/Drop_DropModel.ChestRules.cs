/*
 * Opens the diamond chests: the chapter reached picks the row, whose SingleDrop or TenDrop is the
 * drop id to roll, or 0 without a row. Single and tenfold openings of both chests share one
 * first-time mark per server user.
 */
using Kilnheart;

namespace TableTool;

// Chests for diamonds, gift packs, and boxes along the way.

public sealed partial class Drop_DropModel
{
    /// <summary>
    /// Counts the first roll too. Without this limit, a drop that yields nothing but weapons would
    /// loop forever; the last roll is kept whatever it is.
    /// </summary>
    const int MostRolls = 50;

    static LocalModelManager Tables => LocalModelManager.Instance;
    static int Chapter => LocalSave.Instance.ChapterReached;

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
        // Called only to use up the mark: after a tenfold opening, a single chest is no longer the
        // first.
        IsFirst();
        return GetTenDropList(dropid);
    }

    /// <summary>
    /// Null, from an empty roll, is no weapon and so ends the rerolls.
    /// </summary>
    static bool IsWeapon(DropData? drop) =>
        drop?.type == PropType.eEquip && Tables.Equip_equip.GetBeanById(drop.id)?.Position == 1;

    // Once for all chests.
    static bool IsFirst()
    {
        // The key's presence is the mark, not its value. Asking also sets it, so a second call
        // returns false.
        var key = Utils.FormatString("GetDiamondBox1_FirstGet_{0}", LocalSave.Instance.GetServerUserID());
        if (PlayerPrefsEncrypt.HasKey(key))
            return false;
        PlayerPrefsEncrypt.SetInt(key, 0);
        return true;
    }
}
