namespace Workshop;

/// <summary>Rows that the game could not play.</summary>
public sealed class AllTables : Check
{
    public override IEnumerable<string> Troubles() => In(Book.OfContent()).Select(flaw => flaw.Message);

    /// <summary>In the order of files and lines.</summary>
    public static IEnumerable<Engine.Assets.Flaw> In(Book book)
    {
        foreach (var check in Program.All<TableCheck>())
            check.Look(book);
        return book.Troubles.OrderBy(flaw => flaw.File, StringComparer.Ordinal).ThenBy(flaw => flaw.Line);
    }
}
