/*
 * Checks clay models on their way from text to picture. ModelReader turns lines into bones and
 * pieces, Mesher and Model.Mesh turn the pieces into triangles, ClayRenderer paints them, and a
 * Body hangs the bones under a node. Most tests parse a few lines and compare places, colours or
 * the message of a Flaw with values worked out by hand; others need the slime and bat among the
 * content files. Nodes live in the shared World, so Dispose clears it after each test.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Clay;
using Engine.Drawing;
using Engine.Objects;

namespace Tests;

public class ClayTests : IDisposable
{
    public void Dispose() => World.Clear();

    /// <summary>
    /// In an expression the name Model means this method, which is why static members of the type
    /// are reached through Engine.Clay.Model.
    /// </summary>
    static Model Model(string text) => ModelReader.Parse(text, "test");

    [Fact]
    public void A_pair_of_bones_carries_its_clay_twice_and_one_side_can_have_more()
    {
        var model = Model(
            """
            colour skin=#ff0000
            bone Body at=0,1,0
              ball at=0,1,0 size=.5 colour=skin
            bone2 Arm at=.5,1,0
              pill from=.5,1,0 to=1,.5,.2 size=.1
              ball at=1,.5,.2 size=.2
            bone ArmL
              ball at=-1,.2,.2 size=.1
            """
        );
        int right = model.BoneNumber("ArmR");
        int left = model.BoneNumber("ArmL");
        // bone2 gives ArmR at x=.5 and its mirror image ArmL at x=-.5.
        Assert.Equal(new Vector3(-.5f, 1, 0), model.Bones[left].At);
        // The pill and the ball under bone2 count once for each side. The later "bone ArmL" names
        // a bone that exists already and adds a third piece to it.
        Assert.Equal(2, model.Pieces.Count(p => p.Bone == right));
        Assert.Equal(3, model.Pieces.Count(p => p.Bone == left));
        Assert.All(model.Pieces, p => Assert.Equal(Vector3.UnitX, p.Colour)); // a colour lasts until another is named

        var root = model.MakeBones(new Node("monster") { LocalPosition = new(3, 0, 0), LocalAngles = new(0, 90, 0) });
        // From the shoulder at (-.5,1,0) the added ball at (-1,.2,.2) is about .96 away and the
        // mirrored one at (-1,.5,.2) only .73, so the weapon goes to the added one. The root's
        // quarter turn makes that (.2,.2,1), and its shift by 3 gives (3.2,.2,1).
        var weapon = root.Find("Body/ArmL/LeftWeapon")!;
        // In the hand: the piece farthest from the shoulder.
        Assert.True(Vector3.Distance(new(3.2f, .2f, 1), weapon.Position) < 1e-4f, $"{weapon.Position}");
    }

    [Fact]
    public void Clay_laid_on_the_surface_finds_it_and_a_patch_follows_it()
    {
        var model = Model(
            """
            bone Body
              ball at=0,1,0 size=.5
              cone at=0,0 on=top size=.1,.4
              eyes2 at=.2,1.1 size=.05
              patch at=0,.8 size=.1 thick=.02 colour=#ffffff
            """
        );
        // The ball's top is at 1 + .5 = 1.5, and half the cone's height of .4 comes on top of
        // that.
        Assert.Equal(1.7f, model.Pieces[1].At.Y, 2); // its lower end stands on the ball
        // Only x and y are given for the eyes. The depth has to be found so that their centres lie
        // on the ball, .5 from its middle.
        foreach (var eye in model.Pieces.Where(p => p.Size.X == .05f))
            Assert.Equal(.5f, Vector3.Distance(eye.At, new(0, 1, 0)), 2);
        // Keeps points on the front side only, and well within the patch, away from its rim where
        // the height falls off.
        var white = model
            .Mesh(Detail.Still)
            .Points.Where(p =>
                p.At.Y < .9f && p.At.Z > .4f && Vector2.Distance(new(p.At.X, p.At.Y), new(0, .8f)) < .05f
            );
        // The ball's radius of .5 and the patch's thickness of .02 make .52.
        Assert.Contains(white, p => Vector3.Distance(p.At, new(0, 1, 0)) is > .51f and < .53f);
    }

    [Theory]
    [InlineData("ball at=0,0,0", "size takes one to three numbers")]
    [InlineData("ball at=0,0,0 size=1 colour=skin", "colour=skin: write #rrggbb or a name given above")]
    [InlineData("ball at=0,0,0 size=1 sofness=1", "knows no sofness=")]
    [InlineData("bll at=0,0,0 size=1", "is no line of a model")]
    [InlineData("ball at=0,1,0 size=.5\nball at=2,1 size=.1", "Seen from the front, there is no clay")]
    [InlineData("bone Head parent=Neck\n  ball at=0,0,0 size=1", "There is no bone Neck")]
    [InlineData("use creatures/unicorn", "There is no model creatures/unicorn")]
    [InlineData("bone Head", "There is no clay in this model")]
    public void A_mistake_says_where_it_is_and_the_way_out(string text, string said)
    {
        var flaw = Assert.Throws<Flaw>(() => Model(text));
        Assert.Contains(said, flaw.Text);
        // Lines count from 1, and even a flaw of the whole model, such as having no clay, must
        // carry one.
        Assert.True(flaw.Line >= 1);
    }

    [Fact]
    public void A_model_too_large_for_a_mesh_gets_larger_triangles()
    {
        var pieces = Model("ball at=0,.5,0 size=.5\nball at=3,.5,0 size=.5").Pieces;
        int usual = Mesher.Make(pieces, Detail.Battle).Points.Length;
        // The limit is half of what the same detail usually takes, so the mesher can't keep its
        // triangle size.
        var small = Mesher.Make(pieces, Detail.Battle, most: usual / 2);
        Assert.InRange(small.Points.Length, 12, usual / 2);
        // The right ball ends at 3 + .5 = 3.5. Coarser triangles may miss that a little, but the
        // shape must not shrink or lose a ball.
        Assert.InRange(small.High.X, 3.4f, 3.55f);
    }

    [Fact]
    public void A_variant_takes_over_bones_and_clay_in_its_own_colours()
    {
        // Written in another case than the file's path on purpose: the lookup must not depend on
        // it.
        var slime = Engine.Clay.Model.Get("Creatures/SLIME");
        var king = Model(
            "colour skin=#102030\nuse creatures/slime scale=2\nbone Crown at=0,1.5,0\n  ring at=0,1.4,0 size=.2"
        );
        // All of the slime's pieces and the one ring.
        Assert.Equal(slime.Pieces.Length + 1, king.Pieces.Length);
        // Colours are kept from 0 to 1, so they are multiplied by 255 to compare them with
        // #102030, which is 16, 32, 48. The king's skin must win over the slime's own.
        Assert.Contains(king.Pieces, p => Vector3.Distance(p.Colour * 255, new(16, 32, 48)) < .1f);
        Assert.InRange(king.Mesh(Detail.Menu).High.X / slime.Mesh(Detail.Menu).High.X, 1.95f, 2.08f);
    }

    [Fact]
    public void Colours_from_a_file_go_before_the_models_own()
    {
        var file = Path.GetTempFileName();
        try
        {
            File.WriteAllText(file, "colour skin=#ff0000");
            var slime = Engine.Clay.Model.Files["creatures/slime"];
            Assert.Contains(ModelReader.Read(slime, file).Pieces, p => p.Colour == Vector3.UnitX);
            // A colour the model doesn't have must be refused and not passed over, or a misspelt
            // name would go unnoticed.
            File.WriteAllText(file, "colour scales=#ff0000");
            Assert.Contains("has no colour scales", Assert.Throws<Flaw>(() => ModelReader.Read(slime, file)).Text);
        }
        finally
        {
            File.Delete(file);
        }
    }

    [Fact]
    public void Every_model_there_is_can_be_read_and_meshed()
    {
        Assert.NotEmpty(Engine.Clay.Model.All);
        // Reads and meshes several models at once, so both must work on many threads. A failure
        // arrives wrapped in an AggregateException; the path given as message tells which model it
        // was.
        Parallel.ForEach(
            Engine.Clay.Model.All,
            path =>
            {
                var model = Engine.Clay.Model.Read(path);
                var shape = model.Mesh(Detail.Battle);
                // Triangles holds three entries for each triangle, so this asks for more than ten
                // of them.
                Assert.True(shape.Triangles.Length > 30, path);
                Assert.True(
                    shape.Points.All(p =>
                        float.IsFinite(p.At.LengthSquared())
                        && MathF.Abs(p.Normal.Length() - 1) < .01f
                        && p.First < model.ClayBones
                    ),
                    path
                );
                // No creature may cost as much as a crowd.
                Assert.True(
                    !path.StartsWith("creatures/") || shape.Triangles.Length / 3 < 4000,
                    $"{path} has {shape.Triangles.Length / 3} triangles; leave out what nobody sees from above."
                );
            }
        );
    }

    [Fact]
    public void A_photo_shows_what_faces_the_viewer()
    {
        var model = Model(
            "bone Body\n  ball at=0,.5,0 size=.5 colour=#ff0000\n  ball at=0,.5,.4 size=.3 colour=#00ff00 glow=1"
        );
        // At 180 the viewer sees the side toward positive z. There the green ball reaches .4 + .3
        // = .7 and stands before the red one, which ends at .5. From behind, the red one covers
        // it.
        var front = ClayRenderer.Of(model, 40, 40, 180, shadow: false);
        var back = ClayRenderer.Of(model, 40, 40, 0, shadow: false);
        // Row 20, column 20 of a picture 40 wide, with four bytes to a pixel: red, green, blue and
        // opacity.
        int middle = (20 * 40 + 20) * 4;
        Assert.True(front[middle + 1] > 200 && front[middle] < 100);
        Assert.True(back[middle] > 150 && back[middle + 1] < 100);
        Assert.Equal(0, front[3]); // clear beside it
    }

    [Fact]
    public void Bodies_have_their_bones_without_a_window()
    {
        var body = new Node("bat").Add<Body>(b => b.Model = "creatures/bat");
        body.Node.LocalScale = new(2);
        Assert.Same(body.Bone("WingL"), body.Root!.Find("Body/WingL"));
        // The node's scale of 2 is contained in this height, since Position is the place in the
        // world.
        Assert.Equal(1.5f, body.Bone("Body")!.Position.Y, 3);
        Assert.True(body.Bone("HPMask")!.Position.Y > 2.4f);
        var bar = new Node("bar", body.Bone("HPMask"));
        body.Model = "creatures/slime"; // what hangs on it stays, and moves to where the new body wants it
        Assert.Same(body.Bone("HPMask"), bar.Parent);
        Assert.InRange(bar.Position.Y, 1.5f, 2.3f);
    }
}
