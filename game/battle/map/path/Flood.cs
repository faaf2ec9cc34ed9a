namespace Kilnheart;

public static class Flood
{
    /// <summary>The open cells that can be reached from these, by steps along rows and columns.</summary>
    public static bool[,] Reach(int width, int height, Func<int, int, bool> open, params (int X, int Y)[] from)
    {
        var seen = new bool[width, height];
        var next = new Stack<(int X, int Y)>(from);
        while (next.TryPop(out var cell))
        {
            var (x, y) = cell;
            if (x < 0 || x >= width || y < 0 || y >= height || seen[x, y] || !open(x, y))
                continue;
            seen[x, y] = true;
            next.Push((x + 1, y));
            next.Push((x - 1, y));
            next.Push((x, y + 1));
            next.Push((x, y - 1));
        }
        return seen;
    }
}
