using System.Numerics;
using Engine.Drawing;

namespace Engine.Clay;

/// <summary>
/// Bones without clay, where weapons, effects and bars hang. A model may name any of them itself; the others are
/// found from its shape.
/// </summary>
public static class AttachmentPoints
{
    /// <summary>
    /// Every model begins with these two: the first is the game's, to lift, turn and size the visible body; the second
    /// is moved by clips.
    /// </summary>
    internal const int Lift = 0;
    internal const int Root = 1;
    internal static List<Bone> First => [new("RotateMask", -1, default), new("Root", Lift, default)];

    internal static List<Bone> Complete(List<Bone> bones, Piece[] pieces)
    {
        var all = new List<Bone>(bones);
        var solid = pieces.Where(piece => piece.Solid).ToArray();
        var (low, high) = BoundsOf(solid);
        int body = Find("Body", Root);
        int head = Find("Head", body);
        int left = Find("HandL", Find("ArmL", body));
        int right = Find("HandR", Find("ArmR", body));
        var (headLow, headHigh) = BoundsOf([.. solid.Where(piece => piece.Bone == head)], low, high);
        var middle = (low + high) / 2;
        float front = MathF.Max(high.Z, .1f);
        float top = high.Y;

        Put("BodyCenter", body, new(0, middle.Y, 0));
        Put("LeftWeapon", left, Hand(left, new(low.X * .8f, middle.Y, front * .4f)));
        Put("RightWeapon", right, Hand(right, new(high.X * .8f, middle.Y, front * .4f)));
        Put("LeftBullet", Lift, new(0, MathF.Max(.2f, middle.Y), front + .05f));
        Put("BulletHitMask", body, new(0, middle.Y, 0));
        Put("SpecialHitMask", body, new(0, middle.Y, 0));
        Put("HeadMask", head, new(0, (headLow.Y + headHigh.Y) / 2, (headLow.Z + headHigh.Z) / 2));
        Put("HeadTopEffect", Lift, new(0, top + .1f, 0));
        Put("FootMask", -1, default);
        // The game sizes the nodes above these two.
        Put("EffectSize", -1, default);
        Put("EffectMask", Find("EffectSize", -1), new(0, middle.Y, 0));
        Put("HPSize", -1, default);
        Put("HPMask", Find("HPSize", -1), new(0, TopAsSeen(solid), 0));
        return all;

        int Find(string name, int otherwise) => all.FindIndex(b => b.Name == name) is >= 0 and var i ? i : otherwise;
        void Put(string name, int bone, Vector3 at)
        {
            if (Find(name, -1) < 0)
                all.Add(new(name, bone, at));
        }
        // A hand is the piece of the arm that lies farthest from its joint.
        Vector3 Hand(int bone, Vector3 otherwise)
        {
            var far = solid
                .Where(piece => piece.Bone == bone && bone != body && bone != Root)
                .Select(piece => (piece.Bounds.Low + piece.Bounds.High) / 2)
                .OrderByDescending(place => Vector3.DistanceSquared(place, all[bone].At))
                .ToArray();
            return far.Length > 0 ? far[0] : otherwise;
        }
    }

    /// <summary>
    /// The height over the model's middle that clears its clay in the picture. Seen from above, what lies further back
    /// stands higher, and a model may turn any side to the back.
    /// </summary>
    static float TopAsSeen(Piece[] pieces)
    {
        const float DepthShare = .6f; // tails and snouts may reach under a bar
        float slope = MathF.Tan(float.DegreesToRadians(View.UsualPitch));
        float top = 0;
        foreach (var piece in pieces)
        {
            var (low, high) = piece.Bounds;
            Vector3 middle = (low + high) / 2;
            Vector3 half = (high - low) / 2;
            float bulge = new Vector2(half.Y, half.Z * slope).Length();
            top = MathF.Max(top, middle.Y + MathF.Abs(middle.Z) * slope * DepthShare + bulge);
        }
        return top;
    }

    internal static (Vector3 Low, Vector3 High) BoundsOf(Piece[] pieces, Vector3 low = default, Vector3 high = default)
    {
        if (pieces.Length == 0)
            return (low, high);
        low = new(float.MaxValue);
        high = new(float.MinValue);
        foreach (var piece in pieces)
        {
            var b = piece.Bounds;
            low = Vector3.Min(low, b.Low);
            high = Vector3.Max(high, b.High);
        }
        return (low, high);
    }
}
