namespace Kilnheart;

/// <summary>How what was earned outside of runs reaches the hero of a run.</summary>
public static class HeroAttributes
{
    extension(SelfAttributeData earned)
    {
        /// <summary>Lets the pets that are worn come along.</summary>
        public void InitBabies() => earned.InitBabies(LocalSave.Instance.CurRole);

        public void InitBabies(int roleId)
        {
            if (!GameLogic.InGame || GameLogic.Self is not { } hero)
                return;
            foreach (var pet in LocalSave.Instance.Equip_get_equip_babies(roleId))
                hero.AddSkillBaby(pet.data!.EquipIcon, pet);
        }

        public void Attribute2LevelUp(EntityData data)
        {
            foreach (string text in earned.LevelUps)
                data.ExcuteAttributes(text);
        }
    }

    extension(BattleModuleData run)
    {
        /// <summary>Gives the hero a pickup that has reached it, unless it has it already.</summary>
        public void PickUp(BattleDropData drop, EntityHero hero)
        {
            if (run.Take(drop) && drop.type != FoodType.eGold)
                BattleModuleData.FoodOf(drop)?.GetGoods(hero);
        }

        /// <summary>Gives the hero what has not reached it, or has not even jumped out yet.</summary>
        public void PickUpRest(EntityHero hero)
        {
            while (run.Pickups.Count > 0)
                run.PickUp(run.Pickups[^1], hero);
        }

        /// <param name="amount">Negative for what a treasure uses.</param>
        public void AddEnery(int amount)
        {
            if (GameLogic.Self?.m_EntityData is not { } hero)
                return;
            hero.CurrentMp = Math.Min(hero.CurrentMp + amount, hero.MaxMp);
            run.RecordEnergy(hero.CurrentMp);
            Facade.Instance.SendNotification(NotifyConst.BATTLE_UPDATE_BOTTOM);
        }
    }
}
