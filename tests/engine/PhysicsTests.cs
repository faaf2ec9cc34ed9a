/*
 * Checks how Space.Step pushes bodies out of walls and each other, which contact hooks it calls,
 * and what casts meet. A test places nodes with colliders, moves them by setting Position, runs
 * Step, and compares the places reached or the lines that Ear components wrote into the calls
 * list, which Step empties as it returns them. The layer rules are applied before a test starts;
 * faults written to the log are gathered by Listen, and Dispose fails the test if there are any.
 * In the numbers, 1.01 is two radii of .5 plus the gap of .01 that a push leaves.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Physics;
using Engine.Steps;
using Kilnheart;

namespace Tests;

public class PhysicsTests : IDisposable
{
    readonly List<string> calls = [];
    readonly List<string> faults = [];

    public PhysicsTests()
    {
        PhysicsRules.Apply();
        Log.Written += Listen;
    }

    public void Dispose()
    {
        // The assert comes last: if it fails, the listener is already off and the world empty, so
        // the next test starts from nothing.
        Log.Written -= Listen;
        World.Clear();
        Assert.Empty(faults);
    }

    void Listen(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Fault)
            faults.Add(text);
    }

    class Ear : Component
    {
        public List<string> Calls = null!;
        public Action<string>? Then;
        public Vector3 Point;

        void Say(string what, Collider other)
        {
            Calls.Add($"{Node.Name} {what} {other.Node.Name}");
            Then?.Invoke(what);
        }

        protected internal override void TriggerEntered(Collider other) => Say("meets", other);

        protected internal override void TriggerStays(Collider other) => Say("keeps", other);

        protected internal override void TriggerLeft(Collider other) => Say("leaves", other);

        protected internal override void Collided(in Contact contact)
        {
            Point = contact.Point;
            Say("hits", contact.Other);
        }

        protected internal override void CollisionStays(in Contact contact) => Say("rubs", contact.Other);

        protected internal override void CollisionEnded(Collider other) => Say("parts from", other);
    }

    static Node Place(string name, string layer, Vector3 at, Node? parent = null) =>
        new(name, parent) { Layer = Layers.Number(layer), LocalPosition = at };

    static Node Wall(string name, string layer, Vector3 at, Vector3 size)
    {
        var node = Place(name, layer, at);
        node.Add<BoxCollider>(b => b.Size = size);
        return node;
    }

    /// <summary>An actor as the game builds it: a main collider, and one more for each kind of obstacle.</summary>
    Node Actor(string name, Vector3 at, float radius = .5f, string layer = "Player", bool trigger = false)
    {
        var node = Place(name, layer, at);
        node.Add<PhysicalBody>();
        node.Add<SphereCollider>(s =>
        {
            // Trigger concerns only this main collider; the three below stay solid, so a trigger
            // actor passes through other actors and is still stopped by obstacles.
            s.Radius = radius;
            s.Trigger = trigger;
        });
        // Named after their layers, so that a test can find one and switch it off. Their contacts
        // with stones and outer walls push the body and call no hook, which keeps those walls out
        // of the actor's log.
        foreach (var kind in new[] { "Entity2MapOutWall", "Entity2Stone", "Entity2Water" })
            Place(kind, kind, default, node).Add<SphereCollider>(s => s.Radius = radius);
        node.Add<Ear>(e => e.Calls = calls);
        return node;
    }

    string Step()
    {
        Space.Step();
        return Said();
    }

    string Said() => calls.TakeAll(", ");

    // ---- push-out

    [Theory]
    [InlineData("Stone", 0)]
    [InlineData("Waters", 0)]
    [InlineData("MapOutWall", 0)]
    [InlineData("Stone", 37)] // degrees
    public void Walls_in_a_row_hold_nobody_up(string layer, float turn)
    {
        // The wall faces lie at local z -.5, and with the radius of .5 and the gap of .01 the
        // actor rests at -1.01. SetParent with false keeps the local places, so the whole row
        // turns with its parent.
        var row = new Node { LocalAngles = new(0, turn, 0) };
        for (int i = 0; i < 8; i++)
            Wall("wall", layer, new(i, .5f, 0), new(1, 3, 1)).SetParent(row, false);
        Vector3 along = row.Right;
        Vector3 into = row.Forward;
        var actor = Actor("hero", -into * 1.01f);
        for (int step = 0; step < 70; step++)
        {
            // A step goes .1 along and .1 into the wall. The push must take back just the second
            // part: a seam between two boxes that caught the ball would show up as a lag in X. 70
            // steps make 7, still on the row, which ends at 7.5.
            actor.Position += (along + into) * .1f;
            Step();
            var local = row.ToLocalPoint(actor.Position);
            Assert.Equal((step + 1) * .1f, local.X, 3);
            Assert.Equal(-1.01f, local.Z, 3); // clear of the wall
            Assert.Equal(0, local.Y, 5);
        }
    }

    [Fact]
    public void Boxes_slide_along_a_row_too()
    {
        for (int i = 0; i < 8; i++)
            Wall("wall", "Stone", new(i, 0, 0), new(1, 3, 1));
        var actor = Place("crate", "Entity2Stone", new(0, 0, -1.01f));
        actor.Add<PhysicalBody>();
        actor.Add<BoxCollider>();
        for (int step = 0; step < 60; step++)
        {
            actor.Position += new Vector3(.1f, 0, .05f);
            Step();
        }
        Assert.Equal(6, actor.Position.X, 3);
        Assert.Equal(-1.01f, actor.Position.Z, 3);
    }

    [Theory]
    [InlineData(0, 1.8f)] // a gap too narrow to pass
    [InlineData(45, 2)] // a wedge
    public void Who_presses_into_a_narrow_place_comes_to_rest(float turn, float apart)
    {
        // Both openings are narrower than the ball, which is 1 wide: .5 to 1.3 leaves .8, and the
        // corner of the turned box at .707 leaves .793 to the face at 1.5.
        Wall("left", "Stone", default, Vector3.One).LocalAngles = new(0, turn, 0);
        Wall("right", "Stone", new(apart, 0, 0), Vector3.One);
        var actor = Actor("hero", new(1, 0, -2));
        Vector3 last = default;
        for (int step = 0; step < 60; step++)
        {
            // Taken before the move, so last and the position after the step are two resting
            // places; if the push swung between the two walls they would differ.
            last = actor.Position;
            actor.Position += new Vector3(0, 0, .08f);
            Step();
        }
        Assert.True(Vector3.Distance(last, actor.Position) < 1e-3f, $"it still trembles by {actor.Position - last}");
        Assert.True(actor.Position.Z < -.4f);
    }

    [Fact]
    public void A_crowd_in_a_corner_ends_outside_of_the_walls()
    {
        // The faces are at x 3 and z 3, so with a radius of .5 no centre may pass 2.5.
        Wall("right", "MapOutWall", new(5, 0, 0), new(4, 10, 20));
        Wall("up", "MapOutWall", new(0, 0, 5), new(20, 10, 4));
        var crowd = Enumerable
            .Range(0, 12)
            .Select(i => Actor("a" + i, new(2 + i % 4 * .1f, 0, 2 + i / 4 * .1f)))
            .ToArray();
        for (int step = 0; step < 60; step++)
        {
            foreach (var one in crowd)
                one.Position += new Vector3(.05f, 0, .05f);
            Step();
            foreach (var one in crowd)
                Assert.True(
                    one.Position.X < 2.5001f && one.Position.Z < 2.5001f,
                    $"{one.Name} stands in a wall at {one.Position}"
                );
        }
        // Without further pressing, the crowd gets 120 steps to spread: keeping out of the walls
        // is asked after every step above, keeping apart only here.
        for (int step = 0; step < 120; step++)
            Step();
        for (int i = 0; i < crowd.Length; i++)
        for (int j = 0; j < i; j++)
            Assert.True(Vector3.Distance(crowd[i].Position, crowd[j].Position) > .99f);
    }

    [Theory]
    [InlineData(1.2f, 1)]
    [InlineData(2, 1)]
    [InlineData(.8f, 5)]
    public void Nobody_is_pushed_through_a_wall_by_those_who_land_on_him(float radius, int count)
    {
        Wall("stone", "Stone", default, new(1, 6, 1));
        // He touches the stone already: -.5 - .32 - .01 = -.83. The frozen bosses at -1.2 overlap
        // him and give no way, so their push drives him towards the stone.
        var hero = Actor("hero", new(-.83f, 0, 0), radius: .32f);
        for (int i = 0; i < count; i++)
            Actor("boss", new(-1.2f, 0, 0), radius).Get<PhysicalBody>()!.Frozen = true;
        for (int step = 0; step < 30; step++)
            Step();
        Assert.True(hero.Position.X < -.8f || Math.Abs(hero.Position.Z) > .8f, $"He stands at {hero.Position}.");
        Assert.True(hero.Position.X < .5f, $"He came out behind the stone, at {hero.Position}.");
    }

    [Fact]
    public void Only_what_may_move_is_pushed_and_heights_are_kept()
    {
        // The overlap is 1.01 - .6 = .41, shared as .205 each, which gives -.205 and .805.
        Node a = Actor("a", new(0, .3f, 0));
        Node b = Actor("b", new(.6f, .3f, 0));
        Step();
        Assert.Equal((-.205f, .805f), (MathF.Round(a.Position.X, 4), MathF.Round(b.Position.X, 4)));
        Assert.Equal((.3f, .3f), (a.Position.Y, b.Position.Y));

        a.Get<PhysicalBody>()!.Frozen = true;
        a.Position = default;
        b.Position = new(.6f, 0, 0);
        Step();
        Assert.Equal((0, 1.01f), (a.Position.X, MathF.Round(b.Position.X, 4)));

        b.Get<SphereCollider>()!.Trigger = true;
        b.Position = new(.6f, 0, 0);
        Step();
        Assert.Equal(.6f, b.Position.X);

        // Covers z -1.1 to -.1 and y -1 to 2, so b at z 0 reaches .4 into it and would be pushed
        // if its stone collider were on.
        var stone = Wall("stone", "Stone", new(.6f, .5f, -.6f), new(1, 3, 1));
        b.Find("Entity2Stone")!.Get<Collider>()!.On = false; // flies over stones
        Step();
        Assert.Equal(new(.6f, 0, 0), b.Position);
        b.Find("Entity2Stone")!.Get<Collider>()!.On = true;
        b.Position += new Vector3(0, 3, 0); // jumps over it
        Step();
        Assert.Equal(new(.6f, 3, 0), b.Position);
        b.Position -= new Vector3(0, .6f, 0); // lands on its rim
        Step();
        // The push is flat and takes no account of the height above the rim: -.1 + .5 + .01 = .41.
        // By true distance, with the centre .4 above the top, z .2 would already be clear.
        Assert.Equal(.41f, b.Position.Z, 3);
        Assert.Equal(2.4f, b.Position.Y, 4);
    }

    // ---- contacts

    [Fact]
    public void Every_pair_of_colliders_meets_keeps_and_leaves_once()
    {
        var hero = Actor("hero", default);
        var zone = Place("zone", "Goods", new(5, 0, 0));
        zone.Add<BoxCollider>(b => b.Trigger = true);
        var second = zone.Add<SphereCollider>(s => s.Trigger = true);
        zone.Add<Ear>(e => e.Calls = calls);
        Assert.Equal("", Step());
        zone.Position = default;
        // The two colliders of zone each make a pair with hero, and a pair is told to both ears:
        // four lines.
        Assert.Equal("hero meets zone, zone meets hero, hero meets zone, zone meets hero", Step());
        Assert.Equal("hero keeps zone, zone keeps hero, hero keeps zone, zone keeps hero", Step());
        second.Centre = new(0, 0, 100);
        Assert.Equal("hero keeps zone, zone keeps hero, hero leaves zone, zone leaves hero", Step());
        zone.Get<BoxCollider>()!.On = false;
        Assert.Equal("hero leaves zone, zone leaves hero", Step());
        zone.Get<BoxCollider>()!.On = true;
        Assert.Equal("hero meets zone, zone meets hero", Step());
        // An inactive node hears nothing itself, so only hero is told.
        zone.Active = false;
        Assert.Equal("hero leaves zone", Step());
        zone.Active = true;
        Step();
        Said();
        zone.Destroy();
        Assert.Equal("", Step()); // the dead take no leave
    }

    [Fact]
    public void A_solid_contact_outlasts_the_push_and_ends_beyond_a_small_gap()
    {
        Node hero = Actor("hero", default);
        Node monster = Actor("monster", new(.9f, 0, 0), layer: "Fly");
        hero.Get<PhysicalBody>()!.Frozen = true;
        Assert.Equal("hero hits monster, monster hits hero", Step());
        Assert.Equal(1.01f, monster.Position.X, 4);
        Assert.Equal("hero rubs monster, monster rubs hero", Step());
        // At 1.01 they no longer overlap. The solid contact goes on over the gap, but a trigger
        // has to overlap to meet, so the change ends the one and begins nothing.
        monster.Get<SphereCollider>()!.Trigger = true;
        Assert.Equal("hero parts from monster, monster parts from hero", Step());
        monster.Position = new(.95f, 0, 0);
        Assert.Equal("hero meets monster, monster meets hero", Step());
        // Now they overlap, so the kind changes within one step: the trigger contact ends, the
        // solid one begins, and the push puts the monster back to 1.01.
        monster.Get<SphereCollider>()!.Trigger = false;
        Assert.Equal("hero leaves monster, monster leaves hero, hero hits monster, monster hits hero", Step());
        // A gap of .015 still holds a contact that has begun, and .03 ends it; this keeps a body
        // at the edge from hitting and parting by turns.
        monster.Position = new(1.015f, 0, 0);
        Assert.Equal("hero rubs monster, monster rubs hero", Step());
        monster.Position = new(1.03f, 0, 0);
        Assert.Equal("hero parts from monster, monster parts from hero", Step());
        monster.Position = new(1.015f, 0, 0);
        Assert.Equal("", Step()); // near is not enough to begin
    }

    [Theory]
    [InlineData("PlayerAbsorb", "Goods", "a meets b, b meets a")]
    [InlineData("PlayerAbsorb", "Map", "")]
    [InlineData("Player", "Map", "a meets b, b meets a")]
    [InlineData("", "Bullet", "a meets b, b meets a")]
    [InlineData("", "Goods", "")]
    [InlineData("Bullet", "Bullet", "")]
    [InlineData("Entity2Stone", "Stone", "")]
    [InlineData("BattleHits", "Stone", "")]
    public void Only_layers_that_meet_are_told(string one, string other, string said)
    {
        // One trigger of the two is enough to meet, and neither needs a body.
        Place("a", one, default).Add<SphereCollider>(s => s.Trigger = true).Node.Add<Ear>(e => e.Calls = calls);
        Place("b", other, default).Add<SphereCollider>().Node.Add<Ear>(e => e.Calls = calls);
        Assert.Equal(said, Step());
    }

    [Fact]
    public void A_bouncing_monster_feels_the_wall_that_stops_it()
    {
        // The face is at x 1, so the monster at .55 reaches .05 into it and is put back to 1 - .51
        // = .49. The feeler is told of the wall although the same step undoes the overlap, and its
        // point lies where the overlap was.
        Wall("wall", "MapOutWall", new(3, 0, 0), new(4, 10, 20));
        var monster = Actor("monster", default);
        var feeler = Place("feeler", "BattleHits", default, monster)
            .Add<CapsuleCollider>()
            .Node.Add<Ear>(e => e.Calls = calls);
        monster.Position = new(.55f, 0, 0);
        Assert.Equal("feeler hits wall", Step());
        Assert.Equal(.49f, monster.Position.X, 4);
        Assert.InRange(feeler.Point.X, 1, 1.0501f); // where they overlap
    }

    [Fact]
    public void Hooks_may_change_anything()
    {
        var hero = Actor("hero", default);
        Node first = Place("first", "Goods", default);
        Node second = Place("second", "Goods", default);
        foreach (var zone in new[] { first, second })
            zone.Add<SphereCollider>(s => s.Trigger = true);
        // Runs in the middle of the step, while hero is being told of first, with second still to
        // come. second is gone before its turn, third has to wait for the next step, and the
        // handler takes itself off so that it runs once.
        hero.Get<Ear>()!.Then = _ =>
        {
            second.DestroyNow();
            first.Active = false;
            Place("third", "Goods", default).Add<SphereCollider>(s => s.Trigger = true);
            hero.Get<Ear>()!.Then = null;
        };
        Assert.Equal("hero meets first", Step());
        Assert.Equal("hero leaves first, hero meets third", Step());
        // hero dies inside its own hook; the step must get through, and the next has nobody left
        // to tell.
        hero.Get<Ear>()!.Then = _ => hero.DestroyNow();
        Assert.Equal("hero keeps third", Step());
        Assert.Equal("", Step());
    }

    // ---- casts

    static string Names(List<Hit> hits) => string.Join(" ", hits.Select(h => $"{h.Node.Name}@{h.Distance:0.##}"));

    [Fact]
    public void Casts_see_the_world_as_it_stands_now()
    {
        int stones = Layers.Mask("Stone");
        int both = Layers.Mask("Stone", "MapOutWall");
        Node near = Wall("near", "Stone", new(5, 0, 0), Vector3.One);
        Node far = Wall("far", "Stone", new(9, 0, 0), Vector3.One);
        var hits = new List<Hit>();
        // The way is 7 long, yet distances come out in world units: 5 - .5 = 4.5 and 9 - .5 = 8.5.
        Assert.Equal(2, Space.CastAll(Form.Point(default), new(7, 0, 0), 50, stones, hits));
        Assert.Equal("near@4.5 far@8.5", Names(hits));
        // From here on no step runs between a change and the cast after it: place, size, layer,
        // parent and Active must count at once.
        near.Position = new(12, 0, 0);
        Assert.True(Space.Ray(default, Vector3.UnitX, 50, stones, out var hit));
        Assert.Equal(
            (far, 8.5f, new Vector3(8.5f, 0, 0), -Vector3.UnitX),
            (hit.Node, hit.Distance, hit.Point, hit.Normal)
        );
        far.Get<BoxCollider>()!.Size = new(3, 1, 1);
        Assert.True(Space.Ray(default, Vector3.UnitX, 50, stones, out hit) && hit.Distance == 7.5f);
        Assert.False(Space.Ray(default, Vector3.UnitX, 7.4f, stones, out _));
        far.Layer = Layers.Number("MapOutWall");
        Assert.True(Space.Ray(default, Vector3.UnitX, 50, stones, out hit) && hit.Node == near);
        Assert.True(Space.Ray(default, Vector3.UnitX, 50, both, out hit) && hit.Node == far);
        far.Destroy();
        Assert.True(Space.Ray(default, Vector3.UnitX, 50, both, out hit) && hit.Node == near);
        // The stretch acts on place and size alike: the near face is at (10 - .5) x 1.23 = 11.685.
        var room = new Node { LocalScale = new(1, 1, 1.23f) };
        near.SetParent(room, false);
        near.LocalPosition = new(0, 0, 10);
        Assert.True(
            Space.Ray(default, Vector3.UnitZ, 50, both, out hit) && Math.Abs(hit.Distance - 9.5f * 1.23f) < 1e-4f
        );
        near.Active = false;
        Assert.False(Space.Ray(default, Vector3.UnitZ, 50, both, out _));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "body@4.2")]
    [InlineData(2, "body@3.63")]
    public void Only_casts_that_ask_for_margins_meet_them(float margins, string met)
    {
        // The ray passes .6 beside the centre and misses the radius of .5. With margins 1 the
        // radius counts as 1 and is met at 5 - .8 = 4.2; with 2 it counts as 1.5 and is met at 5 -
        // 1.375 = 3.625.
        Actor("body", new(5, 0, 0)).Get<SphereCollider>()!.CastMargin = .5f;
        Actor("neighbour", new(5, 0, 1.2f), radius: .6f);
        var from = new Vector3(0, 0, -.6f);
        var hits = new List<Hit>();
        Space.CastAll(Form.Point(from), Vector3.UnitX, 50, Layers.Mask("Player"), hits, margins);
        Assert.Equal(met, Names(hits));
        Assert.Equal("", Step());
    }

    [Fact]
    public void Only_triggers_feel_the_margin_for_contacts()
    {
        // Reaches .7 for triggers: near at 1.1 is within .7 + .5 = 1.2, far at 1.3 is not. solid
        // is as close as near but no trigger, so it isn't told.
        Actor("shot", default, layer: "Bullet").Get<SphereCollider>()!.ContactMargin = .2f;
        Actor("solid", new(1.1f, 0, 0));
        Actor("near", new(-1.1f, 0, 0), trigger: true);
        Actor("far", new(0, 0, 1.3f), trigger: true);
        Assert.Equal("shot meets near, near meets shot", Step());
        // Passes .6 from the centre, inside the contact margin but outside the radius, so casts
        // take no notice of that margin.
        Assert.False(Space.Ray(new(.6f, 0, -5), Vector3.UnitZ, 50, Layers.Mask("Bullet"), out _));
    }

    /// <summary>
    /// An overlap at the start counts for CastAll at distance 0, while Cast takes it only if the
    /// centre of the form is inside the stone, which reaches from -.5 to .5. A point that lies just
    /// .005 deep and heads out is met by neither. Boxes are given by half their size: at -.9 a half
    /// of .5 reaches -.4 and overlaps.
    /// </summary>
    public static TheoryData<string, Form, Vector3, float, string, string> Starts =>
        new()
        {
            // what is cast, from where, along, how far; met by the list form, met by the nearest form
            { "a ball that overlaps, moving off", Form.Ball(new(-.9f, 0, 0), .5f), -Vector3.UnitX, 5, "stone@0", "" },
            {
                "a ball whose centre is inside",
                Form.Ball(new(-.4f, 0, 0), .5f),
                -Vector3.UnitX,
                5,
                "stone@0",
                "stone@0"
            },
            { "a ball that doesn't move", Form.Ball(new(-.9f, 0, 0), .5f), default, 0, "stone@0", "" },
            { "a ball beside it that doesn't move", Form.Ball(new(-1.1f, 0, 0), .5f), Vector3.UnitX, 0, "", "" },
            { "a still box", Form.Box(new(-.9f, 0, 0), new(.5f)), Vector3.UnitY, 0, "stone@0", "" },
            {
                "a capsule without length",
                Form.Capsule(new(-3, 0, 0), new(-3, 0, 0), .5f),
                Vector3.UnitX,
                5,
                "stone@2",
                "stone@2"
            },
            { "a ray from inside", Form.Point(new(.2f, 0, 0)), Vector3.UnitX, 5, "stone@0", "stone@0" },
            { "a point inside", Form.Point(new(.2f, 0, 0)), default, 0, "stone@0", "stone@0" },
            {
                "a ray that goes on from where it met the wall",
                Form.Point(new(-.495f, 0, 0)),
                new(-1, 0, 1),
                5,
                "",
                ""
            },
            { "a ray along the face", Form.Point(new(-.5f, 0, -3)), Vector3.UnitZ, 5, "", "" },
        };

    [Theory, MemberData(nameof(Starts))]
    public void Overlaps_at_the_start(string what, Form form, Vector3 way, float length, string all, string nearest)
    {
        Wall("stone", "Stone", default, Vector3.One);
        var hits = new List<Hit>();
        Space.CastAll(form, way, length, -1, hits);
        Assert.True(all == Names(hits), $"{what}: {Names(hits)}");
        Assert.True(Space.Cast(form, way, length, -1, out var hit) == (nearest != ""), what);
        if (nearest != "")
            Assert.Equal(nearest, Names([hit]));
        if (all == "stone@0")
            Assert.Equal(new(form.Centre.X < 0 ? -1 : 1, 0, 0), hits[0].Normal); // the shortest flat way out
    }

    /// <summary>
    /// Checks all pairs of shapes against a slow search that knows nothing but the nearest point of one shape.
    /// </summary>
    [Fact]
    public void Moving_shapes_stop_where_they_touch()
    {
        var random = new Random(7);
        float Number(float size) => (float)(random.NextDouble() * 2 - 1) * size;
        Vector3 Spot(float size) => new(Number(size), Number(size), Number(size));
        Quaternion Turn() =>
            random.Next(3) switch
            {
                0 => Quaternion.Identity,
                1 => Quaternion.CreateFromYawPitchRoll(Number(3), 0, 0),
                _ => Quaternion.CreateFromYawPitchRoll(Number(3), Number(3), Number(3)),
            };
        Form Any(Vector3 at) =>
            random.Next(4) switch
            {
                0 => Form.Point(at),
                1 => Form.Ball(at, .2f + Math.Abs(Number(1))),
                2 => random.Next(2) == 0
                    ? Form.Capsule(at - new Vector3(0, .5f, 0), at + new Vector3(0, .5f, 0), .4f)
                    : Form.Capsule(at, at + Spot(1), .3f),
                _ => Form.Box(at, new(.2f + Math.Abs(Number(1)), .5f, .3f), Turn()),
            };
        // Goes back and forth between the nearest points of both shapes until they stand still.
        // Both points belong to their shapes, so the result can come out too large when the tries
        // run out, but not too small.
        static float Gap(Form a, Form b, int tries = 60)
        {
            Vector3 p = a.Centre;
            Vector3 q = b.Centre;
            for (int i = 0; i < tries; i++)
            {
                var next = b.Nearest(p = a.Nearest(q));
                if (next == q)
                    break;
                q = next;
            }
            return Vector3.Distance(p, q);
        }
        int met = 0;
        int missed = 0;
        for (int round = 0; round < 1500; round++)
        {
            Form still = Any(default);
            // Starts 6 away and heads for a spot within 1.5 of the middle on each axis, so that
            // some rounds hit and some pass by.
            Form moving = Any(Vector3.Normalize(Spot(1)) * 6);
            var way = Vector3.Normalize(Spot(1.5f) - moving.Centre);
            // The two shapes are joined into one, which leaves a single point, the difference of
            // the centres, to move against it.
            bool hit = new MinkowskiSum(still, moving).Meets(
                moving.Centre - still.Centre,
                way,
                12,
                out float distance,
                out var normal
            );
            if (still.Count == 0 && moving.Count == 0 && still.Radius + moving.Radius == 0)
                continue;
            // Up to .02 before the hit, or over all 12 on a miss, the shapes must be apart
            // wherever they are sampled.
            float end = hit ? distance - .02f : 12;
            for (float at = 0; at < end; at += .25f)
                Assert.True(
                    Gap(still, moving with { Centre = moving.Centre + way * at }) > 1e-3f,
                    $"round {round} went through at {at}"
                );
            if (hit)
            {
                met++;
                var there = moving with { Centre = moving.Centre + way * distance };
                // Needs many tries, since near a touch the points close in slowly and too early an
                // end would look like a gap.
                Assert.True(Gap(still, there, 9000) < 5e-3f, $"round {round} stopped short");
                Assert.InRange(normal.Length(), .999f, 1.001f);
                Assert.True(Vector3.Dot(normal, way) < 1e-3f);
                var touch = Space.Touch(still, moving, there.Centre, normal);
                Assert.True(Vector3.Distance(still.Nearest(touch), touch) < .01f);
            }
            else
                missed++;
        }
        // Keeps the test from passing on shapes that hardly ever meet or hardly ever miss.
        Assert.True(met > 400 && missed > 200, $"{met} met, {missed} missed");
    }
}
