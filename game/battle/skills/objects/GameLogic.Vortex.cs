namespace Kilnheart;

public static partial class GameLogic
{
    /// <summary>The vortex that opens at the next monster that is knocked back.</summary>
    public static SkillAlone1094Ctrl? Skill_Obj
    {
        get => field.Exists() ? field : null;
        set;
    }
}

public partial class EntityMonsterBase
{
    partial void OnKnockedBack()
    {
        if (GameLogic.Skill_Obj is not { IsOpen: false } vortex)
            return;
        vortex.Node.Position = position with { Y = 0 };
        vortex.SetHiddenOrShow(true);
    }
}
