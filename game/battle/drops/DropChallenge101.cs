namespace Kilnheart;

/// <summary>The monsters of challenges carry nothing.</summary>
public sealed class DropChallenge101 : DropBase
{
    public override List<BattleDropData> GetDropDead() => mList;
}
