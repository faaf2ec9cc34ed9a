namespace Kilnheart;

/// <summary>A cell of a room: its column from the left and its row from the top.</summary>
public record struct Vector2Int(int x, int y);
