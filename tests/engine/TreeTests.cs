/*
 * Changes a forest of nodes at random and checks that each Witness hears its hooks in a permitted
 * order and runs exactly while it should. Change makes one random step; the hooks it sets off may
 * call Change again through Meddle, so the tree is altered in the middle of its own work.
 * Complaints from the hooks, the log and the check after each step gather in faults, which must
 * stay empty. The state is static so that the hooks can reach it, and each round has its own seed,
 * so a failure can be repeated.
 */
using Engine.Objects;
using Engine.Steps;

namespace Tests;

/// <summary>
/// Hooks that create, move, switch and destroy at random, while others are being created, moved, switched and
/// destroyed.
/// </summary>
public class TreeTests : IDisposable
{
    static readonly List<Node> nodes = [];
    static readonly List<Witness> witnesses = [];
    static readonly List<string> faults = [];
    static Random random = new();
    /// <summary>
    /// How many changes are nested in hooks at the moment. At 3 Meddle does nothing more, which
    /// keeps the recursion finite.
    /// </summary>
    static int depth;

    public TreeTests() => Log.Written += Listen;

    public void Dispose()
    {
        Log.Written -= Listen;
        World.Clear();
    }

    static void Listen(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Fault)
            faults.Add(text);
    }

    class Witness : Component
    {
        public string State = "new";
        bool known;

        /// <summary>
        /// State is set before Meddle, because a nested change may call the next hook of this same
        /// witness, which must be judged by the new state.
        /// </summary>
        void Now(string state, params string[] after)
        {
            if (!after.Contains(State))
                faults.Add($"{state} after {State}");
            State = state;
            Meddle();
        }

        void Works(bool first)
        {
            // FirstFrame passes true and must find known still false; the other two pass false and
            // must find it true. So a frame before the first one is a fault, and so is a second
            // first one.
            if (State != "enabled" || known == first)
                faults.Add($"a frame while {State}");
            known = true;
            Meddle();
        }

        static void Meddle()
        {
            if (depth < 3 && random.Next(4) == 0)
            {
                depth++;
                Change();
                depth--;
            }
        }

        protected internal override void Created() => Now("created", "new");

        protected internal override void Enabled() => Now("enabled", "created", "disabled");

        protected internal override void Disabled() => Now("disabled", "enabled");

        protected internal override void Destroyed() => Now("destroyed", "created", "disabled");

        protected internal override void FirstFrame() => Works(true);

        protected internal override void Frame() => Works(false);

        protected internal override void LateFrame() => Works(false);
    }

    static void Change()
    {
        // Nodes that are gone leave the list first, and a new one is grown when few are left, so
        // the picks below have something to choose from.
        nodes.RemoveAll(n => n.Gone);
        if (nodes.Count < 5)
            Grow(null);
        Node one = nodes[random.Next(nodes.Count)];
        Node other = nodes[random.Next(nodes.Count)];
        var witness = one.Get<Witness>();
        // A number whose condition fails matches no case, and that step changes nothing.
        switch (random.Next(10))
        {
            case 0 or 1 when nodes.Count < 40:
                Grow(other);
                break;
            case 2 or 3:
                one.Active = !one.Active;
                break;
            // A node can't be hung below one that is inside it, as that would close a ring.
            case 4 when other?.IsInside(one) != true:
                one.SetParent(other);
                break;
            case 5:
                one.SetParent(null);
                break;
            case 6:
                one.Destroy();
                break;
            case 7 when random.Next(3) == 0:
                one.DestroyNow();
                break;
            case 8 when witness != null:
                witness.On = !witness.On;
                break;
            case 9 when random.Next(3) == 0:
                witness?.Destroy();
                break;
        }
    }

    static void Grow(Node? parent)
    {
        var node = new Node("node", parent);
        nodes.Add(node);
        // Adding a witness may run hooks that destroy this very node, so Gone is asked again
        // before each one.
        for (int i = random.Next(3); i > 0 && !node.Gone; i--)
            node.Add<Witness>(w =>
            {
                w.On = random.Next(4) > 0;
                witnesses.Add(w);
            });
    }

    [Fact]
    public void Whatever_hooks_do_everybody_hears_theirs_in_order_and_runs_only_while_active()
    {
        for (int seed = 0; seed < 500; seed++)
        {
            random = new(seed);
            nodes.Clear();
            witnesses.Clear();
            faults.Clear();
            for (int i = 0; i < 60; i++)
            {
                Change();
                if (random.Next(5) == 0)
                    Loop.Step();
                foreach (var w in witnesses)
                {
                    // Running must agree with the switch, the node and the last hook heard. A
                    // witness that is gone may still be "new", if it went before it was created.
                    bool runs = w is { On: true, Gone: false, Node.ActiveInTree: true };
                    if (
                        runs != w.Running
                        || runs != (w.State == "enabled")
                        || w.Gone && w.State is not ("destroyed" or "new")
                        || w.Node.Gone && !w.Gone
                    )
                        faults.Add(
                            $"{w.State}, on {w.On}, gone {w.Gone}, running {w.Running}, on a node that is gone {w.Node.Gone}, active {w.Node.ActiveInTree}"
                        );
                }
                Assert.True(faults.Count == 0, $"seed {seed}, change {i}: {string.Join("; ", faults.Take(5))}");
            }
            // At this depth Meddle stays quiet, so Clear meets no hooks that grow new nodes.
            depth = 3; // the end is left in peace
            World.Clear();
            depth = 0;
        }
    }
}
