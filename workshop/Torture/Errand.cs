namespace Workshop.Torture;

/// <summary>What the player of a <see cref="GameTorture"/> is doing when the game is killed.</summary>
enum Errand
{
    Merge,
    Chest,
    Gold,
    Run,
}
