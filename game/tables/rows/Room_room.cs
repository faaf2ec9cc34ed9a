namespace TableTool;

[Table(nameof(RoomID))]
public sealed partial class Room_room
{
    /// <summary>Key: 1 for maps 21 high, 2 for 15, 3 for 11.</summary>
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";
    public int Difficult { get; set; }

    /// <summary>x and z of the first cell.</summary>
    public float[] GoodsOffset { get; set; } = [];
    public int Shape { get; set; }

    /// <summary>How far the camera goes: lowest x, highest x, lowest y, highest y.</summary>
    public float[] CameraRound { get; set; } = [];
}
