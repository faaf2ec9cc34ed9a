using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>A player to look at windows with, and to play runs with: "new", "mid" or "rich".</summary>
/// <param name="Chapter">The highest chapter that is open.</param>
/// <param name="Quality">Of the equipment that is worn; 0 for none but the first weapons.</param>
public sealed record SamplePlayer(
    string Name,
    int Level,
    int Chapter,
    int Gold,
    int Diamonds,
    int Quality,
    int EquipLevel
)
{
    public static readonly SamplePlayer New = new(
        "new",
        Level: 1,
        Chapter: 1,
        Gold: 100,
        Diamonds: 100,
        Quality: 0,
        EquipLevel: 1
    );
    public static readonly SamplePlayer Mid = new(
        "mid",
        Level: 14,
        Chapter: 3,
        Gold: 12840,
        Diamonds: 356,
        Quality: 3,
        EquipLevel: 15
    );
    public static readonly SamplePlayer Rich = new(
        "rich",
        Level: 60,
        Chapter: 7,
        Gold: 9876543,
        Diamonds: 48250,
        Quality: 5,
        EquipLevel: 50
    );

    static LocalSave Save => LocalSave.Instance;

    public static SamplePlayer Named(string name) =>
        Array.Find([New, Mid, Rich], player => player.Name == name)
        ?? throw new Flaw("--player", 0, $"There is no player \"{name}\": take new, mid or rich.");

    /// <summary>Turns the fresh save of a game that has just started into this player's.</summary>
    public void Become(int hero = 1001, int? chapter = null)
    {
        Save.SetUserHaveRole(hero.ToString());
        Save.CurRole = hero;
        if (this != New)
            GrowUp();
        if (chapter is { } chosen)
        {
            OpenChapter(chosen);
            BattleModuleData.Level_CurrentStage = chosen;
        }
        GameLogic.Hold.Guide.Init();
    }

    void GrowUp()
    {
        Save.SetUserName("Clayton");
        Save.SetLevel(Level);
        Save.UserInfo_SetGold(Gold);
        Save.UserInfo_SetDiamond(Diamonds);
        OpenChapter(Chapter);
        foreach (int hero in (int[])[1002, 1003, 1004])
            Save.SetUserHaveRole(hero.ToString());
        FillBag();
        AddSpares();
        JoinFirstCamp();
        Save.SetMercenaryName("Mudlarks");
    }

    public static void OpenChapter(int chapter)
    {
        if (Save.mStage.CurrentStage < chapter)
            Save.mStage.InitMaxLevel(LocalModelManager.Instance.Stage_Level_stagechapter.GetAllMaxLevel(chapter - 1));
    }

    /// <summary>With its first lesson learnt, so that the camps' tutorial is over, and with prestige and flowers.</summary>
    void JoinFirstCamp()
    {
        const int PrestigePerLevel = 25;
        const int Flowers = 13;
        var camp = Save.mCampData.GetCampOne((int)CampType.Knight)!;
        camp.SkillLearn(camp.Skill[0].goodType!);
        Save.GetMercenarySkillInfo().AddOne(int.Parse(camp.Skill[0].value4!), 1);
        Camps.Goods.AddNum(Camps.PrestigeId, Level * PrestigePerLevel);
        Camps.Goods.AddNum(Flowers, 3);
    }

    /// <summary>Enough of one hat and of one gem for a merge, other gems, and a few of the camps' goods.</summary>
    void AddSpares()
    {
        const int PlainHat = 1030201;
        const int Goods = 9;
        List<Drop_DropModel.DropData> spares =
        [
            new(PropType.eEquip, PlainHat + 1, 3),
            new(PropType.eGem, 7101, 3),
            new(PropType.eGem, 7200 + Quality, 1),
            new(PropType.eGem, 7500 + Quality, 1),
            new(PropType.eCamp, Goods, 4),
        ];
        NetManager.GetItemPacket(spares, addequipmust: true);
    }

    /// <summary>One piece of every family; the first of each position is worn, and of the weapons the hero's own kind.</summary>
    void FillBag()
    {
        var families = LocalModelManager
            .Instance.Equip_equip.GetAllBeans()
            .Where(row => row.Overlying == 0 && row.Quality == Quality)
            .DistinctBy(row => row.Id / 100);
        var wornPositions = new HashSet<int>();
        int ownWeapons = Save.mEquip.Worn(Save.CurRole).First().EquipID / 100;
        foreach (var row in families)
        {
            var piece = new LocalSave.EquipOne
            {
                UniqueID = $"sample-{row.Id}",
                EquipID = row.Id,
                Count = 1,
                Level = Math.Min(EquipLevel, row.MaxLevel),
            };
            Save.mEquip.AddEquipInternal(piece);
            bool suitsHero = row.Position != 1 || row.Id / 100 == ownWeapons;
            if (suitsHero && wornPositions.Add(row.Position) && Save.Equip_GetCanWearIndex(piece, out int slot))
                Save.EquipWear(piece, slot);
        }
    }
}
