/*
 * Opens the waiting vortex on the ground below this monster; one already open stays put.
 */
namespace Kilnheart;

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
