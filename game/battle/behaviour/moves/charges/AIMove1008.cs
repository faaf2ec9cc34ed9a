namespace Kilnheart;

/// <summary>
/// A dash that no hit stops. It lasts time milliseconds, and slides on for half a second. Where it gets nowhere, one that is
/// aimed ends, and one that goes anywhere turns back.
/// </summary>
/// <param name="aimChance">The chance that it makes for its target, and not anywhere.</param>
public class AIMove1008(EntityBase entity, float aimChance, int time, bool showEffect, int effectId)
    : AIMoveBase(entity)
{
    const float SpeedFactor = 2.8f;
    const float SlideSeconds = .5f;

    Node? trail;
    Vector3 heading;
    bool aimed;

    protected virtual int MoveEffectID => effectId;

    protected override void OnInitBase()
    {
        SuperArmor = true;
        TimeLimit = time / 1000f + SlideSeconds;
        var target = Target ?? Hero;
        aimed = target != null && GameLogic.Roll(aimChance);
        heading = aimed
            ? HeadingToOrAny(Obstacles.FindNextPoint(target!.position))
            : Utils.GetDirection(GameLogic.Random(0f, 360f));
        UpdateMoveData(heading, SpeedFactor);
        StartMoving(Continuous);
        if (showEffect)
            trail = m_Entity.GetEffect(MoveEffectID);
    }

    protected override void OnMoveUpdate()
    {
        if (aimed && IsHeldUp)
        {
            GiveUp();
            return;
        }
        if (!aimed)
        {
            TurnBackIfHeldUp(ref heading);
            UpdateMoveData(heading, SpeedFactor);
        }
        KeepMoving();
    }

    protected override void OnMoveEnd()
    {
        GameLogic.EffectCache(ref trail);
    }
}

/// <summary>The dash with a boss's trail, whatever effect it is given.</summary>
public sealed class AIMove1032(EntityBase entity, float aimChance, int time, bool showEffect, int effectId)
    : AIMove1008(entity, aimChance, time, showEffect, effectId)
{
    protected override int MoveEffectID => 3100015;
}
