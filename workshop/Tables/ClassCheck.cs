/*
 * Compares numbered classes with table rows by splitting names such as SkillAlone1010 into a word
 * and an id. Rows reports ids that a class has and its table lacks, and Named reports classes
 * whose name no row could lead to. The other direction, a row without a class, is checked for
 * Skill_alone only.
 */
using System.Text.RegularExpressions;
using Engine.Objects;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Classes that belong to one row by the number in their name: neither is of use without the other.</summary>
public sealed partial class ClassCheck : TableCheck
{
    /// <summary>They belong to no row: code makes them itself.</summary>
    static readonly Type[] withoutRow = [typeof(AIHero), typeof(AIDigitial), typeof(EntityAttack)];

    protected override void Look()
    {
        // Groups the ids by the word before them. A word that no class uses gives an empty group,
        // so Rows then has nothing to do.
        var classes = Names
            .Of<object>()
            .Select(type => Numbered().Match(type.Name))
            .Where(match => match.Success)
            .ToLookup(match => match.Groups[1].Value, match => int.Parse(match.Groups[2].Value));
        Rows<Character_Char>("AI");
        Rows<Weapon_weapon>("Weapon");
        Rows<Weapon_weapon>("Bullet");
        Rows<Weapon_weapon>("EntityAttack");
        Rows<Skill_alone>("SkillAlone");
        Rows<Buff_alone>("BuffAlone");
        Rows<Skill_super>("SuperSkill");
        Named<Character_Char, AIBase>("AI");
        Named<Weapon_weapon, WeaponBase>("Weapon");
        Named<Weapon_weapon, EntityAttackBase>("EntityAttack");
        Named<Skill_alone, SkillAloneBase>("SkillAlone");
        Named<Buff_alone, BuffAloneBase>("BuffAlone");
        Named<Skill_super, SuperSkillBase>("SuperSkill");
        // With no such class found at all the check is left out, or each row would be reported.
        var effects = classes["SkillAlone"].ToHashSet();
        if (effects.Count > 0)
            foreach (var row in All<Skill_alone>())
                Need(
                    row,
                    effects.Contains(row.SkillID),
                    row.SkillID,
                    $"there is no class SkillAlone{row.SkillID}, so it would do nothing"
                );

        void Rows<T>(string name)
            where T : LocalBean
        {
            // An empty or missing table is passed over, so it does not bring one trouble for each
            // class.
            foreach (int id in classes[name])
                if (Book.Has<T>() && Find<T>(id) == null)
                    Book.Wrong<T>($"Row {id} is missing, which the class {name}{id} needs; add it.");
        }

        // A row that finds no class of its name does without, and nobody would miss what the class did.
        void Named<TRow, TClass>(string name)
            where TRow : LocalBean
        {
            // The base class and those that code makes itself are taken out first. A class without
            // a number at its end fails the match, so its group does not equal name and it is
            // reported too.
            foreach (var type in Names.Of<TClass>().Except([typeof(TClass), .. withoutRow]))
                if (Numbered().Match(type.Name).Groups[1].Value != name)
                    Book.Wrong<TRow>($"No row finds the class {type.Name}: call it {name} and the row's id.");
        }
    }

    /// <summary>
    /// The id needs four digits at least, so a class ending in 1 to 3 digits does not count as
    /// numbered.
    /// </summary>
    [GeneratedRegex(@"^([A-Za-z]+?)(\d{4,})$")]
    private static partial Regex Numbered();
}
