/*
 * Checks the texts of each language for counted words that lack their plural forms. Look first
 * searches the English text for a plain plural after a number, then collects the places that have
 * forms in English and hands them to Forms as the measure for each language column. Figures.Faults
 * adds its own findings on the same text.
 */
using System.Text.RegularExpressions;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Texts with numbers: written as the language does, and their words have a form for each kind of number.</summary>
public sealed partial class PluralCheck : TableCheck
{
    protected override void Look()
    {
        foreach (var row in All<Language_lauguage>())
        {
            if (CountedWord().Match(row.EN) is { Success: true } word)
                Book.Wrong(row, nameof(row.EN), $"\"{row.TID}\" lacks a form: write \"[one|other]\" for \"{word}\".");
            var numbers = PlacesWithForms(row.EN);
            // The first column is skipped; the others must hold strings, and their names serve as
            // the language.
            foreach (var column in Columns.Of(typeof(Language_lauguage)).Skip(1))
            {
                string text = (string)column.GetValue(row)!;
                Forms(row, column.Name, text, numbers);
                foreach (string rule in Figures.Faults(text, column.Name))
                    Book.Wrong(row, column.Name, $"\"{row.TID}\": {rule}.");
            }
        }
    }

    void Forms(Language_lauguage row, string language, string text, HashSet<string?> numbers)
    {
        string[] kinds = PluralForms.KindsOf(language);
        string wanted = $"[{string.Join('|', kinds)}]";
        foreach (var (forms, place) in PluralForms.In(text))
            if (place == null)
                Book.Wrong(row, language, $"\"{row.TID}\" has forms of a word before any number.");
            else if (forms.Length != 1 && forms.Length != kinds.Length)
                Book.Wrong(row, language, $"\"{row.TID}\" needs the forms {wanted}, or a single one for all numbers.");
        // Languages with one kind are exempt. Otherwise, if English has forms for two places, a
        // translation with forms for one fails, while extra places pass.
        if (kinds.Length > 1 && !PlacesWithForms(text).IsSupersetOf(numbers))
            Book.Wrong(row, language, $"\"{row.TID}\" lacks a form: {wanted} for what is counted, as in English.");
    }

    static HashSet<string?> PlacesWithForms(string text) => [.. PluralForms.In(text).Select(word => word.Place)];

    // English shows it by its ending: "%s1 days", but not "%s1 less" or "%s1 s".
    [GeneratedRegex(@"(?:%s\d|\{\d\}) [a-z]+[a-rt-z]s\b")]
    private static partial Regex CountedWord();
}
