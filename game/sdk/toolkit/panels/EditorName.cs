namespace Kilnheart;

/// <summary>What an editor calls a field. Nothing reads it while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class EditorName(string name) : Attribute
{
    public string Name => name;
}

/// <summary>An editor shows this field as a switch.</summary>
public sealed class UToggleField(string name) : EditorName(name);
