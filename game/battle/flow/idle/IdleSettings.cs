/*
 * Reads the design file into typed, get-only settings for the idle mode. The constructor groups
 * the entries by their first word: "income" and "fast" must each occur exactly once, while "step"
 * and "trial" may repeat and keep the order of the file. Finish is called on each entry only after
 * all values have been read.
 */
using Engine.Assets;

namespace Kilnheart;

/// <summary>The numbers of the idle mode, from content/design/idle.txt.</summary>
public sealed class IdleSettings : CInstance<IdleSettings>
{
    /// <summary>Experience and gold by the minute in chapter 1, chests by two hours, all else by the hour.</summary>
    public sealed record Rates(int Exp, int Gold, int Equipment, int Gems, int Beer, int Flowers, int Chests);

    /// <param name="Minutes">After the step before it.</param>
    public sealed record LadderStep(int Minutes, string RewardCode);

    public sealed record ChallengeLevelInfo(int Minutes, int Kills);

    public sealed record ChallengeChapter(ChallengeLevelInfo[] Levels, int Gold, int Diamonds);

    public IdleSettings()
        : this(Entry.Read(Path.Combine(Content.Folder, "design", "idle.txt"))) { }

    internal IdleSettings(List<Entry> entries)
    {
        var lines = entries.ToLookup(static line => line.Name);
        Income = ReadRates(Only("income"));
        FastRewardCodes = Only("fast").Needed("rewards").Split(',');
        Ladder = [.. lines["step"].Select(static line => new LadderStep(line.Whole("minutes"), line.Needed("reward")))];
        // The order of the file numbers the chapters: the first "trial" is chapter 1, which
        // HangUpManager finds at index 0.
        Challenges = [.. lines["trial"].Select(ReadChapter)];
        foreach (var line in entries)
            line.Finish();

        // None is refused as well as two or more, because the pattern matches an array of exactly
        // one.
        Entry Only(string name) =>
            lines[name].ToArray() is [var line]
                ? line
                : throw entries[0].Wrong($"One line must begin with \"{name}\".");
    }

    public Rates Income { get; }
    public string[] FastRewardCodes { get; }
    public LadderStep[] Ladder { get; }
    public ChallengeChapter[] Challenges { get; }

    static Rates ReadRates(Entry line) =>
        new(
            line.Whole("experience"),
            line.Whole("gold"),
            line.Whole("equipment"),
            line.Whole("gems"),
            line.Whole("beer"),
            line.Whole("flowers"),
            line.Whole("chests")
        );

    static ChallengeChapter ReadChapter(Entry line)
    {
        // Pairs the two lists by position, so level 0 takes the first of each. Zip stops at the
        // shorter list: 10 minutes with 9 kills make 9 levels, which the check below refuses.
        ChallengeLevelInfo[] levels =
        [
            .. line.Numbers("minutes")
                .Zip(
                    line.Numbers("kills"),
                    static (minutes, kills) => new ChallengeLevelInfo((int)minutes, (int)kills)
                ),
        ];
        if (levels.Length != HangUpManager.LevelsPerChapter)
            throw line.Wrong($"A trial needs minutes and kills for {HangUpManager.LevelsPerChapter} levels.");
        return new(levels, line.Whole("gold"), line.Whole("diamonds"));
    }
}
