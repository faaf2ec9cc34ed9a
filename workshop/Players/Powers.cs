using Engine.Input;
using Kilnheart;
using Qel.Util;
using TableTool;

namespace Workshop;

/// <summary>Fires the hero's super skill and the two treasures during a fight, as soon as they help.</summary>
sealed class Powers
{
    /// <summary>Below this share of its health the hero is worth healing.</summary>
    const float HurtShare = .65f;

    const float MostDegreesOff = 10;

    static BattleBottomUICtrl? Bar => WindowUI.PanelOf(WindowID.WindowID_Battle)?.GetBelow<BattleBottomUICtrl>();

    public static void Use(EntityHero hero)
    {
        if (!GameLogic.Entities.GetEntities().Exists(one => !GameLogic.IsHeroTeam(one) && !one.GetIsDead()))
            return;
        if (hero.mSuperSkill is { CanUseSkill: true } && Aims(hero))
            Controls.TapKey(Keys.Space);
        else if (ReadyTreasure(hero) is { } treasure)
            Finger.Tap(treasure.btn_onclick);
    }

    /// <summary>The archer's burst flies wherever the hero looks.</summary>
    static bool Aims(EntityHero hero)
    {
        if (hero.m_MoveCtrl.GetMoving() || hero.m_HatredTarget is not { } target)
            return false;
        float heading = Utils.getAngle(target.position - hero.position);
        return Ballistics.AngleBetween(heading, hero.eulerAngles.Y) < MostDegreesOff;
    }

    /// <summary>The first full bar stops play until the treasure is tapped that it points at.</summary>
    public static bool TakeLesson() => Finger.Tap(Bar?.items.FirstOrDefault(item => item.IsReady)?.btn_onclick);

    /// <summary>Energy is kept for the one that heals: the other only gets what the full bar would lose.</summary>
    static BattelSkillUIItem? ReadyTreasure(EntityHero hero)
    {
        var data = hero.m_EntityData;
        bool isHurt = data.CurrentHP < data.MaxHP * HurtShare;
        bool isFull = data.CurrentMp == data.MaxMp;
        var worn = LocalSave.Instance.GetTreasureInfo().GetGameTreasureData();
        bool hasHealing = worn.Exists(Heals);
        return Bar
            ?.items.Zip(worn)
            .Where(one => one.First.IsReady && (Heals(one.Second) ? isHurt : isFull || !hasHealing))
            .Select(one => one.First)
            .FirstOrDefault();
    }

    static bool Heals(Treasure_Treasure treasure) => treasure is { skillType: 1, roleId: 0, skillId: > 0 };
}
