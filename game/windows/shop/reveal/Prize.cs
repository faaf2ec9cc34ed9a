using Engine.Assets;
using Engine.Drawing;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>How a piece of equipment, a gem or camp goods look when they are revealed.</summary>
public sealed class Prize(DropData drop)
{
    const int IconSize = 300;
    static readonly string[] plateTones = ["white", "white", "green", "blue", "purple", "gold", "red"];

    readonly LocalSave.GeneralOne thing = new() { Id = drop.id, PropType = drop.type };

    public string Name => thing.Name;
    public string QualityName => thing.QualityString;
    public string Story => thing.InfoString;
    public Colour Colour => thing.QualityColor;

    /// <summary>A little lighter, to be read in the dark of the vault.</summary>
    public Colour TextColour => Colour.Mix(Colour, Colour.White, .3f);
    public int Quality => thing.Quality;
    public int Stars => thing.Stage;

    /// <summary>Empty for a single one.</summary>
    public string CountText => drop.count > 1 ? $"x{Digits.Grouped(drop.count)}" : "";
    public Sprite? Icon => thing.Icon;
    public Sprite? LargePlate => PlateOf(Quality);

    /// <summary>The large plate in the colour of a quality.</summary>
    public static Sprite? PlateOf(int quality) =>
        Resources.Load<Sprite>("menu/prize-" + plateTones[Math.Clamp(quality, 0, plateTones.Length - 1)]);

    /// <summary>The same picture, sharp at the size of a reveal.</summary>
    public static Sprite? Enlarged(Sprite? icon) =>
        icon != null && Resources.TryLoad<Sprite>($"{icon.Path}@{IconSize}", out var large) ? large : icon;
}
