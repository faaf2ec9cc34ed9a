namespace Kilnheart;

/// <summary>The darkness of a challenge. It keeps its clearing around the hero.</summary>
public sealed class ChallengeHideCtrl : Component
{
    protected override void LateFrame()
    {
        if (GameLogic.Self is { } hero)
            Node.Position = Utils.World2Screen(hero.position with { Y = 0 }) with { Z = 0 };
    }
}
