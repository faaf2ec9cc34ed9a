namespace Kilnheart;

// The five tutorials of the menus and the HUD: how many steps each has, and for whom it is.
public sealed partial class GuideManager
{
    /// <summary>The player level at which corps and camp open.</summary>
    const int CorpsLevel = 4;

    static bool HasTreasureEquipped => LocalSave.Instance.GetUserInfo().EquipTreasureLeft > 0;

    public sealed class GuideCard() : GuideUIBase(guidecount: 2)
    {
        public override bool GetCanStartGuide() => LocalSave.Instance.GetNoCard();
    }

    public sealed class GuideEquip() : GuideUIBase(guidecount: 3)
    {
        /// <summary>It leads to the second hero instead of a new piece of equipment.</summary>
        public bool isRoleGuide;

        protected override bool IsNeedless => OwnsSecondEquip();

        public override bool GetCanStartGuide() => true;
    }

    public sealed class GuideMercenary() : GuideUIBase(guidecount: 3)
    {
        public override bool GetCanStartGuide() => LocalSave.Instance.GetLevel() >= CorpsLevel && !HasTreasureEquipped;
    }

    public sealed class GuideCamps() : GuideUIBase(guidecount: 3)
    {
        public override bool GetCanStartGuide() =>
            LocalSave.Instance.GetLevel() >= CorpsLevel && LocalSave.Instance.GetMercenarySkillInfo().mList.Count == 0;
    }

    public sealed class GuideGameSkill() : GuideUIBase(guidecount: 1)
    {
        public override bool GetCanStartGuide() => HasTreasureEquipped && GameLogic.Hold.Guide.bSkillNeedGuide;
    }
}
