/*
 * Keeps the best score of the day and of all days in the player's store, and exchanges scores and
 * rank lists with the publisher. Initialize has to run before scores are compared, because it
 * fills the day's values from the store or clears them when the day has changed. SaveScore then
 * measures a score against the value in memory and writes a new best to both places. Values in the
 * store go through Store and Load, which must stay each other's inverse.
 */
namespace Kilnheart;

/// <summary>The best score of the day, and the publisher's rank list.</summary>
public static class URank
{
    const string DayKey = "highestScoreDay";

    /// <summary>
    /// Only memory is cleared on a reset. The stored values stay, so Initialize has to be called
    /// again to bring them back.
    /// </summary>
    static URank() =>
        Game.Resetting += static () =>
        {
            highestScore = 0;
            highestDistance = 0;
            mData = null;
        };

    public static int highestScore { get; private set; }
    public static int highestDistance { get; private set; }

    /// <summary>The list that came last.</summary>
    public static URankData? mData { get; private set; }

    /// <summary>The best of all days.</summary>
    public static int MaxScore
    {
        get => Load(nameof(MaxScore));
        set => Store(nameof(MaxScore), value);
    }

    public static int MaxDistance
    {
        get => Load(nameof(MaxDistance));
        set => Store(nameof(MaxDistance), value);
    }

    public static void Initialize()
    {
        // The stored day is a day of the month, 1 to 31, so the default of 0 matches none and a
        // first start goes through the clearing too.
        if (UPlayerUtils.GetInt(DayKey, 0) != Clock.Now.Day)
        {
            UPlayerUtils.Save(DayKey, Clock.Now.Day);
            Store(nameof(highestScore), 0);
            Store(nameof(highestDistance), 0);
        }
        highestScore = Load(nameof(highestScore));
        highestDistance = Load(nameof(highestDistance));
    }

    /// <summary>True for a new best of the day.</summary>
    public static bool SaveScore(int score)
    {
        Log.Note($"SaveScore: highestScore:{highestScore} new Score:{score}");
        // The best of all days is checked before the early return below, so it does not depend on
        // whether the day's best is beaten.
        if (score > MaxScore)
            MaxScore = score;
        // An equal score is no record: with a best of 50, another 50 returns false and 51 is
        // stored.
        if (score <= highestScore)
            return false;
        Log.Note("New Record: " + score);
        UPlayerUtils.Save(DayKey, Clock.Now.Day);
        Store(nameof(highestScore), score);
        highestScore = score;
        return true;
    }

    public static void HandlePlayerScoreOnGameOver(int score)
    {
        Log.Note($"uploadScore:highestScore:{highestScore} score:{score}");
        SaveScore(score);
        UVelmorn.submitRankScore(score);
    }

    /// <param name="callback">Not called where the answer holds no list.</param>
    public static void GetGameRank(Action<URankData> callback) =>
        VyrSDK.getRankData(answer =>
        {
            if (URankData.Read(answer) is { } list)
                callback(mData = list);
            else
                Log.Note("allRankJson error.");
        });

    /// <summary>Scores are scrambled twice: here, and by the store.</summary>
    static void Store(string key, int value) => UPlayerUtils.Save(key, MD5Code.Encode(value.ToString()));

    /// <summary>
    /// Where the decoded text gives no number the result is 0, which any positive score beats.
    /// </summary>
    static int Load(string key) => JsonExtension.ToInt(MD5Code.Decode(UPlayerUtils.GetString(key, ""))) ?? 0;
}
