using System.Text.Json;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using Engine.Objects;
using Engine.Text;
using Kilnheart;
using Model = Engine.Clay.Model;

namespace Workshop;

/// <summary>
/// The files that many others rely on, and that the game reads only when it first needs them: looks of texts, fonts,
/// pictures of effects, kinds of sounds, other colours of models, and the toolkit's tables.
/// </summary>
public sealed class SharedFileCheck : Check
{
    public override IEnumerable<string> Troubles()
    {
        Action[] reads =
        [
            Styles.Check,
            Fonts.Check,
            EffectPictures.Check,
            () => _ = Synth.Kinds,
            .. Model.AllColours.Select(path => (Action)(() => ReadColours(path))),
            .. Directory.EnumerateFiles(Path.Combine(Content.Folder, "toolkit"), "*.json").Select(ReadRows),
        ];
        return reads.Select(Trouble).OfType<string>();
    }

    static string? Trouble(Action read)
    {
        try
        {
            read();
            return null;
        }
        catch (Flaw flaw)
        {
            return flaw.Message;
        }
    }

    /// <summary>path: that of the model, an underscore and a name.</summary>
    static void ReadColours(string path)
    {
        string file = Path.Combine(Content.Folder, "models", path + ".colours");
        string model = path[..Math.Max(0, path.LastIndexOf('_'))];
        if (!Model.Has(model))
            throw new Flaw(file, 1, $"There is no model \"{model}\" that could wear these colours.");
        Model.Read(model, path);
    }

    static Action ReadRows(string file) =>
        () =>
        {
            string row = Path.GetFileNameWithoutExtension(file);
            if (Names.TypeOf(row) is not { } type || !type.IsSubclassOf(typeof(UDataBase)))
                throw new Flaw(file, 1, $"No class \"{row}\" has such rows.");
            try
            {
                UDataManager.Parse(type, File.ReadAllText(file));
            }
            catch (JsonException wrong)
            {
                throw new Flaw(file, (int)(wrong.LineNumber ?? 0) + 1, wrong.Message);
            }
            catch (Exception wrong) when (wrong is FormatException or InvalidOperationException)
            {
                throw new Flaw(file, 1, wrong.Message);
            }
        };
}
