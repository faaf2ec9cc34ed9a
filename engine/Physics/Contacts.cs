/*
 * Turns overlaps between colliders into hook calls on components, in two halves. Find walks the
 * layer pairs of the rules, narrows candidates by bounds and then by exact forms, and leaves a
 * sorted list of pairs; on the way it hands solid pairs to Depenetration. Tell merges that list
 * with the previous one to decide which touches begin, last or end. The lists swap roles in Find,
 * so Tell has to run between one Find and the next.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Physics;

/// <summary>Finds who touches whom, and tells both sides when a touch begins, lasts and ends.</summary>
static class Contacts
{
    /// <summary>The older collider stands first. A pair that is only near still touches if it did before.</summary>
    readonly record struct Pair(Collider A, Collider B, bool Solid, bool OnlyNear, Vector3 Point)
    {
        /// <summary>
        /// With the older collider on top, a pair has the same key in every step: ages 3 and 7 give
        /// 3 * 2^32 + 7, whichever was met first.
        /// </summary>
        public long Key => (long)A.Age << 32 | (uint)B.Age;
    }

    static readonly Comparison<Pair> byAge = static (a, b) => a.Key.CompareTo(b.Key);
    static List<Pair> now = [];
    static List<Pair> before = [];
    static long step;

    public static void Find()
    {
        // Listeners store their nodes under this number, so raising it makes them look afresh.
        step++;
        (now, before) = (before, now);
        now.Clear();
        Depenetration.Clear();
        var rules = Space.Rules.Met;
        for (int i = 0; i < rules.Count; i++)
            Compare(Space.Groups[rules[i].One], Space.Groups[rules[i].Other], rules[i].How);
        CollectionsMarshal.AsSpan(now).Sort(byAge);
    }

    static void Compare(LayerGroup ones, LayerGroup others, LayerInteraction how)
    {
        bool pushes = (how & LayerInteraction.Push) != 0;
        for (int i = 0; i < ones.Count; i++)
        {
            // Where layers push, bounds reach further, since one push may bring together what is
            // still apart; Depenetration tests the overlap itself.
            var bounds = pushes ? ones.Bounds[i].Wider(Depenetration.Reach) : ones.Bounds[i];
            // Within one layer j starts after i, so that no collider meets itself and no pair
            // comes twice.
            for (int j = ones == others ? i + 1 : 0; j < others.Count; j++)
                if (bounds.Meets(others.Bounds[j]))
                    Compare(ones.Items[i], others.Items[j], how);
        }
    }

    static void Compare(Collider a, Collider b, LayerInteraction how)
    {
        if (a.Body != null && a.Body == b.Body)
            return;
        bool solid = !a.Trigger && !b.Trigger;
        // Comes before the question of listeners, because bodies are pushed even if nobody hears
        // of it.
        if (solid && (how & LayerInteraction.Push) != 0)
            Depenetration.Consider(a, b);
        if ((how & (solid ? LayerInteraction.Collisions : LayerInteraction.Triggers)) == 0)
            return;
        if (a.Heard.Of(a, solid, step) == null && b.Heard.Of(b, solid, step) == null)
            return;
        if (a.Age > b.Age)
            (a, b) = (b, a);
        if (solid)
            Touch(a, b);
        else if (
            new MinkowskiSum(a.Form, b.Form, a.ContactMargin + b.ContactMargin).Holds(b.Form.Centre - a.Form.Centre)
        )
            now.Add(new(a, b, false, false, default));
    }

    static void Touch(Collider a, Collider b)
    {
        var way = b.Form.Centre - a.Form.Centre;
        if (!new MinkowskiSum(a.Form, b.Form, Space.LastingGap).Holds(way))
            return;
        bool onlyNear = !new MinkowskiSum(a.Form, b.Form).Holds(way);
        MinkowskiSum.Flat(a.Form, b.Form, Space.LastingGap).Depth(way with { Y = 0 }, out var normal);
        now.Add(new(a, b, true, onlyNear, Space.Touch(a.Form, b.Form, b.Form.Centre, normal)));
    }

    /// <summary>Hooks may do anything: what they change shows at the next step.</summary>
    public static void Tell()
    {
        // Both lists are sorted by key and walked together. With keys 1, 3, 4 before and 3, 5 now:
        // 1 ends, 3 stays, 4 ends, 5 begins.
        int kept = 0;
        int old = 0;
        for (int i = 0; i < now.Count; i++)
        {
            var pair = now[i];
            while (old < before.Count && before[old].Key < pair.Key)
                End(before[old++]);
            bool known = old < before.Count && before[old].Key == pair.Key;
            bool lasts = known && before[old].Solid == pair.Solid;
            // One side changed between trigger and solid: the old kind of touch ends here, and the
            // new kind begins below unless it is only near.
            if (known && !lasts)
                End(before[old]);
            if (known)
                old++;
            if (pair.OnlyNear && !lasts)
                continue;
            // The write index never passes i, so only pairs already read are overwritten. Near
            // pairs skipped above are unknown to the next step, and so cannot pass for a lasting
            // touch.
            now[kept++] = pair;
            if (lasts)
                Stay(pair);
            else
                Begin(pair);
        }
        while (old < before.Count)
            End(before[old++]);
        now.RemoveRange(kept, now.Count - kept);
    }

    static void Begin(in Pair pair)
    {
        if (pair.Solid)
            Call(pair, static (component, own, other, point) => component.Collided(new(own, other, point)));
        else
            Call(pair, static (component, own, other, _) => component.TriggerEntered(other));
    }

    static void Stay(in Pair pair)
    {
        if (pair.Solid)
            Call(pair, static (component, own, other, point) => component.CollisionStays(new(own, other, point)));
        else
            Call(pair, static (component, own, other, _) => component.TriggerStays(other));
    }

    static void End(in Pair pair)
    {
        if (pair.Solid)
            Call(pair, static (component, own, other, _) => component.CollisionEnded(other));
        else
            Call(pair, static (component, own, other, _) => component.TriggerLeft(other));
    }

    delegate void Hook(Component listener, Collider own, Collider other, Vector3 point);

    static void Call(in Pair pair, Hook hook)
    {
        Call(pair.A, pair.B, pair, hook);
        Call(pair.B, pair.A, pair, hook);
    }

    static void Call(Collider own, Collider other, in Pair pair, Hook hook)
    {
        // For a pair that ended, this may be the first lookup of the step. A doomed collider on
        // either side silences both, the ending hooks included.
        if (Ended(own) || Ended(other) || own.Heard.Of(own, pair.Solid, step) is not { } node)
            return;
        var all = node.Components;
        for (int i = 0; i < all.Count && !Ended(own) && !Ended(other); )
        {
            var listener = all[i];
            if (listener.Running)
                try
                {
                    hook(listener, own, other, pair.Point);
                }
                catch (Exception e)
                {
                    // Were the exception to escape, Tell would stop midway: later pairs would go
                    // untold and the list would stay half compacted.
                    Log.Fault(e, listener);
                }
            if (i < all.Count && all[i] == listener)
                i++; // it may have taken itself off
        }
    }

    static bool Ended(Collider collider) => collider.Doomed;
}
