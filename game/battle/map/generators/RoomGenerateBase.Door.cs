namespace Kilnheart;

// When the door opens, and who waits there after a boss.
public abstract partial class RoomGenerateBase
{
    protected const int NoRoom = -1;
    protected const float DoorDelaySeconds = 1.5f;

    /// <summary>Events stand in the middle column: before the gate, or in the middle of the room.</summary>
    protected const int EventColumn = 5;
    protected const int GateEventRow = 1;
    const int BossEventRow = 7;

    const int DoorSound = 5000008;
    const int BossBeatenBuff = 1100;
    const int WishingPoolPercent = 20;
    const int DemonInitRatio = 100;

    /// <summary>The room whose door has begun to open. That happens once in each.</summary>
    protected int opendoorIndex = NoRoom;

    /// <summary>Out of 100, the rolls below this bring the demon instead of the angel. Every hit lowers it.</summary>
    int mDemonRatio = DemonInitRatio;
    bool magnetHeld;

    /// <summary>What a beaten boss brings was given before the run was saved.</summary>
    bool IsBossJustBeaten => CurrentRoom is { IsBossRoom: true } && !LocalSave.Instance.BattleIn_GetIn();

    /// <summary>A restart goes on from here. A room that is not cleared is played again.</summary>
    public virtual bool IsCleared => opendoorIndex == currentRoomID;

    public bool IsDoorOpen() => roomCtrl.Exists() && roomCtrl.IsDoorOpen();

    /// <summary>After every death of a monster.</summary>
    public virtual void CheckOpenDoor()
    {
        if (CanOpenDoor())
            OpenDoor();
    }

    public void OpenDoor() => OpenDoorDelay(DoorDelaySeconds);

    /// <summary>With every change of the hero's health.</summary>
    public void PlayerHitted(long changehp)
    {
        if (changehp < 0)
        {
            mDemonRatio = Math.Max(mDemonRatio - GameConfig.GetDemonPerHit(), GameConfig.GetDemonMin());
            LocalSave.Instance.BattleIn_UpdateDemonRatio(currentRoomID, mDemonRatio);
        }
        OnPlayerHitted(changehp);
    }

    /// <summary>Whether the door is open from the moment the hero comes in.</summary>
    protected virtual bool gotonextdoor_canopen() =>
        NoEnemyLeft && (!MapCreator.InWaveChapter || currentRoomID == 0 || Map.waveroom_is_clear());

    /// <summary>In a room of waves, an empty room first calls the next one.</summary>
    protected virtual bool CanOpenDoor()
    {
        if (!MapCreator.InWaveChapter || !NoEnemyLeft)
            return NoEnemyLeft;
        Map.waveroom_currentwave_clear();
        return Map.waveroom_is_clear();
    }

    /// <summary>
    /// The door begins to open. Whoever comes with it is chosen before the run is written down: a restart brings nobody new.
    /// </summary>
    protected virtual void OnOpenDoor() { }

    protected void OpenDoorDelay(float delay)
    {
        if (opendoorIndex == currentRoomID)
            return;
        opendoorIndex = currentRoomID;
        HoldMagnet(false);
        if (CurrentRoom is { IsBossRoom: true })
            GameLogic.Sound?.PlayBattleMusicSound(currentRoomID); // the boss's own falls with him
        if (IsBossJustBeaten)
            GameLogic.SendBuff(GameLogic.Self, source: null, BossBeatenBuff);
        ShowBossDeadEvent();
        OnOpenDoor();
        UpdateBattleIn();
        if (delay <= 0)
            OpenDoorDelayCallBack();
        else
            mSequencePool
                .Get()
                .Wait(delay)
                .Call(static () => GameNode.CameraShake(CameraShakeType.Crit))
                .Call(OpenDoorDelayCallBack);
    }

    /// <summary>While the magnet is held, pickups stay where they fell.</summary>
    protected void HoldMagnet(bool hold)
    {
        if (magnetHeld == hold)
            return;
        magnetHeld = hold;
        GameLogic.Self?.SetAbsorb(!hold);
    }

    void OpenDoorDelayCallBack()
    {
        GameLogic.Sound?.PlayUI(DoorSound);
        roomCtrl.OpenDoor(true);
        Map.BringExpectedEvents();
    }

    void ShowBossDeadEvent()
    {
        if (!IsBossJustBeaten || IsLastRoom())
            return;
        var hero = GameLogic.Self?.m_EntityData;
        if (hero != null)
        {
            var attribute = hero.attribute;
            hero.UpdateShieldValueChange(attribute.KillBossShield.Value);
            hero.UpdateShieldValueChange(
                (long)MathF.Ceiling(attribute.KillBossShieldPercent.Value * attribute.GetHPBase())
            );
        }
        int roll = GameLogic.Random(0, 100);
        int visitor =
            roll < WishingPoolPercent ? GoodsId.WishingPool
            : roll < mDemonRatio || hero?.GetOnlyDemon() == true ? GoodsId.Demon
            : GoodsId.Angel;
        Map.ExpectEvent(visitor, EventColumn, BossEventRow);
    }
}
