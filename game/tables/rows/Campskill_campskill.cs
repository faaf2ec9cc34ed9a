/*
 * Holds one table row, keyed by Id; text columns start empty rather than null, and numbers start
 * at 0.
 */
namespace TableTool;

[Table(nameof(Id))]
public sealed partial class Campskill_campskill
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public int CampType { get; set; }
    public string SkillAttr { get; set; } = "";
    public float SkillUp { get; set; }
    public string CostMatData { get; set; } = "";
    public string LearnRole { get; set; } = "";
}
