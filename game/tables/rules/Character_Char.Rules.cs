namespace TableTool;

public partial class Character_Char
{
    /// <summary>Kills are counted by it; all kinds are one.</summary>
    public int kindID => 0;
}
