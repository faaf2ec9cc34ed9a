namespace Workshop.Derive;

/// <summary>
/// What the camps sell for prestige. Each piece of equipment and each gem is a draw of its own, so both tables ask
/// here.
/// </summary>
public static class Exchange
{
    /// <summary>A gem of four kinds.</summary>
    public static readonly int[] Gems = [7101, 7201, 7301, 7401];

    public static IEnumerable<int> Equipment(List<Derive.Equipment.Family> families) =>
        Enumerable
            .Range(1, 5)
            .SelectMany(camp => (int[])[Plain(families, camp), Simple(families, camp), Fine(families, camp)]);

    public static int Plain(List<Derive.Equipment.Family> families, int camp) => Of(families, camp).Piece(1);

    public static int Simple(List<Derive.Equipment.Family> families, int camp) => Of(families, camp).Piece(2);

    public static int Fine(List<Derive.Equipment.Family> families, int camp) => Of(families, camp).Piece(3);

    // Coats, hats, books, rings, pets.
    static Derive.Equipment.Family Of(List<Derive.Equipment.Family> families, int camp) =>
        families.First(f => f.Position == camp + 1);
}
