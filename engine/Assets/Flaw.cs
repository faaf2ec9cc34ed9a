namespace Engine.Assets;

/// <summary>Something wrong in an authored file: says where, and the way out.</summary>
public sealed class Flaw(string file, int line, string text) : Exception($"{file}:{line}: {text}")
{
    public string File => file;
    public int Line => line;
    public string Text => text;
}
