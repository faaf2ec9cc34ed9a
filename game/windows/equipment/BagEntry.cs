namespace Kilnheart;

/// <summary>What a cell of a bag list stands for: a piece, a gem or an item. Exactly one of the three is set.</summary>
public readonly record struct BagEntry(
    LocalSave.EquipOne? Piece = null,
    LocalSave.GemOne? Gem = null,
    LocalSave.TreasureCurrencyOne? Item = null
)
{
    /// <summary>The row in the table of its kind.</summary>
    public int Id => Piece?.EquipID ?? Gem?.GemID ?? Item!.Id;

    /// <summary>A gem's stage counts as its quality.</summary>
    public int Quality => Piece?.Quality ?? Gem?.Stage ?? Item!.Quality;
    public string Name => Piece?.NameOnlyString ?? Gem?.NameOnlyString ?? Item!.Name;
    public string QualityName => Piece?.QualityString ?? Gem?.StageString ?? Item!.QualityString;
    public Engine.Drawing.Colour Colour => Piece?.qualityColor ?? Gem?.qualityColor ?? Item!.QualityColor;

    /// <summary>How many of its kind a merge takes, itself included.</summary>
    public int MergeCount => Piece?.BreakNeed ?? LocalSave.GemData.ForOneMore;

    /// <summary>There is a quality above its own.</summary>
    public bool CanRise => Piece?.QualityCanUp ?? Gem is { StageCanUp: true };

    public bool IsLike(BagEntry other) => (Piece == null) == (other.Piece == null) && Id == other.Id;

    /// <summary>A copy for display, which nobody owns and nothing changes.</summary>
    /// <param name="qualitiesAbove">1 for what a merge will make of it.</param>
    public BagEntry Likeness(int qualitiesAbove = 0) =>
        Piece == null
            ? new LocalSave.GemOne { GemID = Id + qualitiesAbove }
            : new LocalSave.EquipOne
            {
                EquipID = Id + qualitiesAbove,
                Level = Piece.Level,
                _addtionSkills = Piece.AtrSring,
            };

    public static implicit operator BagEntry(LocalSave.EquipOne piece) => new(Piece: piece);

    public static implicit operator BagEntry(LocalSave.GemOne gem) => new(Gem: gem);

    public static implicit operator BagEntry(LocalSave.TreasureCurrencyOne item) => new(Item: item);
}
