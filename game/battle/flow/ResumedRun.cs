/*
 * Brings a saved run back in three steps. BattleIn_Check puts back the level model, the choices
 * and the mode, then opens the battle window. BattleIn_Restore, called once the hero exists,
 * rebuilds skills, gear, counters, energy and health from the record. BattleIn_RestoreBody runs
 * after the landing and sets shields and health again. Each step does nothing unless there is a
 * record and BattleIn_GetIn agrees.
 */
namespace Kilnheart;

/// <summary>Takes a run up again, and rebuilds its hero from the record.</summary>
public static class ResumedRun
{
    extension(LocalSave save)
    {
        /// <summary>Opens the battle, which calls BattleIn_Restore when the hero is there.</summary>
        public void BattleIn_Check()
        {
            if (save.BattleIn is not { } run || !save.BattleIn_GetIn())
                return;
            GameLauncher.Instance.curLevelModel = (LevelModel)run.levelmodel;
            // Only an identified run overrides the present choice of hero and stage; another keeps
            // what is chosen now.
            if (run.IsIdentified)
                ChooseAgain(save, run);
            var mode = (GameMode)save.BattleIn_Mode;
            // Without battle data the mode stays unset, yet the window still opens. An activity
            // gets the id 10000 plus its mode's number, while other runs keep the recorded id and
            // count as world battles.
            if (GameLogic.Hold?.BattleData is { } battle)
            {
                bool activity = mode is GameMode.eChallengeHangUp or GameMode.eChallenge103;
                battle.ActiveID = activity ? 10000 + (int)mode : run.activeid;
                battle.SetMode(mode, activity ? BattleSource.eActivity : BattleSource.eWorld);
            }
            WindowUI.ShowWindow(WindowID.WindowID_Battle);
        }

        public void BattleIn_Restore()
        {
            if (
                save.BattleIn is { } run
                && save.BattleIn_GetIn()
                && GameLogic.Self is { } hero
                && GameLogic.Hold?.BattleData is { } battle
            )
                Restore(save, run, hero, battle);
        }

        /// <summary>Once the hero has landed: entering the room gives it shields, and its pets may heal it.</summary>
        public void BattleIn_RestoreBody()
        {
            if (!save.BattleIn_GetIn() || save.BattleIn is not { } run || GameLogic.Self is not { } hero)
                return;
            // Shields are put back only when the record holds both the count and the value.
            if (run is { shieldcount: { } count, shieldvalue: { } value })
                hero.m_EntityData.RestoreShields(count, value);
            RestoreHP(run, hero);
        }
    }

    /// <summary>
    /// The menu, or older preferences, may have chosen otherwise since. A trial knows its chapter from its achievement.
    /// </summary>
    static void ChooseAgain(LocalSave save, LocalSave.BattleInBase run)
    {
        save.SetUserHaveRole(run.hero.ToString()); // an older save may not know him yet
        save.CurRole = run.hero;
        var mode = (GameMode)run.mode;
        bool isHeroRun = (LevelModel)run.levelmodel == LevelModel.Hero && mode is GameMode.eLevel or LocalSave.Trial;
        // A hero run on stage 3 reopens normal stage 4 and hard stage 3; another run on stage 3
        // reopens only normal stage 3.
        if (isHeroRun)
        {
            save.mStage.Reopen(run.stage + 1); // its chapter had to be won first
            save.mHardStage.Reopen(run.stage);
        }
        else
            save.mStage.Reopen(run.stage);
        if (mode == LocalSave.Trial)
            return;
        if (isHeroRun)
            BattleModuleData.HardLevel_CurrentStage = run.stage;
        else
            BattleModuleData.Level_CurrentStage = run.stage;
    }

    /// <summary>
    /// Replays the record on a fresh hero. In the skill order a negative id removes a skill, so -12
    /// removes 12; an id listed in learnskills is learned, and the rest go through
    /// BattleInInitSkill.
    /// </summary>
    static void Restore(LocalSave save, LocalSave.BattleInBase run, EntityHero hero, BattleModuleData battle)
    {
        // This reaches the challenge through RunChallenge and does nothing if none has been built
        // yet.
        if ((GameMode)save.BattleIn_Mode is LocalSave.Trial or GameMode.eChallenge103)
            battle.SetChallengeCondition(run.useTime, run.WaveId);
        // Potions count only in eLevel; a missing list or an unknown item adds nothing.
        if (save.BattleIn_Mode == (int)GameMode.eLevel)
            foreach (int potion in run.potions ?? [])
            foreach (var line in LocalModelManager.Instance.Shop_item.GetBeanById(potion)?.EffectArgs ?? [])
                hero.m_EntityData.ExcuteAttributes(line);
        // The order counts: twins come for the pets that are there.
        foreach (int skill in run.GetSkillOrder())
            if (skill < 0)
                hero.RemoveSkill(-skill);
            else if (run.learnskills.Contains(skill))
                hero.LearnSkill(skill);
            else
                hero.BattleInInitSkill(skill);
        run.goodids.ForEach(hero.BattleInGetGoods);
        foreach (var found in run.equips)
            battle.AddEquipInternal(LocalSave.BattleInBase.CopyOf(found));
        foreach (var found in run.treasures)
            battle.AddTreasureOneInternal(LocalSave.BattleInBase.CopyOf(found));
        battle.SetRewardType((TurnTableType)run.rewardtype);
        battle.RestoreKills(run.kills, run.monsterkills, run.bosskills);
        battle.RestoreTrial(run.hits, run.playedseconds);
        hero.mSuperSkill?.RechargeFor(run.superrecharge);
        battle.RestorePickups(run.pickups, run.coins);
        // A recorded 0 keeps the present weapon, and so does the id already in hand.
        if (run.weapon != 0 && run.weapon != hero.m_Weapon?.m_Data.WeaponID)
            hero.ChangeWeapon(run.weapon);
        // The inner Max keeps the upper bound from falling below 0, where Math.Clamp would throw.
        hero.m_EntityData.CurrentMp = Math.Clamp(run.energy, 0, Math.Max(0, hero.m_EntityData.MaxMp));
        if (run.rescued)
            hero.m_EntityData.UseDeadRecover();
        hero.m_EntityData.SetCurrentExpLevel(run.exp, run.level);
        // Health comes last because it is compared with the current value, which the steps above
        // may have changed.
        RestoreHP(run, hero);
    }

    static void RestoreHP(LocalSave.BattleInBase run, EntityHero hero)
    {
        // Health is only ever lowered: a record of 300 against 500 applies -200. A record below 1,
        // or not below the current health, changes nothing.
        if (run.hp >= 1 && run.hp < hero.m_EntityData.CurrentHP)
            hero.ChangeHPMust(null, run.hp - hero.m_EntityData.CurrentHP);
    }
}
