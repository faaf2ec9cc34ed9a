/*
 * Builds a template on a canvas of its own over a plain ground, lets the game loop run, and saves
 * what is then to be seen. The ground is added before the template so that it lies behind it.
 * World is cleared once the picture is written.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;

namespace Workshop;

/// <summary>
/// Pages and widgets written as templates, as the game shows them. --frames 60: how long they have lived by then.
/// </summary>
public sealed class Panels : Exhibit
{
    public override string Kind => "panels";
    public override IEnumerable<string> Names => Resources.Paths<Template>();

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        using var window = new Film(width, height);
        var template = (Template)Resources.Need(typeof(Template), name);
        if (!template.IsInterface)
            throw new Flaw(name, 0, "This one stands in the world and not on a canvas. Show its clay model instead.");
        var canvas = new Node("canvas");
        canvas.MakeRect();
        canvas.Add<Canvas>();
        var ground = new Node("ground", canvas);
        ground.MakeRect().Fill();
        ground.Add<Image>(i => i.Colour = Colour.Parse("#6b5aa0"));
        template.Make(canvas);
        // With --frames 0 no step is made, and the template is pictured just as it was built.
        for (int left = arguments.Whole("frames", 60); left > 0; left--)
            Loop.Step();
        Picture.Save(file);
        World.Clear();
    }
}
