/*
 * Draws every picture of one sprite atlas into a grid, each with its name below it, and saves that
 * as a picture. Save first works out the rows, because the film's height depends on them, then
 * fills a canvas through the local function Put. One step of the loop runs between filling the
 * canvas and saving the picture, and the world is cleared at the end.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Engine.Text;
using Qel;

namespace Workshop;

/// <summary>The game's own names for pictures, as it finds them.</summary>
public sealed class Atlases : Exhibit
{
    const int Cell = 120;

    public override string Kind => "atlases";
    public override IEnumerable<string> Names => Resources.Paths<QelSpriteAtlas>();

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        var atlas = (QelSpriteAtlas)Resources.Need(typeof(QelSpriteAtlas), name);
        int columns = (int)Canvas.Width / Cell;
        // Rounds up, so a last row that is not full still counts: 25 pictures in 8 columns need 4
        // rows.
        int rows = (atlas.Pictures.Count + columns - 1) / columns;
        using var window = new Film(height: rows * (Cell + 24));
        var canvas = new Node("canvas");
        canvas.MakeRect();
        canvas.Add<Canvas>();
        var ground = new Node("ground", canvas);
        ground.MakeRect().Fill();
        ground.Add<Image>(i => i.Colour = Colour.Parse("#8fc4aa"));
        int at = 0;
        foreach (var sprite in atlas.Pictures.Keys)
        {
            // Y grows upwards, so it is taken from the top. The first cell's centre lies 60 from
            // the left and 72 below the top, half of a cell with its 24 for the name.
            var place = new Vector2((at % columns + .5f) * Cell, Picture.Layout.Y - (at / columns + .5f) * (Cell + 24));
            Put<Image>(
                place + new Vector2(0, 10),
                new(Cell - 24),
                i => (i.Sprite, i.KeepAspect) = (atlas.GetSprite(sprite), true)
            );
            Put<Label>(
                place - new Vector2(0, Cell / 2),
                new(Cell - 4, 20),
                l => (l.Style, l.Text, l.Smallest, l.Align) = ("small", sprite, 7, Alignment.Centre)
            );
            at++;
        }
        Loop.Step();
        Picture.Save(file);
        World.Clear();

        void Put<T>(Vector2 place, Vector2 size, Action<T> set)
            where T : Component, new()
        {
            var node = new Node("cell", canvas);
            node.MakeRect().Size = size;
            node.Position = new(place, 0);
            node.Add(set);
        }
    }
}
