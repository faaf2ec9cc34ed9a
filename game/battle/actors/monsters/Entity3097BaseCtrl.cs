namespace Kilnheart;

/// <summary>The coloured ring on the ground beneath a caster.</summary>
public sealed class Entity3097BaseCtrl : Component
{
    /// <summary>Shows the child of this name, and hides the rings of the other colours.</summary>
    public void SetTexture(string name)
    {
        if (Node.Find(name) is not { } wanted)
        {
            Log.Once($"{this} has no ring \"{name}\".");
            return;
        }
        foreach (var ring in Node.Children)
            ring.Active = ring == wanted;
    }
}
