namespace Kilnheart;

// TODO: each of these belongs to another owner, who deletes it here.

public partial class MapCreator
{
    public List<Vector2Int> GetRoundEmpty(Vector3 position, int size) => [];

    public Vector3 RandomPosition() => default;

    public Vector3 RandomPosition(int area) => default;

    public List<Vector3> RandomOutPositions(int count) => [];

    public void BombField_Use(Vector3 position, int length) { }

    public void BombField_Cache(Vector3 position) { }
}

public abstract partial class AIBase
{
    public void CallOne(Vector3 pos, bool showeffect) { }
}
