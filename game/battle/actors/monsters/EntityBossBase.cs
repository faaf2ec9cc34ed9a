namespace Kilnheart;

public class EntityBossBase : EntityMonsterBase
{
    /// <summary>The kinds and numbers of all pieces that it splits into, whose health the boss bar counts in.</summary>
    protected virtual (int CharId, int Count)[] Pieces => [];

    public override long GetBossHP()
    {
        long total = base.GetBossHP();
        if (GameLogic.BattleData.GetMode() != GameMode.eChallenge103)
            foreach (var (charId, count) in Pieces)
                total += GameLogic.GetMaxHP(charId) * count;
        return total;
    }

    protected void FaceRandomDiagonal() => m_AttackCtrl.SetRotate(45 + 90 * GameLogic.Random(0, 4));
}
