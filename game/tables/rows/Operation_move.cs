namespace TableTool;

[Table(nameof(MoveStateID))]
public sealed partial class Operation_move
{
    /// <summary>Key: the number in the class AIMove + id.</summary>
    public int MoveStateID { get; set; }
    public string Notes { get; set; } = "";
    public int AttackRemove { get; set; }
    public string[] Args { get; set; } = [];
    public string Args_note { get; set; } = "";
}
