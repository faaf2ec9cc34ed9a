/*
 * Draws one effect several times in a row, each copy advanced to another moment, and saves the
 * strip. Save sizes the sheet, spreads the copies over the width of the view, draws them in one go
 * and then gives back the target and clears the world.
 */
using System.Globalization;
using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;

namespace Workshop;

/// <summary>
/// An effect at several moments side by side, at twice the size of battle: --times .04,.1,.2 --scale 2.
/// Needs a display, or a virtual one.
/// </summary>
public sealed class EffectSheets : Exhibit
{
    public override string Kind => "effect";
    public override IEnumerable<string> Names => Resources.Paths<ParticleEffect>();

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        float[] times = arguments.Numbers("times", .04f, .1f, .18f, .3f, .5f, .8f);
        float scale = arguments.Number("scale", 2);
        // A cell is four world units wide and high at the chosen scale; a given width or height
        // replaces the size that follows from it.
        float cell = SpriteView.LayoutPerUnit * scale * 4;
        width = width > 0 ? width : (int)(cell * times.Length);
        height = height > 0 ? height : (int)cell;
        using var window = new Film();
        var sheet = new Target(width, height, withDepth: true);
        // The second argument is half the view's height in world units: at the default height it
        // is 2.
        var view = new View(new(0, .8f, 0), height / (SpriteView.LayoutPerUnit * scale * 2), width, height);
        float step = view.HalfWidth * 2 / times.Length;
        for (int i = 0; i < times.Length; i++)
        {
            // Centres the strip on 0: six copies stand from -2.5 to 2.5 steps.
            var node = new Node(name) { Position = new((i - (times.Length - 1) / 2f) * step, 0, 0) };
            node.Add<Particles>(p => p.Effect = name).Advance(times[i]);
        }
        Picture.DrawEffects(sheet, view, new Colour(.83f, .86f, .53f));
        // The pixels must be read before the target is released.
        Picture.Save(file, sheet.Read(), width, height);
        sheet.Release();
        World.Clear();
    }
}
