/*
 * Keeps a fixed set of pieces and sends them from the fallen to the hero. Drop wakes a piece,
 * Frame moves those awake, and on arrival Move puts the piece to sleep and hands it to
 * Showroom.Take, which gives the reward. TakeAll does the same at once when the hero leaves the
 * room.
 */
using Engine.Drawing;

namespace Kilnheart.Showroom;

/// <summary>Coins and hearts jump out of the fallen, rest a moment, and fly to the hero.</summary>
public sealed class Loot : Component
{
    sealed class Piece
    {
        public required Stamp View;
        public Vector3 From,
            Rest;
        /// <summary>
        /// An age of Over means asleep, so new pieces wait for a Drop.
        /// </summary>
        public float Age = Over,
            Wait;
        public bool Heart;
    }

    const float Jump = .5f,
        Flight = .35f,
        Over = 100;
    readonly Piece[] all = new Piece[60];
    int next;

    /// <summary>
    /// Within this class the name means the Showroom, not the static class Room.
    /// </summary>
    public Showroom Room = null!;

    protected override void Created()
    {
        for (int i = 0; i < all.Length; i++)
        {
            var node = new Node("Piece", Node) { Active = false };
            node.Add<SmallShadow>();
            all[i] = new() { View = node.Add<Stamp>(s => s.Headings = 1) };
        }
    }

    public void Drop(Vector3 at, int coins, bool heart)
    {
        for (int i = 0; i < coins; i++)
            Drop(at, false);
        if (heart)
            Drop(at, true);
    }

    void Drop(Vector3 at, bool heart)
    {
        // Goes round the 60 pieces, so the one dropped longest ago is used again first.
        var one = all[next++ % all.Length];
        (one.From, one.Rest) = (at, at + Utils.GetDirection(Chance.Number(0, 360)) * Chance.Number(.3f, 1.1f));
        (one.Age, one.Wait, one.Heart) = (0, Jump + Chance.Number(.2f, .6f), heart);
        one.View.Model = heart ? "pickups/heart" : "pickups/gold-1";
        one.View.Node.Position = at;
        one.View.Node.Active = true;
    }

    protected override void Frame()
    {
        foreach (var one in all)
            if (one.Age < Over)
                Move(one);
    }

    void Move(Piece one)
    {
        one.Age += Clock.Delta;
        var node = one.View.Node;
        if (one.Age < one.Wait)
        {
            float way = Math.Min(1, one.Age / Jump);
            // The squared way makes two hops in half a second, the first about .85 high, the
            // second about .48; then the piece lies at .25 until Wait is over.
            node.Position =
                Vector3.Lerp(one.From, one.Rest, way)
                + new Vector3(0, .25f + MathF.Abs(MathF.Sin(way * way * MathF.Tau)) * (1.1f - way), 0);
            return;
        }
        float flown = (one.Age - one.Wait) / Flight;
        // Aims at where the hero is now, so running away does not help, and squaring makes the
        // flight start slowly.
        node.Position = Vector3.Lerp(one.Rest, Room.Hero.Node.Position + new Vector3(0, .6f, 0), flown * flown);
        if (flown < 1)
            return;
        one.Age = Over;
        node.Active = false;
        Room.Take(one.Heart);
    }

    /// <summary>What still lies about is the hero's.</summary>
    public void TakeAll()
    {
        foreach (var one in all)
            if (one.Age < Over)
            {
                // Asleep before Take, so no piece is counted twice.
                one.Age = Over;
                one.View.Node.Active = false;
                Room.Take(one.Heart);
            }
    }
}
