using Kilnheart;

namespace Workshop.Torture;

/// <summary>What a player would miss after a crash, in numbers that deals change in known ways.</summary>
/// <param name="Worth">Of all pieces, counted in plain ones: a merge leaves it as it is.</param>
/// <param name="Others">Gems, materials and goods.</param>
/// <param name="Room">Of the run that can go on; 0 without one.</param>
/// <param name="Gifts">Of gold, taken today. A run's merchant offers them to whoever lacks his price.</param>
readonly record struct Possessions(
    long Gold,
    long Diamonds,
    long Pieces,
    long Worth,
    long Others,
    long Room,
    long Gifts
)
{
    const int PiecesPerMerge = 3;

    public static Possessions Now
    {
        get
        {
            var save = LocalSave.Instance;
            var pieces = save.mEquip.list.Values.Where(piece => !piece.Overlying).ToList();
            return new(
                save.GetGold(),
                save.GetDiamond(),
                pieces.Count,
                pieces.Sum(piece => (long)Math.Pow(PiecesPerMerge, piece.Quality - 1)),
                save.mGem.list.Count
                    + save.mEquip.list.Values.Where(piece => piece.Overlying).Sum(stack => stack.Count)
                    + save.GetTreasureCurrencyInfo().mList.Values.Sum(),
                save.BattleIn?.GetHaveBattle() == true && save.BattleIn_GetTmxID() != ""
                    ? save.BattleIn_GetRoomID()
                    : 0,
                DailyGift.TimesADay - DailyGift.Gold.Left
            );
        }
    }

    public string ToWords() => $"{Gold} {Diamonds} {Pieces} {Worth} {Others} {Room} {Gifts}";

    public static Possessions Read(string[] words)
    {
        long[] numbers = [.. words.Select(long.Parse)];
        return new(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5], numbers[6]);
    }
}
