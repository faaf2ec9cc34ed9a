/*
 * Searches the game's code with one pattern for each kind of resource, and reports the names and
 * numbers that no template, sound, clip set, map text or table row answers to. Troubles only pairs
 * patterns with lookups. Missing runs a pattern through InCode, hands the first group of each
 * match to the lookup and words the complaint; MissingRows does the same for numbers by way of
 * Missing. A pattern must therefore hold the wanted name in group 1, or the lookup gets the wrong
 * text.
 */
using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using TableTool;

namespace Workshop;

/// <summary>
/// Templates, sounds and rows that the game's code names, and nobody has made. Names that are put together from parts
/// are not seen here: those warn when they are played.
/// </summary>
public sealed partial class CodeResources : Check
{
    public override IEnumerable<string> Troubles() =>
        [
            .. Missing(RootedPath(), "resource", "content/templates", IsResourceOrFolder),
            .. Missing(TemplateCall(), "template", "content/templates", path => Resources.Has(typeof(Template), path)),
            .. Missing(
                Panel(),
                "panel",
                "content/templates/UIPanel",
                name => Resources.Has(typeof(Template), "UIPanel/" + name)
            ),
            .. MissingRows(SoundNumber(), LocalModelManager.Instance.Sound_sound),
            .. MissingRows(EffectNumber(), LocalModelManager.Instance.Fx_fx),
            .. MissingRows(WeaponNumber(), LocalModelManager.Instance.Weapon_weapon),
            .. MissingRows(CreatureNumber(), LocalModelManager.Instance.Character_Char),
            .. MissingRows(BuffNumber(), LocalModelManager.Instance.Buff_alone),
            .. MissingRows(SkillNumber(), LocalModelManager.Instance.Skill_skill),
        ];

    static IEnumerable<string> Missing(Regex said, string kind, string home, Func<string, bool> exists) =>
        from found in InCode(said)
        let name = found.Match.Groups[1].Value
        where !exists(name)
        select new Flaw(
            found.File,
            found.Line,
            $"There is no {kind} \"{name}\"; name another, or make it in {home}."
        ).Message;

    /// <summary>
    /// The patterns for rows capture four to seven digits, which int.Parse can take. One that let
    /// in letters or longer numbers would end the check with an exception instead of a message.
    /// </summary>
    static IEnumerable<string> MissingRows<T>(Regex said, LocalModel<T, int> table)
        where T : LocalBean, new() =>
        Missing(said, "row", $"content/tables/{table.Filename}.tsv", id => table.GetBeanById(int.Parse(id)) != null);

    /// <summary>
    /// The pattern for rooted paths doesn't see what type is loaded, so a path passes as soon as
    /// one of these kinds knows it.
    /// </summary>
    static bool IsResourceOrFolder(string path) =>
        Resources.Has(typeof(Template), path)
        || Resources.Has(typeof(Sound), path)
        || Resources.Has(typeof(Engine.Animation.ClipSet), path)
        || Resources.Paths<Kilnheart.MapText>(path).Any();

    /// <summary>
    /// "Effect/Hit" is looked up. "Effect/" is not, nor is a text with a brace, a $ before it or a
    /// + behind it, since those are only parts of a name.
    /// </summary>
    [GeneratedRegex("""(?<!\$)"((?:Game|Effect|UIPanel|Sound)/[^"{]*[^"{/])"(?!\s*\+)""", RegexOptions.IgnoreCase)]
    private static partial Regex RootedPath();

    /// <summary>
    /// Paths that begin with Game/, Effect/ or UIPanel/ are left to RootedPath, so that one slip
    /// isn't reported twice.
    /// </summary>
    [GeneratedRegex("""\b(?:Template\.Make|Load<Template>)\(\s*"(?!Game/|Effect/|UIPanel/)([^"{]+)"\s*[),]""")]
    private static partial Regex TemplateCall();

    [GeneratedRegex("""\b(?:MediatorBase|WindowMediator)\(\s*"([^"]+)"\s*\)""")]
    private static partial Regex Panel();

    // Numbers bear names that end with the kind of thing, or are given to what takes no other; those of the windows'
    // sounds are an enum.
    [GeneratedRegex("""(?:\b(?:\w*Sound(?:I[dD])?(?: =>?|:)|e[A-Z]\w+ =) |\bPlayUI\()(\d{7})\b""")]
    private static partial Regex SoundNumber();

    /// <summary>
    /// HitEffectId = 1234567 is looked up; a number with more or fewer than seven digits is passed
    /// by without a word.
    /// </summary>
    [GeneratedRegex("""\b\w*Effect(?:I[dD])?(?: =>?|:) (\d{7})\b""")]
    private static partial Regex EffectNumber();

    [GeneratedRegex(
        """(?:\b\w*(?:Bullet|Weapon)(?:I[dD])?(?: =>?|:) |\b(?:GetActionAttack\w*|ChangeWeapon)\()(\d{4,7})\b"""
    )]
    private static partial Regex WeaponNumber();

    [GeneratedRegex("""(?:\bcallid = |\b(?:Divide|AITowerCallBase)\((?:\d{4}, )*)(\d{4})\b""")]
    private static partial Regex CreatureNumber();

    [GeneratedRegex("""\b\w*Buff(?:I[dD])?(?: =>?|:) (\d{4,7})\b""")]
    private static partial Regex BuffNumber();

    [GeneratedRegex("""\b\w*Skill(?:I[dD])?(?: =>?|:) (\d{7})\b""")]
    private static partial Regex SkillNumber();
}
