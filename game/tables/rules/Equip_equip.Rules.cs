/*
 * Parses attributes and their gains per level at each access.
 */
namespace TableTool;

public sealed partial class Equip_equip
{
    public string[] Attributes => Column.Texts(attributes);
    public float[] AttributesUp => Column.Floats(attributesUp);
}
