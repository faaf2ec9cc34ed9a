/*
 * Carries one guide step, keyed by GuideId; the attribute spells Property, File and Model as
 * Guide_guide, unlike the class, so renaming the class leaves them unchanged.
 */
namespace TableTool;

[Table(nameof(GuideId), Property = "Guide_guide", File = "Guide_guide", Model = "Guide_guideModel")]
public sealed partial class Guide_Guide
{
    /// <summary>Key: the step.</summary>
    public int GuideId { get; set; }
    public int StageId { get; set; }
    public int RoomId { get; set; }
    public int RoomPos { get; set; }
    public string ShowContent { get; set; } = "";
    public string ColliderContent { get; set; } = "";
    public string MiddleAniName { get; set; } = "";
    public string ThirdObjName { get; set; } = "";
}
