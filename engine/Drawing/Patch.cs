namespace Engine.Drawing;

/// <summary>A part of the room's picture: its pixels, counted from the lower left, and what they show.</summary>
readonly record struct Patch(int Left, int Low, int Width, int Height, Area Area);
