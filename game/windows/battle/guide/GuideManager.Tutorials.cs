namespace Kilnheart;

// The five tutorials of the menus and the HUD: how many steps each has, and for whom it is.
public sealed partial class GuideManager
{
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

        /// <summary>The second hero has joined, and is to be shown once the first find has been put on.</summary>
        bool isHeroDue;

        bool IsFirstFindDue => process == Started && !isRoleGuide;

        public void LeadToSecondHero()
        {
            isHeroDue = IsFirstFindDue && HasPieceToWear();
            if (isHeroDue)
                return;
            isRoleGuide = true;
            Restart();
        }

        public override void ShowIfWaiting()
        {
            if (isHeroDue && process == Over)
                LeadToSecondHero();
            else if (!IsFirstFindDue)
                base.ShowIfWaiting();
            else if (isCanGuide && HasPieceToWear())
                CheckGuide();
            else if (isCanGuide)
                process = Over; // left started, it would hold back the pointer to the free chest
        }

        static bool HasPieceToWear()
        {
            var save = LocalSave.Instance;
            return save.GetProps(EquipType.eEquip, haveWear: false)
                .Any(piece => CharUICtrl.RefusalOf(piece, save.CurRole) == null);
        }
    }

    public sealed class GuideMercenary() : GuideUIBase(guidecount: 3)
    {
        public override bool GetCanStartGuide() =>
            LocalSave.Instance.GetLevel() >= MainDownCtrl.CorpsLevel && !HasTreasureEquipped;
    }

    public sealed class GuideCamps() : GuideUIBase(guidecount: 3)
    {
        public override bool GetCanStartGuide() =>
            LocalSave.Instance.GetLevel() >= MainDownCtrl.CorpsLevel
            && LocalSave.Instance.GetMercenarySkillInfo().mList.Count == 0;
    }

    public sealed class GuideGameSkill() : GuideUIBase(guidecount: 1)
    {
        public override bool GetCanStartGuide() => HasTreasureEquipped && GameLogic.Hold.Guide.bSkillNeedGuide;
    }
}
