/*
 * Times the physics of a room full of actors, bullets and boxes over 1200 frames and reports the
 * median and the garbage of the second half. Run makes the room, then the actors and bullets from
 * one seeded Random, and moves both by hand, by each Mover's Speed per frame. The timed step holds
 * the Loop step, a cast for each bullet and the bullets' own moves; the actors are moved before
 * the clock starts.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Physics;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// The physics of a full room: 60 actors with four colliders each, 300 bullets that cast in every frame, 100 boxes.
/// </summary>
public sealed class Physics : Measurement
{
    const int Frames = 1200;

    sealed class Mover : Component
    {
        public Vector3 Speed;
        public int Met;

        protected override void TriggerEntered(Collider other) => Met++;

        protected override void Collided(in Contact contact) => Met++;
    }

    public override void Run()
    {
        PhysicsRules.Apply();
        var random = new Random(5);
        Vector3 Spot() => new((float)random.NextDouble() * 11 - 5.5f, 0, (float)random.NextDouble() * 22 - 11);
        // The small shift in x keeps a spot at the very origin from giving a zero vector, which
        // Normalize would turn into NaN.
        Vector3 Speed(float size) => Vector3.Normalize(Spot() + new Vector3(.01f, 0, 0)) * size;
        MakeRoom(Spot);
        // ToArray makes the nodes once; a lazy sequence would make new ones each time it is gone
        // through.
        var actors = Enumerable.Range(0, 60).Select(_ => MakeActor(Spot(), Speed(.05f))).ToArray();
        var bullets = Enumerable.Range(0, 300).Select(_ => MakeBullet(Spot(), Speed(.2f))).ToArray();

        int mask = Layers.Mask("Player", "Fly", "MapOutWall", "Bullet2Map");
        // Cleared and used again for each cast, so that the list itself adds no garbage per frame.
        var hits = new List<Hit>(64);
        Action step = () =>
        {
            Loop.Step();
            foreach (var bullet in bullets)
            {
                hits.Clear();
                // The ball starts one move behind the bullet. A move is .2 long, so a cast of .4
                // reaches from the last position to the next one.
                Space.CastAll(Form.Ball(bullet.Node.Position - bullet.Speed, .2f), bullet.Speed, .4f, mask, hits);
                bullet.Node.Position += bullet.Speed;
                // Bullets that leave the room start again from its middle, which keeps all 300 in
                // play.
                if (MathF.Abs(bullet.Node.Position.X) > 6 || MathF.Abs(bullet.Node.Position.Z) > 12)
                    bullet.Node.Position = new(0, 1, 0);
            }
        };
        var times = new double[Frames];
        long before = 0;
        for (int frame = 0; frame < Frames; frame++)
        {
            // The first 600 frames are warm-up, for the garbage as for the median below.
            if (frame == Frames / 2)
                before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var actor in actors)
                actor.Node.Position += actor.Speed;
            times[frame] = Stopwatches.Milliseconds(step);
        }
        long garbage = (GC.GetAllocatedBytesForCurrentThread() - before) / (Frames / 2);
        Say("physics-ms", Median(times[(Frames / 2)..]), "ms");
        Say("physics-allocated-bytes", garbage, "bytes");
        World.Clear();
    }

    static void MakeRoom(Func<Vector3> spot)
    {
        Box("MapOutWall", new(8, 0, 0), new(4, 11, 30));
        Box("MapOutWall", new(-8, 0, 0), new(4, 11, 30));
        Box("MapOutWall", new(0, 0, 14), new(20, 11, 4));
        Box("MapOutWall", new(0, 0, -14), new(20, 11, 4));
        // Each of the 48 obstacles is two boxes at one place, one to stand for itself and one on
        // the layer Bullet2Map. With the four walls that makes 100.
        for (int i = 0; i < 48; i++)
        {
            var at = spot();
            // Rounds to the middle of a tile: x to whole numbers, z to multiples of the stretched
            // depth. Two obstacles may land on the same tile.
            at = new(
                MathF.Round(at.X),
                .5f,
                MathF.Round(at.Z / Qel.Util.Utils.DepthStretch) * Qel.Util.Utils.DepthStretch
            );
            Box(i % 3 == 0 ? "Waters" : "Stone", at, new(1, 3, Qel.Util.Utils.DepthStretch));
            Box("Bullet2Map", at, new(1, 3, Qel.Util.Utils.DepthStretch));
        }
    }

    static void Box(string layer, Vector3 at, Vector3 size) =>
        new Node(layer) { Layer = Layers.Number(layer), Position = at }.Add<BoxCollider>(b => b.Size = size);

    static Mover MakeActor(Vector3 at, Vector3 speed)
    {
        var node = new Node("actor") { Layer = Layers.Number("Player"), Position = at };
        node.Add<PhysicalBody>();
        node.Add<CapsuleCollider>(c => c.Radius = .4f);
        // Three children with a capsule each, on layers of their own, join the one on the actor:
        // four colliders in all.
        foreach (var layer in new[] { "Entity2MapOutWall", "Entity2Stone", "Entity2Water" })
            new Node(layer, node) { Layer = Layers.Number(layer) }.Add<CapsuleCollider>(c => c.Radius = .4f);
        return node.Add<Mover>(m => m.Speed = speed);
    }

    static Mover MakeBullet(Vector3 at, Vector3 speed)
    {
        var node = new Node("bullet") { Layer = Layers.Number("Bullet"), Position = at + Vector3.UnitY };
        node.Add<SphereCollider>(s =>
        {
            s.Radius = .2f;
            s.Trigger = true;
        });
        return node.Add<Mover>(m => m.Speed = speed);
    }
}
