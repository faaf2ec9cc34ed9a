namespace TableTool;

public partial class Room_level
{
    /// <summary>
    /// The rooms for somebody who has been here so often before; from the fifth time on, and where there are none, the
    /// usual ones.
    /// </summary>
    public string[] GetList(int layer, int count)
    {
        var list = count switch
        {
            0 => RoomIDs1,
            1 => RoomIDs2,
            2 => RoomIDs3,
            3 => RoomIDs4,
            4 => RoomIDs5,
            _ => [],
        };
        return list.Length > 0 ? list : RoomIDs;
    }
}
