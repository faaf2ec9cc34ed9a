using System.Numerics;
using Engine.Assets;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Drawing;

/// <summary>
/// An effect of many small pictures, as written in content/effects. It starts whenever its node becomes active.
/// </summary>
public sealed class Particles : Painter, IEffect, IDrawnOnPage
{
    string effect = "";
    ParticleCloud[] clouds = [];
    bool startsOnBody;

    public Particles() => SortingLayer = "Hit";

    /// <summary>The path below content/effects, without extension.</summary>
    [Stored]
    public string Effect
    {
        get => effect;
        set
        {
            if (effect != value)
            {
                effect = value;
                Load();
            }
        }
    }

    [Stored]
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>On real time, also while the game stands still.</summary>
    public bool Unscaled;
    public float TimeScale = 1;

    public IReadOnlyList<ParticleCloud> Clouds => clouds;
    public int Count
    {
        get
        {
            int count = 0;
            foreach (var cloud in clouds)
                count += cloud.Count;
            return count;
        }
    }

    /// <summary>Nothing lives, and nothing more will come.</summary>
    public bool Ended
    {
        get
        {
            foreach (var cloud in clouds)
                if (!cloud.Ended)
                    return false;
            return true;
        }
    }

    /// <summary>From the start; what still lives goes on.</summary>
    public void Play()
    {
        foreach (var cloud in clouds)
            cloud.Reset();
    }

    /// <summary>Those that live are gone; new ones go on coming.</summary>
    public void Clear()
    {
        foreach (var cloud in clouds)
            cloud.Clear();
    }

    /// <summary>By hand, for effects that go on while the game stands still. Long times pass in small steps.</summary>
    public void Advance(float seconds)
    {
        var place = Node.OnPage ? PlaceOnPage : Node.ToWorld;
        // Pools hand effects out before they are hung on anybody.
        var body = startsOnBody ? Node.GetAbove<Body>() : null;
        for (; seconds > 1e-6f; seconds -= 1 / 30f)
            foreach (var cloud in clouds)
                cloud.Advance(Math.Min(seconds, 1 / 30f), place, body);
    }

    protected internal override void Enabled()
    {
        base.Enabled();
        Play();
        Effects.Add(this);
    }

    protected internal override void Disabled()
    {
        base.Disabled();
        Effects.Remove(this);
        Clear();
    }

    void IEffect.Advance() => Advance((Unscaled || Node.OnPage ? Clock.UnscaledDelta : Clock.Delta) * TimeScale);

    void Load()
    {
        var found = effect == "" ? null : Resources.Load<ParticleEffect>(effect);
        clouds = found == null ? [] : [.. found.Layers.Select(layer => new ParticleCloud(layer))];
        startsOnBody = Array.Exists(clouds, cloud => cloud.Layer.Shape == Source.Body);
    }

    protected internal override void Paint(Surface surface, in View view) =>
        Paint(surface, view, Node.ToWorld, surface.ToClip, 1, false);

    protected internal override void PaintGround(Surface surface, in View view) =>
        Paint(surface, view, Node.ToWorld, surface.ToClip, 1, true);

    void Paint(Surface surface, in View view, in Matrix4x4 place, in Matrix4x4 toClip, float opacity, bool ground)
    {
        if (clouds.Length == 0)
            return;
        var colour = new Vector4(Colour.R, Colour.G, Colour.B, Colour.A * opacity);
        Matrix4x4.Decompose(place, out var scale, out var turn, out _);
        var back = Quaternion.Inverse(turn);
        var own = place * toClip;
        foreach (var cloud in clouds)
        {
            if (ground && cloud.Layer.Shadow)
                cloud.PaintShadows(
                    surface,
                    cloud.Layer.Loose ? toClip : own,
                    cloud.Layer.Loose ? scale.X : 1,
                    colour.W
                );
            if (cloud.Layer.Ground != ground)
                continue;
            if (cloud.Layer.Loose)
                cloud.Paint(surface, toClip, Vector3.UnitX, view.Up, scale.X, colour);
            else
                cloud.Paint(
                    surface,
                    own,
                    Vector3.Transform(Vector3.UnitX, back),
                    Vector3.Transform(view.Up, back),
                    1,
                    colour
                ); // they face the eye however the node is turned
        }
    }

    // ---- on a page: the same effect as in battle at its usual size, as if the page were the ground seen from above

    const float Unit = SpriteView.LayoutPerUnit;
    static readonly View above = new(default, 1, 2, 2);

    internal static Vector3 FromPage(Vector3 at) => new(at.X / Unit, 0, at.Y / (Unit * above.Up.Z));

    Matrix4x4 PlaceOnPage
    {
        get
        {
            // A body on a page is as many units large as its scale says.
            float scale = Node.WorldScale.X * (Node.GetAbove<Body>() != null ? 1 / Unit : 1);
            return Matrix4x4.CreateScale(scale)
                * Matrix4x4.CreateRotationY(-Node.Angles.Z * MathF.PI / 180)
                * Matrix4x4.CreateTranslation(FromPage(Node.Position));
        }
    }

    Vector4 IDrawnOnPage.PageBounds
    {
        get
        {
            var at = Node.Position;
            float reach = 8 * Unit * MathF.Max(1, Node.WorldScale.X);
            return new(at.X - reach, at.Y - reach, at.X + reach, at.Y + reach);
        }
    }

    void IDrawnOnPage.DrawOnPage(Surface surface, float opacity)
    {
        opacity *= EffectPictures.Sheet.Arrive();
        if (opacity <= 0)
            return;
        var toPage =
            new Matrix4x4(Unit, 0, 0, 0, 0, Unit * above.Up.Y, 0, 0, 0, Unit * above.Up.Z, 0, 0, 0, 0, 0, 1)
            * surface.ToClip;
        var place = PlaceOnPage;
        Paint(surface, above, place, toPage, opacity, true);
        Paint(surface, above, place, toPage, opacity, false);
    }
}
