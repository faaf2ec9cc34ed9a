using Kilnheart;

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

/// <summary>The steps of the guide; the player's own is kept with the toolkit's values.</summary>
public partial class Guide_guideModel
{
    const string Key = "mirelGuidId";
    int guidId;

    public int GuideID
    {
        get => guidId != 0 ? guidId : guidId = UPlayerUtils.GetInt(Key, 1);
        set => UPlayerUtils.Save(Key, guidId = value);
    }

    public void CurGuidComplete() => GuideID++;

    public Guide_Guide? GetCurGuid() => GetBeanById(GuideID);

    /// <summary>The guide's figure is never shown.</summary>
    public bool GetCanGuide(int stage, int level, int roomPos) => false;
}
