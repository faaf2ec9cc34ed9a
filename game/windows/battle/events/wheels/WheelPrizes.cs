using GameProtocol;

namespace Kilnheart;

/// <summary>What happens when a wheel stops on a slot.</summary>
public static class WheelPrizes
{
    const int ExpScatterCells = 2;
    const float BlowShareOfHP = .3f;

    static Vector3 ScreenMiddle => new(GameLogic.Width / 2f, GameLogic.Height / 2f, 0);

    public static void Grant(TurnTableData prize, EntityHero hero)
    {
        switch (prize.type)
        {
            // What lies in a room that is not cleared comes to nothing when the game is closed, and the wheel turns once.
            case TurnTableType.ExpBig or TurnTableType.ExpSmall when GameLogic.Room is { IsCleared: false }:
                hero.m_EntityData.ExcuteAttributes("Exp", prize.value);
                break;
            case TurnTableType.ExpBig or TurnTableType.ExpSmall:
                GameLogic.Release.Mode.CreateGoods(
                    hero.position,
                    GameLogic.GetExpList((int)prize.value),
                    ExpScatterCells
                );
                break;
            case TurnTableType.PlayerSkill or TurnTableType.EventSkill or TurnTableType.HPAdd:
                GrantSkill(prize.type, (int)prize.value, hero);
                break;
            case TurnTableType.BigEquip or TurnTableType.SmallEquip:
                NetManager.GetItemPacket(prize.Drops, addequipmust: true);
                WindowUI.ShowRewardSimple(prize.Drops);
                break;
            case TurnTableType.Gold:
                GrantGold(prize.value);
                break;
            case TurnTableType.Diamond:
                GrantDiamonds(prize.value);
                break;
            case TurnTableType.Empty:
                TipsManager.Instance.Show(Say("GameTurn_EmptyTitle"), Say("GameTurn_EmptyContent"));
                break;
            case TurnTableType.Boss:
                GameLogic.Room?.SendEvent("Event_TurnTable_Boss", null);
                break;
            case TurnTableType.Hitted:
                hero.ChangeHP(null, -(long)(hero.m_EntityData.MaxHP * BlowShareOfHP));
                break;
            case >= TurnTableType.Reward_Gold2:
                var bonus = RunResult.Join(GameLogic.BattleData.GetRewardType(), prize.type);
                GameLogic.BattleData.SetRewardType(bonus);
                TipsManager.Instance.Show(RunResult.BonusOf(bonus), Say("GameTurn_TimesContent"));
                break;
        }
    }

    static void GrantSkill(TurnTableType type, int skill, EntityHero hero)
    {
        if (type == TurnTableType.PlayerSkill)
            hero.LearnExtraSkill(skill);
        if (type == TurnTableType.HPAdd)
            hero.AddSkillAttribute(skill);
        else
            hero.AddSkill(skill);
        TipsManager.Instance.ShowSkill(skill);
    }

    static void GrantGold(long gold)
    {
        TipsManager.Instance.Show(Say("GameTurn_GoldTitle"), Say("GameTurn_GoldContent", gold));
        GameLogic.BattleData.AddGold(gold);

        var hud = Facade.Instance.RetrieveMediator(BattleModuleMediator.NAME);
        if (hud?.GetEvent(BattleModuleMediator.Event_GetGoldPosition) is Vector3 purse)
            CurrencyFlyCtrl.PlayFlyAnimation(
                CurrencyType.BattleGold,
                gold,
                ScreenMiddle,
                purse,
                OnOverOne: null,
                onFinish: null,
                mask: false
            );
    }

    static void GrantDiamonds(long diamonds)
    {
        TipsManager.Instance.Show(Say("GameTurn_DiamondTitle"), Say("GameTurn_DiamondContent", diamonds));
        LocalSave.Instance.Modify_Diamond(diamonds, updateui: false);
        var request = NetManager.GetItemPacket([new(PropType.eCurrency, (int)CurrencyType.Diamond, (int)diamonds)]);
        request.m_nPacketType = (ushort)CReqItemPacket.eItemType.EBattleType;
        NetManager.SendInternal(request, SendType.eUDP, static _ => { });
        CurrencyFlyCtrl.PlayGet(CurrencyType.Diamond, diamonds);
    }
}
