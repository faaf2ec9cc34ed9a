using System.Numerics;
using Engine.Assets;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Drawing;

/// An effect of many small pictures, as written in content/effects. It starts whenever its node becomes active.
public sealed class Particles : Painter, IEffect
{
    string effect = "";
    ParticleCloud[] clouds = [];
    IBodySurface? body;

    /// The path below content/effects, without extension.
    [Stored] public string Effect { get => effect; set { if (effect != value) { effect = value; Load(); } } }
    public Colour Colour = Colour.White;
    /// On real time, also while the game stands still.
    public bool Unscaled;
    public float TimeScale = 1;

    public IReadOnlyList<ParticleCloud> Clouds => clouds;
    public int Count { get { int n = 0; foreach (var c in clouds) n += c.Count; return n; } }
    /// Nothing lives, and nothing more will come: time to go back to the pool.
    public bool Ended { get { foreach (var c in clouds) if (!c.Ended) return false; return true; } }

    /// From the start; what still lives goes on.
    public void Play() { foreach (var c in clouds) c.Reset(); }
    /// No new particles; those that live go on.
    public void Stop() { foreach (var c in clouds) c.Stop(); }
    /// Those that live are gone; new ones go on coming.
    public void Clear() { foreach (var c in clouds) c.Clear(); }

    /// By hand, for effects that go on while the game stands still. Long times pass in small steps.
    public void Advance(float seconds)
    {
        for (; seconds > 1e-6f; seconds -= 1 / 30f)
            foreach (var c in clouds) c.Advance(Math.Min(seconds, 1 / 30f), Node, body);
    }

    protected internal override void Enabled()
    {
        base.Enabled();
        if (SortingLayer == "Default") SortingLayer = "Hit";
        body = Node.GetAbove<IBodySurface>();
        Play();
        Effects.Add(this);
    }
    protected internal override void Disabled() { base.Disabled(); Effects.Remove(this); Clear(); }

    void IEffect.Advance() => Advance((Unscaled ? Clock.UnscaledDelta : Clock.Delta) * TimeScale);

    void Load()
    {
        var found = effect == "" ? null : Resources.Load<ParticleEffect>(effect);
        clouds = found == null ? [] : [.. found.Layers.Select(layer => new ParticleCloud(layer))];
    }

    protected internal override void Paint(Surface surface, in View view) => Paint(surface, view, false);
    protected internal override void PaintGround(Surface surface, in View view) => Paint(surface, view, true);

    void Paint(Surface surface, in View view, bool ground)
    {
        var colour = new Vector4(Colour.R, Colour.G, Colour.B, Colour.A);
        float scale = Node.WorldScale.X;
        var own = Node.ToWorld * surface.ToClip;
        foreach (var c in clouds)
        {
            if (c.Layer.Ground != ground) continue;
            if (c.Layer.Loose) c.Paint(surface, surface.ToClip, Vector3.UnitX, view.Up, scale, colour);
            else c.Paint(surface, own, ToOwn(Vector3.UnitX), ToOwn(view.Up), 1, colour);
        }
    }

    // Right and up on the screen, as the node sees them: pictures face the eye however it is turned.
    Vector3 ToOwn(Vector3 way) => Vector3.Transform(way, Quaternion.Inverse(Node.Rotation));
}
