/*
 * Measures the way by listening to the actor's position steps while AIMove1008 drives the dash.
 */
namespace Kilnheart;

/// <summary>The dash, leaving a bullet after every createdis units of its way.</summary>
public sealed class AIMove1056(
    EntityBase entity,
    int time,
    float aimChance,
    float createdis,
    bool showEffect,
    int effectId
) : AIMove1008(entity, aimChance, time, showEffect, effectId)
{
    const int Bullet = 1058;

    float sinceLastBullet;
    float angle;

    protected override void OnInitBase()
    {
        base.OnInitBase();
        sinceLastBullet = 0;
        angle = GameLogic.Random(0f, 360f);
        m_Entity.Event_PositionBy += OnMoved;
    }

    protected override void OnMoveEnd()
    {
        base.OnMoveEnd();
        // Pairs with the subscription at the start; without it a second run would count each step
        // twice.
        m_Entity.Event_PositionBy -= OnMoved;
    }

    void OnMoved(Vector3 offset)
    {
        sinceLastBullet += offset.Length();
        if (sinceLastBullet < createdis)
            return;
        // The rest is carried over: with createdis 2 and steps of .8, the third makes 2.4, and .4
        // counts toward the next bullet.
        sinceLastBullet -= createdis;
        m_Entity.Shoot(Bullet, m_Entity.Above(), angle);
        angle += GameLogic.Random(70f, 110f);
    }
}
