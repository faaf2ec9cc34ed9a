using Engine.Assets;
using Engine.Drawing;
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

    public static void Run(IEnumerable<MainUIPage> pages)
    {
        if (!Window.Open)
            return;
        foreach (string panel in pages.Select(static page => page.PanelPath).Concat(panels))
            ResourceManager.Load<Template>(panel);

        Resources.Load<ParticleEffect>("ui/sparkle");

        // One icon brings the whole sheet of its kind.
        var tables = LocalModelManager.Instance;
        SpriteManager.GetEquip(tables.Equip_equip.GetAllBeans()[0].EquipIcon);
        _ = new LocalSave.GemOne { GemID = tables.Gem_gem.GetBeanKeyList()[0] }.Icon;
    }
}
