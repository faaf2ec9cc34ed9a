/*
 * One row per RoomID, the key, with its attribute texts.
 */
namespace TableTool;

[Table(nameof(RoomID))]
public sealed partial class Room_soldierup
{
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";
    public string[] Attributes { get; set; } = [];
}
