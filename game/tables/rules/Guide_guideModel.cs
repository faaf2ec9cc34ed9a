using Kilnheart;

namespace TableTool;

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
