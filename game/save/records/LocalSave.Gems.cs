/*
 * Loads the gem record into mGem and passes the gem calls of the save on to it. InitGems assigns
 * mGem, so it has to run before the others. Gems that come as protocol items are turned into
 * GemOne before they are added.
 */
using GameProtocol;

namespace Kilnheart;

public sealed partial class LocalSave
{
    public void InitGems()
    {
        mGem = FileUtils.GetXml<GemData>(FileUtils.File_Gem);
        mGem.init_gemone_uniqueid();
        mGem.Init();
        if (!mSaveData.files.Contains(FileUtils.File_Gem))
            mGem.Refresh(); // an empty file tells of later ones that they are missing
    }

    public void AddGemProp(CGemmentItem item) => AddGemProps([item]);

    /// <summary>
    /// Only the two ids are taken over. The rest keeps the defaults of GemOne, so the gem is handed
    /// on marked as new and in no slot.
    /// </summary>
    public void AddGemProps(IEnumerable<CGemmentItem> items) =>
        mGem.AddGems([
            .. items.Select(static item => new GemOne { UniqueID = item.m_nUniqueID, GemID = (int)item.m_nGemID }),
        ]);

    /// <summary>The best first.</summary>
    public List<GemOne> GetHaveGems(bool havewear) =>
        [.. mGem.GetHaveGems(havewear).OrderByDescending(gem => gem.Stage).ThenBy(gem => gem.GemID)];

    public int Gem_can_combine_count() => mGem.combine_can_count();

    public bool Gem_can_combine(GemOne one) => mGem.combine_can(one);

    public int Gem_New_Count() => mGem.GetNewCount();

    public void Gem_Remove(string uniqueid) => mGem.RemoveGem(uniqueid);
}
