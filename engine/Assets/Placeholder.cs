using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;

namespace Engine.Assets;

/// <summary>
/// What is seen instead of a template that can't be read: its name on a page, a grey ball of clay in the world.
/// </summary>
sealed class Placeholder : Component
{
    public static Template For(string path) => Template.Parse($"{path.Split('/')[^1].Replace(' ', '_')} +Placeholder");

    protected internal override void Created()
    {
        if (Node.OnPage)
            Node.Add<Label>(label => label.Text = Node.Name);
        else
            Node.Add<Body>(b => b.Model = Clay.Model.Missing);
    }
}
