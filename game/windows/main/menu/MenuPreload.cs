using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Platform;

namespace Kilnheart;

/// <summary>
/// Reads the menu's heavier panels, the pieces that all windows share and the nearest pages' pictures while the title or
/// the curtain still covers the screen, so that nothing stalls when it is first opened.
/// </summary>
static class MenuPreload
{
    const string EntryRoom = "Game/Map/Tiled/" + RoomGenerateBase.FirstRoomTmx;

    static readonly string[] panels =
    [
        "UIPanel/EquipCombineUIPanel",
        "UIPanel/EquipSoldPanel",
        "UIPanel/EquipInfoUIPanel",
        "UIPanel/PowerUIPanel",
        "UIPanel/SelectChapterUIPanel",
        "UIPanel/UnlockStageUIPanel",
        "UIPanel/CardUIPanel",
        "UIPanel/CharUI/AttributeLine",
    ];

    static readonly string[] folders = ["UIPanel/ACommon/", "UIPanel/SelectChapterUI/", "UIPanel/MainUI/Stage/"];

    public static void Run(IEnumerable<MainUIPage> pages, Node madePages)
    {
        if (!Window.Open)
            return;
        foreach (string panel in pages.Select(static page => page.PanelPath).Concat(panels))
            ResourceManager.Load<Template>(panel);
        foreach (string folder in folders)
            Resources.LoadAll<Template>(folder);
        PrepareIcons();
        GameLogic.Sound?.PlayHitted((int)SoundUIType.ePopUI, default, volume: 0);
        Resources.Load<ParticleEffect>("ui/sparkle");
        EffectPictures.Sheet.Preload();
        foreach (var image in madePages.GetAllBelow<Image>(inactiveToo: true))
            image.Sprite?.Texture.Preload();
        Resources.Load<Sprite>("forge/Room")?.Texture.Preload();

        // The first sum of a hero's strength reads the tables of all that it wears.
        _ = LocalSave.Instance.GetPowerByRoleId((RoleIds)LocalSave.Instance.CurRole);

        // .NET brings no machine code for this, and nearly every window turns something.
        _ = Quaternion.CreateFromYawPitchRoll(1, 1, 1);

        ReadForIdleFight();
    }

    /// <summary>No curtain hides its set-up. The first map that is read is slow, whichever it is.</summary>
    static void ReadForIdleFight()
    {
        Resources.Load<Template>(ReleaseModeManager.HeroTemplate);
        _ = TileMap.Parse(MapText.Load(EntryRoom)?.text ?? "");
        var tables = LocalModelManager.Instance;
        tables.Exp_exp.GetAllBeans();
        tables.Skill_skill.GetAllBeans();
        tables.Skill_alone.GetAllBeans();
        tables.Skill_slotin.GetAllBeans();
        tables.Fx_fx.GetAllBeans();
        tables.Room_room.GetAllBeans();
        tables.Goods_goods.GetAllBeans();
        tables.Weapon_weapon.GetAllBeans();
    }

    /// <summary>To find the file of an icon, all the clay on its page has to be read.</summary>
    static void PrepareIcons()
    {
        foreach (var piece in ForgeOrder.Pieces())
            piece.Icon?.Texture.Prepare();
        foreach (var gem in ForgeOrder.Gems())
            gem.Icon?.Texture.Prepare();
        foreach (int skill in LocalModelManager.Instance.Skill_slotin.GetSkillsByStage(Chapters.Progress.CurrentStage))
            SpriteManager.GetSkillIconByID(skill)?.Texture.Prepare();
    }
}
