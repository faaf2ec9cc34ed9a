/*
 * Shows short-lived numbers from a fixed set of 30 views. Show wakes the next view with its text
 * and starting point, and LateFrame alone moves, scales and finally hides it. Words spares the
 * game a new string for common numbers.
 */
using Engine.Text;

namespace Kilnheart.Showroom;

/// <summary>Numbers that jump out of whoever is hit.</summary>
public sealed class Numbers : Component
{
    sealed class Number
    {
        public required TextView View;
        /// <summary>
        /// An age of Life means idle.
        /// </summary>
        public float Age = Life;
        public Vector3 From;
    }

    const float Life = .7f;
    readonly Number[] all = new Number[30];
    int next;

    protected override void Created()
    {
        for (int i = 0; i < all.Length; i++)
            all[i] = new()
            {
                View = new Node("Number", Node) { Active = false }.Add<TextView>(v => v.SortingLayer = "Hit"),
            };
    }

    public void Show(Vector3 at, int number, string style)
    {
        // Goes round the set, so the view shown longest ago is used again first.
        var one = all[next++ % all.Length];
        (one.Age, one.From) = (0, at + new Vector3(Chance.Number(-.3f, .3f), 0, 0));
        (one.View.Style, one.View.Text) = (style, Words.Of(number));
        one.View.Node.Active = true;
    }

    protected override void LateFrame()
    {
        foreach (var one in all)
        {
            if (one.Age >= Life)
                continue;
            one.Age += Clock.Delta;
            // Grows from .6 to 1.3 in the first fifth, and is back at 1 after two fifths.
            float way = Math.Min(1, one.Age / Life),
                pop = way < .2f ? .6f + way * 3.5f : 1.3f - Math.Min(.3f, (way - .2f) * 1.5f);
            one.View.Node.Position = one.From + new Vector3(0, MathF.Sin(way * 1.6f) * .9f, 0);
            // The last fifth shrinks it to nothing, so hiding it is not seen.
            one.View.Node.LocalScale = new(pop * (way > .8f ? (1 - way) * 5 : 1));
            if (one.Age >= Life)
                one.View.Node.Active = false;
        }
    }
}

/// <summary>Small whole numbers as texts, made once.</summary>
static class Words
{
    static readonly string[] texts = [.. Enumerable.Range(0, 2000).Select(number => number.ToString())];

    /// <summary>
    /// Numbers below 0 or from 2000 up are written anew at each call.
    /// </summary>
    public static string Of(int number) => number >= 0 && number < texts.Length ? texts[number] : number.ToString();
}
