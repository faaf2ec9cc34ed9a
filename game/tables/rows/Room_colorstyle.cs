/*
 * One row per ID, the key, giving its StyleID.
 */
namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Room_colorstyle
{
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    public int StyleID { get; set; }
}
