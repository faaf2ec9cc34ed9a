namespace Kilnheart;

// The bullets of the hero's treasure skills. The treasure's level decides their damage.
public partial class WeaponBase
{
    const int LightBladeBulletId = 1010803;
    const int IceSpikeBulletId = 1010804;
    const int FightWaveBulletId = 1010805;
    const int LightBladeTreasure = 5;
    const int FightWaveTreasure = 7;
    const int IceSpikeTreasure = 8;

    /// <summary>The next row of ice spikes; the hero sets it to 0 before each field.</summary>
    public int posZnum;

    /// <summary>A blade of light on the target; without one, on a spot within so many units of rolePos.</summary>
    public void DoLightBladeSkill(Vector3 rolePos, int rangeX, int rangeZ)
    {
        var scatter = new Vector3(GameLogic.Random(-rangeX, rangeX), 0, GameLogic.Random(-rangeZ, rangeZ));
        var spot = Target.IsAlive() ? Target.position : rolePos + scatter;
        Launch(LightBladeBulletId, spot.AtHeight(0), 0, ParabolaSize)
            ?.mBulletTransmit.SetAttack(TreasureAttack(LightBladeTreasure));
    }

    /// <summary>The next row of a field of ice spikes, PosX rows of PosZ. The whole field shares one skill's damage.</summary>
    public void DoSKillSpecial(int PosX, int PosZ, IReadOnlyList<Node> tran_point)
    {
        long attack = TreasureAttack(IceSpikeTreasure) / (PosX * PosZ);
        for (int i = 0; i < PosZ; i++)
            Launch(IceSpikeBulletId, tran_point[i + PosZ * posZnum].Position, Facing, ParabolaSize)
                ?.mBulletTransmit.SetAttack(attack);
        posZnum++;
    }

    public void DoSkillFight() =>
        Fire(FightWaveBulletId, default, 0, ParabolaSize)?.mBulletTransmit.SetAttack(TreasureAttack(FightWaveTreasure));

    long TreasureAttack(int treasureId)
    {
        int level = LocalSave.Instance.GetTreasureInfo().GetLevel(treasureId);
        var row = LocalModelManager.Instance.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(
            treasureId,
            level
        );
        return (long)(m_Entity.m_EntityData.GetAttack(0) * row.proptyNum);
    }
}
