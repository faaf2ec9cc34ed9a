namespace Kilnheart;

/// <summary>What is played. The numbers are saved and stand in tables.</summary>
public enum GameMode
{
    eNone = 1000,
    eLevel = 1001,
    eGold1 = 1010,
    eChest1 = 1020,
    eChallenge101 = 2101,
    eChallenge102 = 2102,
    eChallenge103 = 2103,
    eChallenge104 = 2104,
    eChallengeHangUp = 2105,
    eBombField = 3001,
    eBombDodge = 3002,
    eFlyDodge = 3003,
    eMatchDefenceTime = 3101,
    eSurvival = 4001,
}

/// <summary>Where a run was started from.</summary>
public enum BattleSource
{
    eWorld,
    eActivity,
    eChallenge,
    eMatch,
}
