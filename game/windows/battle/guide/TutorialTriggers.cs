using System.Runtime.CompilerServices;

namespace Kilnheart;

/// <summary>What the player earns may start a tutorial.</summary>
static class TutorialTriggers
{
    static int PriceOfFirstTalent => LocalModelManager.Instance.Skill_slotoutcost.GetBeanById(1)?.CoinCost ?? 200;

#pragma warning disable CA2255 // the save tells of finds before any window is there
    [ModuleInitializer]
    internal static void Connect()
    {
        LocalSave.OnGoldChange = StartTalents;
        LocalSave.OnNewPiece = StartEquipment;
    }
#pragma warning restore CA2255

    static void StartTalents(long gold)
    {
        if (gold >= PriceOfFirstTalent)
            GameLogic.Hold?.Guide.mCard.StartGuide();
    }

    static void StartEquipment()
    {
        if (GameLogic.Hold?.Guide.mEquip is not { } guide)
            return;
        guide.isRoleGuide = false;
        guide.StartGuide();
    }
}
