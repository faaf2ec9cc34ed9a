namespace Kilnheart;

/// <summary>A thundercloud that strikes the opponent nearest to its owner. Args: life, interval, hit ratio, range.</summary>
public sealed class SkillCreate1003 : SkillCreateBase
{
    const string BoltPath = "Game/SkillPrefab/SkillAlone1042_One";

    public Node cloud = null!;

    float hitratio;
    float range;

    protected override void OnInit(float[] args)
    {
        hitratio = args[2];
        range = args[3];
        Tweens.Sequence(this).Wait(args[1]).Call(Strike).Repeat();
    }

    void Strike()
    {
        if (GameLogic.Entities.GetNearEntity(m_Entity, range, sameteam: false) is not { } target)
            return;
        GameLogic.EffectGet(BoltPath)?.Get<LightingLineCtrl>()!.Init(cloud, target);
        GameLogic.SendHit_Skill(target, -(long)(hitratio * m_Entity.m_EntityData.GetAttackBase()));
    }
}
