/*
 * Snaps the actor's position to its room cell on each Update and counts time while the actor
 * stands and that cell is empty. OnMove, called by the actor's event, restarts the count at each
 * start or stop, and Update hands a full count to CreateBomb. DeInit must end the object's use,
 * since it unsubscribes and destroys the nodes.
 */
using Engine.Assets;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Under the bomb rule, an actor who has stopped on an empty cell lays a bomb there when a timer has run.</summary>
public sealed class AttackCtrl_BombField
{
    const int BombBullet = 3033;
    const int BombAttack = 20;
    const float BarDrop = 50;

    readonly EntityBase m_Entity;
    readonly float updatetime = GameLogic.BattleData.Challenge_BombFieldTime();

    /// <summary>Only the player's hero has a light on its cell and a bar for its timer.</summary>
    readonly Node? groundlight;
    readonly Progress? progress;
    double starttime = Updater.AliveTime;
    /// <summary>
    /// False until the first stop is reported, so an actor that has not moved yet lays nothing.
    /// </summary>
    bool bStand;

    public AttackCtrl_BombField(EntityBase entity)
    {
        m_Entity = entity;
        entity.OnMoveEvent += OnMove;
        if (!entity.IsSelf)
            return;
        groundlight = Template.Make("Game/BombField/groundlight", GameNode.m_Battle);
        progress = Template.Make("Game/BombField/bomb_progress", GameNode.m_HP)?.GetBelow<Progress>(inactiveToo: true);
    }

    public void DeInit()
    {
        m_Entity.OnMoveEvent -= OnMove;
        groundlight?.Destroy();
        progress?.Node.Destroy();
    }

    public void Update()
    {
        var map = GameLogic.Map;
        var bombpos = map.GetWorldPosition(map.GetRoomXY(m_Entity.position));
        groundlight?.Position = bombpos;
        bool isLaying = bStand && map.BombField_is_empty(bombpos);
        progress?.Node.Active = isLaying;
        if (!isLaying)
        {
            // Holding the start at now makes the full wait begin only once laying is possible.
            starttime = Updater.AliveTime;
            return;
        }
        // An interval of zero or less counts as full at once, which also avoids dividing by zero.
        float share = updatetime > 0 ? Clock.Since(starttime) / updatetime : 1;
        progress?.Value = Math.Min(share, 1);
        progress?.Node.Position = Utils.World2Screen(bombpos) - new Vector3(0, BarDrop, 0);
        if (share >= 1)
            CreateBomb(bombpos);
    }

    void CreateBomb(Vector3 place)
    {
        // Adding the interval keeps the overshoot: with 2 seconds, a bomb laid at 2.1 leaves 1.9
        // to the next.
        starttime += updatetime;
        var bomb = GameLogic.Release.Bullet.CreateBullet(entity: null, BombBullet, place, 0);
        bomb?.SetTarget(null);
        bomb?.mBulletTransmit.SetAttack(BombAttack);
    }

    void OnMove(bool moving)
    {
        bStand = !moving;
        starttime = Updater.AliveTime;
    }
}
