using System.Text.RegularExpressions;
using Engine.Objects;
using TableTool;

namespace Workshop;

/// <summary>Classes that belong to one row by the number in their name: neither is of use without the other.</summary>
public sealed partial class ClassCheck : TableCheck
{
    protected override void Look()
    {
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
            foreach (int id in classes[name])
                if (Book.Has<T>() && Find<T>(id) == null)
                    Book.Wrong<T>($"Row {id} is missing, which the class {name}{id} needs; add it.");
        }
    }

    [GeneratedRegex(@"^([A-Za-z]+?)(\d{4,})$")]
    private static partial Regex Numbered();
}
