namespace Kilnheart;

/// <summary>What a skill may do where an actor dies.</summary>
public sealed class DeadCallData : WeightRandomDataBase
{
    public Action<EntityBase> OnDead;

    public DeadCallData(int id, Action<EntityBase> OnDead, int weight)
        : base(id)
    {
        this.OnDead = OnDead;
        this.weight = weight;
    }

    public override string ToString() => Utils.FormatString("DeadCallData id:{0}, weight:{1}", id, weight);
}
