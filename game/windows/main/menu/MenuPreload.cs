using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Platform;

namespace Kilnheart;

/// <summary>
/// Reads the menu's heavier panels with their pictures while the title or the curtain still covers the screen, so that a
/// page does not stall when it is first opened.
/// </summary>
static class MenuPreload
{
    static readonly string[] panels =
    [
        "UIPanel/EquipCombineUIPanel",
        "UIPanel/EquipSoldPanel",
        "UIPanel/EquipInfoUIPanel",
        "UIPanel/PowerUIPanel",
    ];

    public static void Run(IEnumerable<MainUIPage> pages, Node madePages)
    {
        if (!Window.Open)
            return;
        foreach (string panel in pages.Select(static page => page.PanelPath).Concat(panels))
            ResourceManager.Load<Template>(panel);

        Resources.Load<ParticleEffect>("ui/sparkle");
        EffectPictures.Sheet.Preload();
        foreach (var image in madePages.GetAllBelow<Image>(inactiveToo: true))
            image.Sprite?.Texture.Preload();

        // The first sum of a hero's strength reads the tables of all that it wears.
        _ = LocalSave.Instance.GetPowerByRoleId((RoleIds)LocalSave.Instance.CurRole);
    }
}
