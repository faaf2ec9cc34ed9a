using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using TableTool;

namespace Workshop;

/// <summary>
/// Templates, effects and sounds that the game's code names, and nobody has made. Names that are put together from parts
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
            .. Missing(EffectCall(), "effect", "content/effects", path => Resources.Has(typeof(ParticleEffect), path)),
            .. Missing(SoundName(), "sound", "content/sounds", name => Resources.Has(typeof(Sound), "Sound/" + name)),
            .. Missing(SoundNumber(), "sound", "content/tables/Sound_sound.tsv", IsSoundRow),
        ];

    static IEnumerable<string> Missing(Regex said, string kind, string home, Func<string, bool> exists) =>
        from found in InCode(said)
        let name = found.Match.Groups[1].Value
        where !exists(name)
        select new Flaw(
            found.File,
            found.Line,
            $"There is no {kind} \"{name}\"; mend the name, or make it in {home}."
        ).Message;

    static bool IsResourceOrFolder(string path) =>
        Resources.Has(path)
        || Resources.Has(typeof(Template), path)
        || Resources.Has(typeof(Sound), path)
        || Resources.Has(typeof(Engine.Animation.ClipSet), path)
        || Resources.Paths<Kilnheart.MapText>(path).Any();

    static bool IsSoundRow(string number) =>
        LocalModelManager.Instance.Sound_sound.GetBeanById(int.Parse(number)) != null;

    [GeneratedRegex("""(?<!\$)"((?:Game|Effect|UIPanel|Sound)/[^"{]*[^"{/])"(?!\s*\+)""", RegexOptions.IgnoreCase)]
    private static partial Regex RootedPath();

    [GeneratedRegex("""\b(?:Template\.Make|Load<Template>)\(\s*"(?!Game/|Effect/|UIPanel/)([^"{]+)"\s*[),]""")]
    private static partial Regex TemplateCall();

    [GeneratedRegex("""\b(?:MediatorBase|WindowMediator)\(\s*"([^"]+)"\s*\)""")]
    private static partial Regex Panel();

    [GeneratedRegex("""\bEffects\.Play\(\s*"([^"{]+)"\s*[),]""")]
    private static partial Regex EffectCall();

    [GeneratedRegex("""\bPlay(?:AudioSource|AtPoint)\(\s*"([^"{]+)"\s*[),]""")]
    private static partial Regex SoundName();

    [GeneratedRegex(
        """\.Play(?:UI|Hitted|BattleSpecial|MonsterSkill|GetGoods|BodyHit|EntityDead|Bullet\w+)\(\s*(\d+)\s*[),]"""
    )]
    private static partial Regex SoundNumber();
}
