using Engine.Objects;

namespace Engine.Interface;

/// A component that says something about everything visible on its node and beneath it.
public abstract class Holder : Component
{
    internal abstract void Join(Shown shown, ref Inherited above);
}

/// What nodes hand down to those beneath them.
struct Inherited
{
    public float Opacity;
    public bool TakesHits;
    public int Clip;
}
