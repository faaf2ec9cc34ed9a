namespace Kilnheart;

/// <summary>The sounds of the windows, by their numbers in the sound table, which describes each.</summary>
public enum SoundUIType
{
    eWonder = 1000004,
    eTick = 1000005,
    eSettle = 1000006,
    eBuckle = 1000007,
    eChestLands = 1000009,
    eReward = 1000011,
    eChestOpens = 1000012,
    ePopUI = 1000013,
    eRebornSecond = 1000014,
    eRefusal = 1000015,
    eNotice = 1000016,
    eRewardPop = 1000017,
    eCoin = 1000018,
    eRunWon = 1000019,
    eRunLost = 1000020,
    eSting = 1100001,
    eLevelUp = 5000007,
}

public static class UISounds
{
    public static void Play(this SoundUIType sound) => GameLogic.Sound?.PlayUI(sound);
}
