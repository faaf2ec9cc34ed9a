using System.Globalization;
using Engine.Assets;

namespace Engine.Interface;

/// <summary>
/// The scales for which all pictures lie on the disk, each noted as an empty file with that name. A published game brings
/// those of its maker's window. edition: tells pictures of other descriptions apart.
/// </summary>
static class PaintedScales
{
    public static void Add(string edition, float scale) =>
        Content.Note(FolderOf(edition), scale.ToString(CultureInfo.InvariantCulture));

    /// <summary>This one or the next larger, else the largest. With none on the disk, it is this one.</summary>
    public static float Nearest(string edition, float scale)
    {
        float[] painted = [.. Content.Notes(FolderOf(edition)).Select(ScaleNamed).Where(static one => one > 0).Order()];
        return painted.Length == 0 ? scale : painted.FirstOrDefault(one => one >= scale, painted[^1]);
    }

    static string FolderOf(string edition) => "painted-" + edition;

    static float ScaleNamed(string name) =>
        float.TryParse(name, CultureInfo.InvariantCulture, out float scale) ? scale : 0;
}
