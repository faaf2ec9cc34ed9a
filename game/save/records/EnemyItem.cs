/*
 * Counts kills towards the number that a task asks for.
 */
namespace Kilnheart;

/// <summary>Enemies that a task wants killed.</summary>
public sealed class EnemyItem : LocalSaveBase
{
    [System.Text.Json.Serialization.JsonIgnore]
    public EntityType enemyType;

    [System.Text.Json.Serialization.JsonIgnore]
    public EnemeyKind enemyKind;
    public int enmeyId;
    public int Count;
    public int KillCount;
    public int Chapter;

    /// <summary>
    /// A Count of 0 never finishes, so an unfilled record isn't taken for done. With a Count of 5,
    /// the fifth kill finishes it.
    /// </summary>
    public bool isFinish => Count != 0 && KillCount >= Count;
}
