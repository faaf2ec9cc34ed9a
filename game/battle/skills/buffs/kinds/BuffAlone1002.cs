namespace Kilnheart;

/// <summary>Fire that is heard to catch, at every refresh too.</summary>
public sealed class BuffAlone1002 : BuffAloneBase
{
    const int Sound = 5000012;

    protected override void OnResetBuffTime() => GameLogic.Sound?.PlayBattleSpecial(Sound, m_Entity.position);
}
