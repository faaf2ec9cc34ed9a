namespace Kilnheart;

/// <summary>Matryona the Great, a giant, steps from cell to cell and splits twice.</summary>
public sealed class EntityBoss5018 : EntityBossBase
{
    protected override (int CharId, int Count)[] Pieces => [(3061, 2), (3062, 6)];
}
