namespace Kilnheart;

/// <summary>The third tab of the corps: the two treasures that go into a run, and all that could.</summary>
public sealed class MercenaryTreasureUI : Component
{
    public TreasureSlot Left = null!;
    public TreasureSlot Right = null!;
    public Node Cells = null!;
    public TreasureSkillItem upTreasureItem = null!;

    List<TreasureItemChild> cells = [];

    static LocalSave Save => LocalSave.Instance;

    public void Refresh()
    {
        var table = LocalModelManager.Instance.Treasure_TreasureModel;
        if (!table.AreAllKnown())
            Save.mGuideData.SetFirstTreasureDue(true);
        table.SetAllTreasures();
        MenuUnlocks.GiveFirstTreasures(); // a hero may have joined on this very page
        var owned = Save.GetTreasureInfo();
        Left.Show(owned.GetEquipTreasureLeftData(), Inspect);
        Right.Show(owned.GetEquipTreasureRightData(), Inspect);
        List<Treasure_Treasure> rows = [.. owned.GetAllEquipRolesData(), .. owned.GetAllTreasureData()];
        cells = Cells.Fill<TreasureItemChild>("UIPanel/MercenaryUI/Treasure", rows.Count);
        foreach (var (cell, row) in cells.Zip(rows))
            cell.Init(row, Inspect);
    }

    /// <summary>The cell of the current hero's treasure, for the tutorial to point at.</summary>
    public Node? GetGuideRectTrans() => cells.Find(static cell => cell.curData.roleId == Save.CurRole)?.Node;

    /// <summary>Whether an owned hero has not been given its treasure yet.</summary>
    public static bool CheckNeedAddData() => !Save.GetHaveRole().TrueForAll(Save.GetTreasureInfo().isHaveRole);

    /// <summary>For testers: unlocks a treasure.</summary>
    public void OnclickTest(int treasure)
    {
        Save.GetTreasureInfo().AddOne(treasure, 1);
        Refresh();
    }

    void Inspect(Treasure_Treasure treasure)
    {
        if (treasure.level == 0)
        {
            UnlockTreasurePanel.Offer(treasure);
            return;
        }
        upTreasureItem.Open(treasure);
        CorpsTutorial.PointAtEquip(upTreasureItem.Button_Equip.Node);
    }
}
