namespace Kilnheart;

/// <summary>The barrel donkey answers every hit with a bullet to each side.</summary>
public sealed class EntitySoldier3086 : EntityMonsterBase
{
    public override bool SetHitted(in HittedData data)
    {
        if (!base.SetHitted(data))
            return false;
        Throw(GameLogic.Random(0f, 180f));
        Throw(GameLogic.Random(180f, 360f));
        return true;
    }

    void Throw(float heading) =>
        GameLogic.Release.Bullet.CreateBullet(this, m_Data.WeaponID, m_Body.EffectMask.Position, heading);
}
