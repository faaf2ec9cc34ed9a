namespace Kilnheart;

/// <summary>Frost that is heard to set in.</summary>
public class BuffAlone1008 : BuffAloneBase
{
    const int Sound = 5000011;

    protected override void OnStart() => GameLogic.Sound?.PlayBattleSpecial(Sound, m_Entity.position);
}

/// <summary>The slowing frost of the ball of ice and the block.</summary>
public sealed class BuffAlone1017 : BuffAlone1008;
