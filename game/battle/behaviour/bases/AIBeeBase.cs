namespace Kilnheart;

/// <summary>A flyer that buzzes as long as it lives.</summary>
public abstract class AIBeeBase : AIScript
{
    const int BuzzSound = 5100005;
    const float BuzzSeconds = 2.2f;

    protected override void OnInitOnce()
    {
        mSeqPool.Get().Call(Buzz).Wait(BuzzSeconds).Repeat();
        base.OnInitOnce();
    }

    void Buzz() => GameLogic.Sound?.PlayMonsterSkill(BuzzSound, m_Entity.position);
}
