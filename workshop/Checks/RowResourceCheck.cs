/*
 * Looks up what rows of four tables name, and notes each row whose template, model file or sound
 * is missing. The loops only hand their findings to the book through Wrong; Troubles reads them
 * back from it at the end, so a further check must stand before that return.
 */
using Engine.Assets;
using Engine.Audio;
using TableTool;

namespace Workshop;

/// <summary>Bodies, bullets, effects and sounds that tables name must lie there.</summary>
public sealed class RowResourceCheck : Check
{
    public override IEnumerable<string> Troubles()
    {
        var book = Book.OfContent();
        foreach (var row in book.All<Fx_fx>().Where(row => !Resources.Has(typeof(Template), row.Path)))
            book.Wrong(
                row,
                nameof(row.Path),
                $"There is no template \"{row.Path}\"; write content/templates/{row.Path}.txt."
            );
        // A weapon with an empty ModelID names no bullet and is passed over; the effects above
        // have no such exception.
        foreach (
            var row in book.All<Weapon_weapon>()
                .Where(row => row.ModelID != "" && !Resources.Has(typeof(Template), "Game/BulletModels/" + row.ModelID))
        )
            book.Wrong(
                row,
                nameof(row.ModelID),
                $"There is no template \"{row.ModelID}\" in content/templates/Game/BulletModels, so it can't be fired."
            );
        // Heroes are dressed from more than one model.
        foreach (
            var row in book.All<Character_Char>()
                .Where(row =>
                    row.TypeID != 1
                    && !File.Exists(Path.Combine(Content.Folder, "models", "creatures", row.ModelID + ".clay"))
                )
        )
            book.Wrong(
                row,
                nameof(row.ModelID),
                $"Nobody has made its body; write content/models/creatures/{row.ModelID}.clay."
            );
        // Some callers add the number by themselves.
        foreach (var row in book.All<Sound_sound>().Where(row => !Has(row.Path) && !Has(row.Path + row.ID)))
            book.Wrong(
                row,
                nameof(row.Path),
                $"There is no sound \"{row.Path}\", nor \"{row.Path}{row.ID}\", in content/sounds."
            );
        return book.Troubles.Select(flaw => flaw.Message);
    }

    /// <summary>
    /// Sounds are looked up below "Sound/". A row with Path "hit" and ID 7 passes if either "hit"
    /// or "hit7" is there.
    /// </summary>
    static bool Has(string path) => Resources.Has(typeof(Sound), "Sound/" + path);
}
