namespace Kilnheart;

/// <summary>The records that carry battle commands to an actor.</summary>
public static class BattleStruct
{
    public struct HittedAllStruct
    {
        public EntityBase? entity;
    }

    public struct DeadStruct
    {
        public EntityBase? entity;
    }

    public struct BuffStruct
    {
        public EntityBase? entity;
        public int buffId;
        public float[] args;
    }
}
