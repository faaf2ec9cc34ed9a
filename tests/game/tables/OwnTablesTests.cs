using Engine.Files;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>The game's own rows, asked for everything that play will ask them for.</summary>
public sealed class OwnTablesTests : IDisposable
{
    readonly string home = DataFolder.Home;
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<string> errors = [];

    public OwnTablesTests()
    {
        DataFolder.Home = folder;
        LocalModelManager.Forget();
        Log.Written += Listen;
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        DataFolder.Home = home;
        Preferences.Carried = false;
        BattleModuleData.Level_CurrentStage = 1;
        World.Clear();
        LocalModelManager.Forget();
        LocalSave.Kill(); // it holds a file in the folder
        Directory.Delete(folder, true);
    }

    // Missing texts are found by ./kiln check, with the place that asks for them.
    void Listen(string text, string stack, LogKind kind)
    {
        if (kind >= LogKind.Error && !text.Contains("GetLanguageByTID"))
            errors.Add(text);
    }

    [Fact]
    public void Nothing_that_play_asks_of_them_fails()
    {
        var all = LocalModelManager.Instance;
        foreach (var model in all.All)
            model.Init();
        LocalSave.Instance.InitData();

        foreach (var row in all.Drop_Drop.GetAllBeans())
        {
            all.Drop_Drop.GetDropList(row.DropID);
            all.Drop_Drop.GetTenDropList(row.DropID);
        }
        foreach (var row in all.Drop_Gold.GetAllBeans())
            Assert.NotEmpty(all.Drop_Gold.GetDropList(row.ID));
        foreach (var row in all.Curve_curve.GetAllBeans())
            Assert.NotEmpty(row.GetCurve().Keys);
        foreach (var row in all.Equip_equip.GetAllBeans())
        {
            var piece = new LocalSave.EquipOne { EquipID = row.Id, Level = 1 };
            Assert.Equal(
                (row.Attributes.Length, row.Attributes.Length),
                (all.Equip_equip.GetEquipShowAttrs(piece).Count, all.Equip_equip.GetEquipAttributesNext(piece).Count)
            );
            all.EquipAttr_Equipattr.GetEquipShowAddAttr(piece.AtrSring, piece.IsBaby);
        }
        foreach (var row in all.Suit_Suit.GetAllBeans())
            all.Suit_Suit.GetShowSuitAttr(row.Id, false);
        foreach (var row in all.Gem_gem.GetAllBeans())
            all.Gem_gem.GetGemShowAttr(row.Id);
        foreach (var row in all.CampTask_camptask.GetAllBeans())
        {
            Assert.NotEmpty(all.CampTask_camptask.GetContentById(row));
            Assert.NotEmpty(all.CampTask_camptask.DropData(row));
        }
        foreach (var row in all.Mercenary_MercenaryModel.GetAllBeans())
            all.Mercenary_MercenaryModel.GetMercenaryShowAddAttr(row.GetProptyAdd, false);
        foreach (var row in all.MercenarySkill_MercenarySkillModel.GetAllBeans())
            all.MercenarySkill_MercenarySkillModel.GetMercenaryShowAddAttr(row.GetProptyAdd, false);
        foreach (var row in all.Achieve_Achieve.GetAllBeans())
            Assert.NotEmpty(row.GetRewards());

        for (int chapter = 1; chapter <= all.Stage_Level_stagechapter.GetMaxChapter(); chapter++)
        {
            LocalSave.Instance.mStage.CurrentStage = BattleModuleData.Level_CurrentStage = chapter;
            Assert.NotEmpty(all.Drop_Drop.GetDiamondBoxNormal().Concat(all.Drop_Drop.GetDiamondBoxLarge()));
            Assert.Equal(
                (10, 10),
                (all.Drop_Drop.GetDiamondBoxNormalTen().Count, all.Drop_Drop.GetDiamondBoxLargeTen().Count)
            );
            int type = all.Shop_MysticShop.GetRandomShopType();
            Assert.Equal(
                Shop_MysticShopModel.GetSellCount(type),
                all.Shop_MysticShop.GetListByStage(chapter, type).Count
            );
            Assert.Equal(
                2,
                all.BlackShop_BlackShopModel.GetListEquipIds(
                    all.BlackShop_BlackShopModel.GetBlackShopDataByStage(chapter)!,
                    2
                ).Count
            );
            all.Stage_Level_stagechapter.GetEquipExpDrop(EntityType.Boss);
            Assert.NotEmpty(all.Stage_Level_stagechapter.GetChapterFullName(chapter));
        }
        Assert.Empty(errors);
    }
}
