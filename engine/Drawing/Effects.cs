namespace Engine.Drawing;

/// <summary>Something that moves by itself from frame to frame, after all poses are set.</summary>
interface IEffect
{
    void Advance();
}

/// <summary>Particles and trails move here, once a frame.</summary>
static class Effects
{
    static readonly List<IEffect> running = [];

    public static void Add(IEffect effect) => running.Add(effect);

    public static void Remove(IEffect effect) => running.Remove(effect);

    public static void Run()
    {
        for (int i = running.Count - 1; i >= 0; i--)
            if (i < running.Count)
                running[i].Advance(); // from the end, so that one that ends itself disturbs none
    }
}
