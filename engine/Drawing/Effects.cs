namespace Engine.Drawing;

/// Something that moves by itself from frame to frame, after all poses are set.
interface IEffect { void Advance(); }

/// Particles and trails move here, once a frame.
public static class Effects
{
    static readonly List<IEffect> running = [];

    internal static void Add(IEffect effect) => running.Add(effect);
    internal static void Remove(IEffect effect) => running.Remove(effect);

    // From the end, so that one that ends itself disturbs none.
    internal static void Run() { for (int i = running.Count - 1; i >= 0; i--) if (i < running.Count) running[i].Advance(); }
}
