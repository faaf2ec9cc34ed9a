namespace Kilnheart;

/// <summary>A heavy pickup that gives what its row of Goods_food says.</summary>
public class EquipBase : PickupBase
{
    const float RiseSeconds = .17f;
    const float RiseSpeed = 10;
    const float FlightStartSeconds = .3f;

    /// <summary>By how many units its step grows in a second of flight, and the longest step.</summary>
    const float Acceleration = 2.5f;
    const float LongestStep = 2.5f;
    const float Reach = 1;

    public int ClassID;

    public Goods_food? m_Data => LocalModelManager.Instance.Goods_food.GetBeanById(ClassID);

    public void GetGoods(EntityHero hero) => m_Data?.GetGoods(hero);

    protected override void Absorbing()
    {
        if (AbsorbEntity is not { } hero || !hero.IsAlive())
        {
            StopAbsorbing();
            return;
        }
        absorbSeconds += Updater.delta;
        float flown = absorbSeconds - FlightStartSeconds;
        if (absorbSeconds < RiseSeconds)
            Node.Position += Vector3.UnitY * RiseSpeed * Updater.delta;
        else if (flown > 0 && FlyTo(hero, Math.Min(flown * Acceleration, LongestStep), Reach))
        {
            hero.AbsorbEquips(this);
            AbsorbEnd();
        }
    }
}
