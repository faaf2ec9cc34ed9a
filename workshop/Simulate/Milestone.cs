using Kilnheart;

namespace Workshop.Simulate;

/// <summary>What a player has at some point of a <see cref="Career"/>. Quality, piece level and gem stage are means of what is worn.</summary>
public sealed record Milestone(
    int Day,
    int Runs,
    long GoldEarned,
    long GoldLeft,
    Strength Strength,
    int Level,
    double Quality,
    double PieceLevel,
    double GemStage,
    int CorpsLevel,
    int SkillLevels,
    int Trials
)
{
    public static Milestone Now(int day, int runs, long goldEarned, int trials)
    {
        var save = LocalSave.Instance;
        var worn = save.mEquip.Worn(save.CurRole).ToList();
        return new(
            day,
            runs,
            goldEarned,
            save.GetGold(),
            Strength.OfPlayer(),
            save.GetLevel(),
            worn.Average(piece => piece.Quality),
            worn.Average(piece => piece.Level),
            worn.SelectMany(piece => piece.mosaicaGem.Values).Select(gem => gem.Stage).DefaultIfEmpty().Average(),
            save.GetUserInfo().MercenaryLevel,
            save.GetMercenarySkillInfo().mList.Values.Sum(),
            trials
        );
    }
}
