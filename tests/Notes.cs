namespace Tests;

static class Notes
{
    /// <summary>What a test's listeners have noted, in one line. The list is empty then.</summary>
    public static string TakeAll(this List<string> notes, string separator = " ")
    {
        string all = string.Join(separator, notes);
        notes.Clear();
        return all;
    }
}
