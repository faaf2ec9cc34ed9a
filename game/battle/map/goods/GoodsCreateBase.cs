namespace Kilnheart;

/// <summary>A thing that a room launches, from the pool of the run.</summary>
public abstract class GoodsCreateBase : Component
{
    /// <summary>Launches it from where it stands.</summary>
    public abstract void Init();

    public void Cache() => GameLogic.Release.GoodsCreate.Cache(Node);
}
