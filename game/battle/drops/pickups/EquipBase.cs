namespace Kilnheart;

/// <summary>A heavy pickup that lands with a quake, and gives what its row of Goods_food says.</summary>
public sealed class EquipBase : PickupBase
{
    const float RiseSeconds = .17f;
    const float RiseSpeed = 10;
    const float FlightStartSeconds = .3f;

    /// <summary>By how many units its step grows in a second of flight, and the longest step.</summary>
    const float Acceleration = 2.5f;
    const float LongestStep = 2.5f;
    const float Reach = 1;

    public int ClassID;
    public Node Equip_EffectShow = null!;

    protected override void Enabled() => Equip_EffectShow.Active = false;

    protected override void OnDropEnd()
    {
        Equip_EffectShow.Active = true;
        GameNode.CameraShake(CameraShakeType.EquipDrop);
    }

    protected override void UpdateProcess()
    {
        if (AbsorbEntity is not { } hero || !hero.Exists() || hero.GetIsDead())
        {
            StopAbsorbing();
            return;
        }
        absorbSeconds += Updater.delta;
        float flown = absorbSeconds - FlightStartSeconds;
        if (absorbSeconds < RiseSeconds)
            Node.Position += Vector3.UnitY * RiseSpeed * Updater.delta;
        else if (flown > 0 && FlyTo(hero, Math.Min(flown * Acceleration, LongestStep), Reach))
            GiveTo(hero);
    }

    void GiveTo(EntityHero hero)
    {
        GameLogic.PlayEffect("Effect/AbsorbExp", hero.m_Body.EffectMask);
        var row = LocalModelManager.Instance.Goods_food.GetBeanById(ClassID);
        row?.GetGoods(hero);
        if (row is { GetSound: not 0 })
            GameLogic.Sound?.PlayGetGoods(row.GetSound, hero.position);
        GameLogic.EffectCache(Node);
    }
}
