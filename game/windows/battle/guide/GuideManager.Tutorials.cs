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
        public bool isRoleGuide
        {
            get => LocalSave.Instance.mGuideData.mEquipLeadsToHero;
            set => LocalSave.Instance.mGuideData.SetEquipLeadsToHero(value);
        }

        /// <summary>The save keeps it: what the first find has opened stays open.</summary>
        public override int process
        {
            get => LocalSave.Instance.mGuideData.mEquipProcess;
            set => LocalSave.Instance.mGuideData.SetEquipProcess(value);
        }

        public override bool GetCanStartGuide() => true;

        /// <summary>A tutorial that the end of the program has interrupted begins again.</summary>
        public override void OnInit()
        {
            if (process == Showing)
                process = isRoleGuide && PlaysNewHero ? Over : Started;
            else if (process == NotStarted && HasPlayedWithEquipment())
                process = Over;
        }

        /// <summary>Older saves don't know the process: the find itself may have been sold or merged since.</summary>
        static bool HasPlayedWithEquipment()
        {
            const int ChestOpened = 2;
            var save = LocalSave.Instance;
            return OwnsSecondEquip()
                || save.SaveExtra.guideDeadProcess > 0
                || save.mGuideData.mDiamondBox >= ChestOpened
                || save.GetHaveRole().Count > 1
                || save.ChapterReached > 1;
        }

        /// <summary>The second hero has joined, and is to be shown once the first find has been put on.</summary>
        static bool isHeroDue
        {
            get => LocalSave.Instance.mGuideData.mEquipHeroDue;
            set => LocalSave.Instance.mGuideData.SetEquipHeroDue(value);
        }

        bool IsFirstFindDue => process == Started && !isRoleGuide;

        static bool PlaysNewHero => LocalSave.Instance.CurRole != Heroes.Archer;

        public void LeadToSecondHero()
        {
            isHeroDue = IsFirstFindDue && HasPieceToWear();
            if (isHeroDue || PlaysNewHero)
                return;
            isRoleGuide = true;
            process = Started; // the menu shows it, once it has welcomed the hero
        }

        public override void ShowIfWaiting()
        {
            if (isHeroDue && process == Over)
                LeadToSecondHero();
            else if (!IsFirstFindDue)
                CheckGuide();
            else if (isCanGuide && HasPieceToWear())
                CheckGuide();
            else if (isCanGuide)
                process = Over; // left started, it would hold back the pointer to the free chest
        }

        static bool HasPieceToWear()
        {
            var save = LocalSave.Instance;
            return save.GetProps(EquipType.eEquip, haveWear: false)
                .Any(piece => save.Equip_GetRefusal(piece, save.CurRole) == null);
        }
    }

    public sealed class GuideMercenary() : GuideUIBase(guidecount: 3)
    {
        /// <summary>
        /// The player has left the page. Until the program ends nothing leads back there, or it would stand between the
        /// player and the next run.
        /// </summary>
        public bool IsDeclined { get; set; }

        public override bool GetCanStartGuide() =>
            LocalSave.Instance.GetLevel() >= MainDownCtrl.CorpsLevel && !HasTreasureEquipped && !IsDeclined;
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
