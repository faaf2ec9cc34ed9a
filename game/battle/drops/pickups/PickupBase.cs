using Engine.Physics;

namespace Kilnheart;

/// <summary>Something that jumps out of a monster, lies on the ground, and flies to the hero whose magnet reaches it.</summary>
public abstract class PickupBase : PauseObject
{
    /// <summary>It answers the hero's short reach, which always works, instead of the magnet.</summary>
    public bool bAbsorbImme;

    /// <summary>Seconds since it was drawn to the hero.</summary>
    protected float absorbSeconds;

    Vector3 EndPosition;

    /// <summary>The hero that it is on its way to.</summary>
    protected EntityHero? AbsorbEntity { get; private set; }

    GoodsDrop m_GoodsDrop => field ??= Get<GoodsDrop>()!;

    public bool GetAbsorbing() => AbsorbEntity != null;

    public bool GetAbsorbImme() => bAbsorbImme;

    public Vector3 GetEndPosition() => EndPosition;

    public void SetEndPosition(Vector3 start, Vector3 end)
    {
        EndPosition = end;
        m_GoodsDrop.DropInitLast(start, end);
    }

    public void BeAbsorb(EntityHero? hero)
    {
        if (GetAbsorbing() || hero == null)
            return;
        AbsorbEntity = hero;
        absorbSeconds = 0;
        OnAbsorbStart();
    }

    protected override void Created() => m_GoodsDrop.SetDropEnd(OnDropEnd);

    protected override void Disabled() => StopAbsorbing();

    protected override void TriggerEntered(Collider other)
    {
        if (other.Node.Layer == (bAbsorbImme ? LayerManager.PlayerAbsorbImme : LayerManager.PlayerAbsorb))
            BeAbsorb(GameLogic.Self);
    }

    protected sealed override void UpdateProcess() => Absorbing();

    /// <summary>One frame of its way to the hero, if it is on its way.</summary>
    protected abstract void Absorbing();

    protected void AbsorbEnd() => GameLogic.EffectCache(Node);

    protected void StopAbsorbing() => AbsorbEntity = null;

    /// <summary>Moves one step towards the hero. True once it is within reach.</summary>
    protected bool FlyTo(EntityHero hero, float step, float reach)
    {
        m_GoodsDrop.LetGo();
        var way = hero.position - Node.Position;
        float distance = way.Length();
        if (distance - step <= reach)
            return true;
        Node.Position += way * (step / distance);
        return false;
    }

    /// <summary>As it touches the ground.</summary>
    protected virtual void OnDropEnd() { }

    protected virtual void OnAbsorbStart() { }
}
