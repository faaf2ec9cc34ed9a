/*
 * Builds the weapon table from weapons.txt. Rows walks the entries once, remembers each "kind" and
 * turns every other entry into one row for each id it lists. Row lays the kind's columns under the
 * weapon's own, and Set writes a column by the name of its property. Since there is one pass, a
 * kind must stand in the file before the weapons that use it.
 */
using System.Globalization;
using Engine.Assets;
using TableTool;

namespace Workshop.Derive;

/// <summary>Weapons and bullets, from weapons.txt: a kind's columns, then the weapon's own.</summary>
public sealed class Weapons : Derivation
{
    public override IEnumerable<LocalBean> Rows(Design design)
    {
        var kinds = new Dictionary<string, Entry>();
        var rows = new SortedDictionary<int, Weapon_weapon>();
        // The unit of damage: "hurt" is a multiple of it, so 1.5 of a shot of 40 makes an Attack
        // of 60.
        double shot = design.At("health", 1) * design.Setting("monster", "shot");
        foreach (var entry in Design.Read("weapons.txt"))
        {
            if (entry.Name == "kind")
            {
                if (!kinds.TryAdd(entry.Words[1], entry))
                    throw entry.Wrong($"There are two kinds \"{entry.Words[1]}\".");
                continue;
            }
            if (!kinds.TryGetValue(entry.Words[2], out var kind))
                throw entry.Wrong(
                    $"There is no kind \"{entry.Words[2]}\". There are: {string.Join(", ", kinds.Keys)}."
                );
            // One entry can describe several weapons: "5001,5002" gives two rows with the same
            // columns.
            foreach (string word in entry.Words[1].Split(','))
            {
                if (!int.TryParse(word, out int id))
                    throw entry.Wrong($"\"{word}\" is no id of a weapon.");
                if (!rows.TryAdd(id, Row(id, kind, entry, shot)))
                    throw entry.Wrong($"There are two weapons {id}.");
            }
        }
        // Sorted by id, whatever the order in the file.
        return rows.Values;
    }

    static Weapon_weapon Row(int id, Entry kind, Entry own, double shot)
    {
        var row = new Weapon_weapon
        {
            WeaponID = id,
            ModelScale = 1,
            AttackSpeed = 1,
        };
        // The order matters: the weapon's own value is set last and replaces the kind's, and both
        // replace the defaults above.
        foreach (var entry in (Entry[])[kind, own])
        foreach (var key in entry.Values.Keys)
            if (key == "hurt")
                row.Attack = (int)Math.Round(shot * Design.Number(entry, key));
            else
                Set(row, entry, key, entry.Needed(key));
        return row;
    }

    /// <summary>
    /// The column must match a public property exactly, upper and lower case included. An array
    /// column is cut at "|" into strings; any other value is converted with the invariant culture,
    /// so that 0.5 reads the same on every machine.
    /// </summary>
    static void Set(Weapon_weapon row, Entry entry, string column, string value)
    {
        if (typeof(Weapon_weapon).GetProperty(column) is not { } property)
            throw entry.Wrong($"A weapon has no column {column}.");
        property.SetValue(
            row,
            property.PropertyType.IsArray
                ? value.Split('|', StringSplitOptions.TrimEntries)
                : Convert.ChangeType(value, property.PropertyType, CultureInfo.InvariantCulture)
        );
    }
}
