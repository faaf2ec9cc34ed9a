using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>Something that moves by itself from frame to frame, after all poses are set.</summary>
interface IEffect
{
    void Advance();
}

/// <summary>Particles and trails move here, once a frame.</summary>
public static class Effects
{
    static readonly List<IEffect> running = [];
    static readonly List<Particles> playing = [];
    static readonly Dictionary<string, Stack<Particles>> resting = [];

    /// <summary>
    /// Plays an effect once, at a place of the world or, with a parent, at a place in the parent's own space. It tidies
    /// up after itself. Looping ones go on until Stop.
    /// </summary>
    public static Particles Play(string effect, Vector3 at, Colour? colour = null, Node? parent = null)
    {
        Particles? one = null;
        var spare = resting.GetValueOrDefault(effect);
        while (spare?.Count > 0 && !one.Exists())
            one = spare.Pop();
        if (!one.Exists())
            one = Make(effect);
        one.Node.Nest(parent);
        one.Node.LocalPosition = at;
        one.Colour = colour ?? Colour.White;
        one.Node.Active = true;
        playing.Add(one);
        return one;
    }

    // By itself, since whatever holds a lambda makes garbage at every call.
    static Particles Make(string effect) =>
        new Node(effect) { Active = false }.Add<Particles>(particles => particles.Effect = effect);

    internal static void Add(IEffect effect) => running.Add(effect);

    internal static void Remove(IEffect effect) => running.Remove(effect);

    internal static void Run()
    {
        for (int i = running.Count - 1; i >= 0; i--)
            if (i < running.Count)
                running[i].Advance(); // from the end, so that one that ends itself disturbs none
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            var one = playing[i];
            if (one.Exists() && one.Running && !one.Ended)
                continue;
            playing[i] = playing[^1];
            playing.RemoveAt(playing.Count - 1);
            if (one.Exists())
                Rest(one);
        }
    }

    static void Rest(Particles one)
    {
        one.Node.Active = false;
        one.Node.Nest(null); // a parent that dies won't take it along
        if (!resting.TryGetValue(one.Effect, out var spare))
            resting[one.Effect] = spare = new();
        spare.Push(one);
    }
}
