using Engine.Assets;
using Engine.Audio;
using TableTool;

namespace Workshop;

/// Effects and sounds that tables name by path must lie there.
public sealed class RowResourceCheck : Check
{
    public override IEnumerable<string> Troubles()
    {
        var book = Book.OfContent();
        foreach (var row in book.All<Fx_fx>().Where(row => !Resources.Has(typeof(Template), row.Path)))
            book.Wrong(row, nameof(row.Path), $"There is no template \"{row.Path}\"; write content/templates/{row.Path}.txt.");
        // Some callers add the number by themselves.
        foreach (var row in book.All<Sound_sound>().Where(row => !Has(row.Path) && !Has(row.Path + row.ID)))
            book.Wrong(row, nameof(row.Path), $"There is no sound \"{row.Path}\", nor \"{row.Path}{row.ID}\", in content/sounds.");
        return book.Troubles.Select(flaw => flaw.Message);
    }

    static bool Has(string path) => Resources.Has(typeof(Sound), "Sound/" + path);
}
