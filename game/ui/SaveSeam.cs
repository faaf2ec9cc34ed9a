using Engine.Drawing;

namespace Kilnheart;

/// Stands in for members of the player's save until they are there; the real ones take over by themselves.
static class SaveSeam
{
    extension(LocalSave save) { public long GetGold() => 0; }
    extension(LocalSave) { public static IReadOnlyList<Colour> QualityColors => [.. Enumerable.Repeat(Colour.White, 10)]; }
}
