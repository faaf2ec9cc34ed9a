namespace Kilnheart;

/// <summary>A circling ball that hurts and debuffs. It keeps as far out as the owner's target is. Args: hit ratio, buff.</summary>
public class SkillAlone1016GoodCtrl01 : SkillAloneAttrGoodBase
{
    const float NearestOrbit = 2;
    const float WidestOrbit = 4;

    /// <summary>The share of the way to its orbit that it makes in a second.</summary>
    public float speed = 1;
    public bool IsUpdateDis;

    bool isRight;
    float xPos;

    protected override void OnInit()
    {
        isRight = Node.LocalPosition.X > 0;
        xPos = isRight ? NearestOrbit : -NearestOrbit;
    }

    protected override void Frame()
    {
        if (!IsUpdateDis || !m_Entity.Exists())
            return;
        float distance = m_Entity.m_HatredTarget is { } target
            ? Vector3.Distance(m_Entity.position, target.position)
            : 0;
        float orbit = Math.Clamp(distance, NearestOrbit, WidestOrbit);
        xPos = float.Lerp(xPos, isRight ? orbit : -orbit, MathQel.Clamp01(Updater.delta * speed));
        Node.LocalPosition = Node.LocalPosition with { X = xPos };
    }

    protected override void TriggerEnter(EntityBase entity)
    {
        AttackUnarmed(entity, args[0]);
        GameLogic.SendBuff(entity, m_Entity, (int)args[1]);
        entity.PlayHittedSound();
    }
}

public sealed class SkillAlone1016GoodCtrl02 : SkillAlone1016GoodCtrl01;

public sealed class SkillAlone1016GoodCtrl03 : SkillAlone1016GoodCtrl01;
