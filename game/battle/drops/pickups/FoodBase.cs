using Engine.Animation;

namespace Kilnheart;

/// <summary>A pickup that hops, hovers and then rushes to the hero.</summary>
public class FoodBase : PickupBase
{
    const int HopCurve = 100021;
    const float HopHeight = 1.7f;

    /// <summary>By how many units its step grows in a second of flight, and the longest step.</summary>
    const float Acceleration = 2.5f;
    const float maxspeed = 1;
    const float maxdis = .7f;

    /// <summary>Its row of Goods_food; 0 for items.</summary>
    public int FoodID;

    /// <summary>Seconds from the start to the end of the hop, and to the start of the flight.</summary>
    public float flyTime = .17f;
    public float flyDelayTime = .3f;
    public float flySpeed = 1;
    public Node? trail;

    /// <summary>Spins it, where it spins.</summary>
    public ClipPlayer? Ani_Rotate;

    BattleDropData? drop;

    /// <summary>The amount of gold, or the record of an item.</summary>
    public object? data => drop?.data;

    public Goods_food? m_Data => LocalModelManager.Instance.Goods_food.GetBeanById(FoodID);

    public void Init(BattleDropData dropped)
    {
        drop = dropped;
        trail?.Active = false;
        OnInit();
    }

    public void GetGoods(EntityHero hero) => OnGetGoods(hero);

    /// <summary>Ends its way: the hero has it.</summary>
    public void Take(EntityHero hero)
    {
        hero.AbsorbFoods(this);
        AbsorbEnd();
    }

    protected override void Absorbing()
    {
        if (AbsorbEntity is not { } hero || !hero.IsAlive())
            return;
        absorbSeconds += Updater.delta;
        if (absorbSeconds < flyTime)
            Hop(absorbSeconds / flyTime);
        else if (absorbSeconds > flyDelayTime)
            Fly(hero);
    }

    protected virtual void OnInit() { }

    protected virtual void OnGetGoods(EntityHero hero) => GameLogic.BattleData.PickUp(drop!, hero);

    void Hop(float share)
    {
        float height = LocalModelManager.Instance.Curve_curve.GetCurve(HopCurve).At(share) * HopHeight;
        Node.Position = Node.Position with { Y = height };
    }

    void Fly(EntityHero hero)
    {
        trail?.Active = true;
        float step = Math.Min((absorbSeconds - flyDelayTime) * Acceleration * flySpeed, maxspeed);
        if (FlyTo(hero, step, maxdis))
            Take(hero);
    }
}
