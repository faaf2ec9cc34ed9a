namespace Kilnheart;

/// <summary>The order of the forge's list: what can be merged comes first.</summary>
public static class ForgeOrder
{
    readonly record struct Rank(LocalSave.GemOne Gem, bool CanCombine, int Stage);

    /// <summary>Gems that can be merged stand before the pieces that can't.</summary>
    public static IEnumerable<BagEntry> ToMerge() =>
        Pieces()
            .Concat(Gems().Select(static gem => (BagEntry)gem))
            .OrderByDescending(static entry => entry.Piece?.CanCombine ?? entry.Gem!.CanCombine);

    /// <summary>Worn ones too.</summary>
    public static IEnumerable<BagEntry> Pieces() =>
        LocalSave
            .Instance.GetHaveEquips(haveWear: true)
            .OrderByDescending(static piece => piece.CanCombine)
            .ThenByDescending(static piece => piece.Quality)
            .ThenByDescending(static piece => piece.EquipID)
            .ThenByDescending(static piece => piece.Level)
            .Select(static piece => (BagEntry)piece);

    /// <summary>The free ones. <see cref="Beats"/> is no strict order, so this is one pass of exchanges and not a sort.</summary>
    static IEnumerable<LocalSave.GemOne> Gems()
    {
        var ranks = LocalSave
            .Instance.GetHaveGems(havewear: false)
            .ConvertAll(static gem => new Rank(gem, gem.CanCombine, gem.Stage));
        for (int i = 0; i < ranks.Count; i++)
        for (int j = i + 1; j < ranks.Count && !ranks[i].CanCombine; j++) // they come by stage: nothing beats one that can
            if (Beats(ranks[j], ranks[i]))
                (ranks[i], ranks[j]) = (ranks[j], ranks[i]);
        return ranks.Select(static rank => rank.Gem);
    }

    static bool Beats(Rank later, Rank earlier)
    {
        bool haveRows = later.Stage > 0 && earlier.Stage > 0;
        if (!haveRows)
            return false;
        if (later.CanCombine != earlier.CanCombine)
            return later.CanCombine;
        return later.Stage > earlier.Stage || !later.CanCombine && later.Gem.GemID > earlier.Gem.GemID;
    }
}
