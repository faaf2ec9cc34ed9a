/*
 * Settles what a monster yields when it is hurt and when it dies. InitDrops picks the drop rules
 * for the game mode, and until it has run nothing drops. OnChangeHP asks those rules first, then
 * on the first call that finds the monster dead counts the kill, checks the door and scatters the
 * pickups. A monster whose Divide is not 0 gets no death pickups on this path.
 */
namespace Kilnheart;

public partial class EntityMonsterBase
{
    const int EnergyPerKill = 6;

    /// <summary>None for a monster without a soldier row, which drops nothing.</summary>
    DropBase? mDrop;
    bool killCounted;

    /// <summary>One that splits has no death of its own: its pieces take its place at once.</summary>
    public override void DeadCallBack()
    {
        if (m_Data.Divide == 0)
        {
            base.DeadCallBack();
            return;
        }
        m_AniCtrl.DeadDown();
        DeInit();
    }

    public override List<BattleDropData> OnGetGoodList()
    {
        List<BattleDropData> drops = [];
        if (
            GameLogic.Release.Game.RoomState != RoomState.Runing
            || bCall
            || m_SoldierData is not { } row
            || mDrop == null
        )
            return drops;
        var attribute = m_EntityData.attribute;
        // The cast drops the fraction: 10 Exp with a bonus of .25 gives 12.
        if (GameLogic.BattleData.Challenge_DropExp())
            drops.AddRange(GameLogic.GetExpList((int)(row.Exp * (1 + attribute.Monster_ExpPercent.Value))));
        drops.AddRange(mDrop.GetDropDead());
        if (!GameLogic.BattleData.Challenge_RecoverHP())
            return drops;
        // Three separate rolls, so up to three hearts can fall. A percent of 50 with a bonus of .2
        // is a chance of .6. IsHeartEaten is asked only after a roll succeeds.
        foreach (int percent in (ReadOnlySpan<int>)[row.HPDrop1, row.HPDrop2, row.HPDrop3])
            if (
                GameLogic.Roll(percent / 100f * (1 + attribute.Monster_HPDrop.Value))
                && !GameLogic.BattleData.IsHeartEaten()
            )
                drops.Add(new BattleDropData(FoodType.eHP, FoodOneType.eHP0020, 0));
        return drops;
    }

    /// <summary>Scatters pickups around it.</summary>
    public void CreateDeadGoods(List<BattleDropData>? drops)
    {
        if (drops is { Count: > 0 } && m_SoldierData != null)
            GameLogic.Release.Mode.CreateGoods(position, drops, m_SoldierData.DropRadius);
    }

    protected override void OnChangeHP(EntityBase? entity, long HP)
    {
        // Stands before the death test, so the killing hit can still shake out its own pickups.
        CreateDeadGoods(mDrop?.GetHittedList(HP));
        if (!GetIsDead() || killCounted)
            return;
        // Set before the rewards, so a further change of HP on the dead body pays nothing more.
        killCounted = true;
        GameLogic.BattleData.AddEnery(EnergyPerKill);
        if (Type == EntityType.Boss)
            GameLogic.BattleData.AddKillBoss(ClassID);
        else
            GameLogic.BattleData.AddKillMonsters(ClassID);
        triggerentity = null;
        GameLogic.Room?.CheckOpenDoor();
        if (DivideID != "")
            GameLogic.Entities.RemoveDivide(DivideID);
        if (m_Data.Divide == 0)
        {
            OnCreateDeadGoods();
            CreateDeadGoods(OnGetGoodList());
        }
        RemoveMove();
    }

    /// <summary>Just before the pickups of its death are made.</summary>
    protected virtual void OnCreateDeadGoods() { }

    void InitDrops()
    {
        if (m_SoldierData == null)
            return;
        mDrop = GameLogic.BattleData.GetMode() switch
        {
            GameMode.eGold1 => new DropGold(),
            >= GameMode.eChallenge101 and <= GameMode.eChallengeHangUp => new DropChallenge101(),
            _ => new DropDefault(),
        };
        mDrop.Init(m_SoldierData, m_EntityData.MaxHP);
    }
}
