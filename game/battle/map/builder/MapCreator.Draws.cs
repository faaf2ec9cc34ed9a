namespace Kilnheart;

// Random places in the room. Ranges count cells; x and z are those of the world.
public sealed partial class MapCreator
{
    /// <summary>How many cells a search widens when nothing is free within its range.</summary>
    const int MostWidening = 10;

    /// <summary>After so many draws the last one counts, whatever it is.</summary>
    const int MostDraws = 100;
    const int OutPositionCount = 7;

    readonly List<Vector2Int> sides_list = [];

    /// <summary>A walkable cell near a place; the place itself when there is none.</summary>
    public void RandomItem(Vector3 position, int range, out float x, out float z) =>
        Split(DrawNear(position, range, flying: false), out x, out z);

    /// <summary>A walkable cell near an actor; without one, anywhere.</summary>
    public void RandomItem(EntityBase? entity, int range, out float x, out float z) =>
        Split(entity.Exists() ? DrawNear(entity.position, range, flying: false) : RandomPosition(), out x, out z);

    public void RandomFly(EntityBase? entity, int range, out float x, out float z) =>
        Split(entity.Exists() ? DrawNear(entity.position, range, flying: true) : RandomPosition(), out x, out z);

    /// <summary>A walkable cell at exactly this range; the actor's place when there is none.</summary>
    public void RandomItemSide(EntityBase entity, int range, out float x, out float z)
    {
        var ring = GetRoundSideEmpty(findpathRect, entity.position, range);
        Split(ring.Count > 0 ? GetWorldPosition(Draw(ring)) : entity.position, out x, out z);
    }

    /// <summary>A walkable cell beside the actor; its own when there is none.</summary>
    public Vector2Int RandomItemSide(EntityBase entity)
    {
        var ring = GetRoundSideEmpty(findpathRect, entity.position, 1);
        return ring.Count > 0 ? Draw(ring) : GetRoomXY(entity.position);
    }

    /// <summary>A walkable cell between two ranges, or else as little beyond them as can be.</summary>
    public void RandomItemSides(EntityBase entity, int rangemin, int rangemax, out float x, out float z)
    {
        sides_list.Clear();
        for (int ring = rangemin; ring <= rangemax + (sides_list.Count == 0 ? MostWidening : 0); ring++)
            sides_list.AddRange(GetRoundSideEmpty(findpathRect, entity.position, ring));
        Split(sides_list.Count > 0 ? GetWorldPosition(Draw(sides_list)) : RandomPosition(), out x, out z);
    }

    /// <summary>A walkable cell of the actor's row (dir true) or column, between two ranges.</summary>
    public bool RandomItemLine(EntityBase entity, bool dir, int rangemin, int rangemax, out float x, out float z)
    {
        var own = GetRoomXY(entity.position);
        var cells = CollectLine(sides_list, entity, horizontal: dir);
        for (int i = cells.Count - 1; i >= 0; i--)
            if (Steps(cells[i], own) < rangemin || Steps(cells[i], own) > rangemax)
                cells.RemoveAt(i);
        Split(cells.Count > 0 ? GetWorldPosition(Draw(cells)) : Vector3.Zero, out x, out z);
        return cells.Count > 0;
    }

    /// <summary>So many different walkable cells near a place, without its own.</summary>
    public List<Vector3> GetRoundNotSame(Vector3 position, int range, int count)
    {
        List<Vector3> places = [GetWorldPosition(GetRoomXY(position))];
        for (int i = 0; i < count; i++)
            AddDifferent(places, () => DrawNear(position, range, flying: false));
        places.RemoveAt(0);
        return places;
    }

    /// <summary>Any cell, free or not.</summary>
    public Vector2Int RandomRoomXY() => new(GameLogic.Random(0, width), GameLogic.Random(0, height));

    /// <summary>Any free cell.</summary>
    public Vector3 RandomPosition()
    {
        var cell = RandomRoomXY();
        for (int draws = 1; draws < MostDraws && !IsEmpty(cell); draws++)
            cell = RandomRoomXY();
        return GetWorldPosition(cell);
    }

    /// <summary>Any cell, free or not, of a quarter: 0 top left, 1 top right, 2 bottom left, 3 bottom right.</summary>
    public Vector3 RandomPosition(int area)
    {
        if (area is < 0 or > 3)
            return RandomPosition();
        int x = area % 2 == 0 ? GameLogic.Random(0, width / 2) : GameLogic.Random(width / 2, width);
        int y = area < 2 ? GameLogic.Random(0, height / 2) : GameLogic.Random(height / 2, height);
        return GetWorldPosition(x, y);
    }

    /// <summary>Any cell along the walls, free or not.</summary>
    public Vector3 RandomOutPosition() =>
        GameLogic.Random(0, 4) switch
        {
            0 => GetWorldPosition(0, GameLogic.Random(0, height)),
            1 => GetWorldPosition(width - 1, GameLogic.Random(0, height)),
            2 => GetWorldPosition(GameLogic.Random(0, width), 0),
            _ => GetWorldPosition(GameLogic.Random(0, width), height - 1),
        };

    /// <summary>Different cells along the walls: always seven, however many are asked for.</summary>
    public List<Vector3> RandomOutPositions(int count)
    {
        List<Vector3> places = [];
        for (int i = 0; i < OutPositionCount; i++)
            AddDifferent(places, RandomOutPosition);
        return places;
    }

    /// <summary>Any cell near an actor, free or not, that keeps away from the walls.</summary>
    public Vector3 RandomPositionRange(EntityBase? entity, int range)
    {
        const int Margin = 2;
        if (!entity.Exists())
            return Vector3.Zero;
        var own = GetRoomXY(entity.position);
        int x = GameLogic.Random(own.x - range, own.x + range);
        int y = GameLogic.Random(own.y - range, own.y + range);
        return GetWorldPosition(
            Math.Min(Math.Max(x, Margin), width - Margin),
            Math.Min(Math.Max(y, Margin), height - Margin)
        );
    }

    Vector3 DrawNear(Vector3 position, int range, bool flying)
    {
        for (int size = range; size <= range + MostWidening; size++)
        {
            var cells = flying ? GetRoundFly(position, size) : GetRoundEmpty(position, size);
            if (cells.Count > 0)
                return GetWorldPosition(Draw(cells));
        }
        return position with { Y = 0 };
    }

    static void AddDifferent(List<Vector3> places, Func<Vector3> draw)
    {
        var place = draw();
        for (int draws = 1; draws < MostDraws && places.Contains(place); draws++)
            place = draw();
        places.Add(place);
    }

    static T Draw<T>(IReadOnlyList<T> among) => among[GameLogic.Random(0, among.Count)];

    static void Split(Vector3 place, out float x, out float z)
    {
        x = place.X;
        z = place.Z;
    }
}
