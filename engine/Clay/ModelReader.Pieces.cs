/*
 * Makes the pieces of one clay line and finds where they lie. Shapes gathers what the forms share
 * in a blank piece, except for eyes, then the method for the form fills in the size and Place
 * gives the position and turn. Place, Touch and Patch read the reader's list of pieces, so a line
 * can only lie on clay that earlier lines made. Nothing here adds to that list: the pieces go back
 * to Take, which gives them their lumps and makes the left side. A colour picked in Shapes stays
 * in the reader for the lines after it.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Clay;

// The lines that make clay: their forms, and where on the model they lie.
sealed partial class ModelReader
{
    /// <summary>
    /// The model's own names win over given ones, and names over plain colours. NameColours has
    /// already put given values into colours, so the second lookup matters only for a name this
    /// model does not declare itself.
    /// </summary>
    Colour ColourOf(Entry line, string key)
    {
        var text = line.Needed(key);
        return colours.TryGetValue(text, out var named) ? named
            : given.TryGetValue(text, out named) ? named
            : Drawing.Colour.TryParse(text, out var plain) ? plain
            : throw line.Wrong(
                $"{key}={text}: write #rrggbb or a name given above: {string.Join(", ", colours.Keys)}."
            );
    }

    /// <summary>The pieces of one line, on the right side; most lines make one.</summary>
    List<Piece> Shapes(Entry line, int on)
    {
        // Eyes leave before the shared colour is set, so their colour does not carry over to later
        // lines.
        if (line.Name == "eyes2" || line.Name == "eyes")
            return Eyes(line, on);
        if (line.Has("colour"))
            colour = ColourOf(line, "colour");
        float shade = line.Number("shade", 1);
        bool dent = line.Is("dent");
        // Take sets the lump later. shade multiplies all three channels, so .5 halves them. A dent
        // melts by .01 unless the line says otherwise; other clay has 0, which makes Take open a
        // new lump.
        var blank = new Piece(
            Form.Ball,
            default,
            default,
            default,
            0,
            0,
            Quaternion.Identity,
            new Vector3(colour.R, colour.G, colour.B) * shade,
            line.Number("glow"),
            line.Number("melt", dent ? .01f : 0),
            dent ? PieceOperation.Dent : PieceOperation.Add,
            on,
            0
        );
        if (line.Name is "pill" or "pill2")
            return Pill(line, blank);
        if (line.Name is "patch" or "patch2")
            return Patch(line, blank);

        var piece = Sized(line, blank);
        // Distance takes Round off the size and adds it again outside, so it must stay below the
        // thinnest half extent, hence the cap at 98%. A box of .2,.1,.3 gets .035, and round=.5 is
        // cut to .098. A cone is measured here by its full wider radius, where Thin would count
        // only .7 of it.
        if (piece.Form is Form.Box or Form.Cone)
        {
            float thin =
                piece.Form == Form.Box ? piece.Thin : MathF.Min(piece.Size.Y, MathF.Max(piece.Size.X, piece.Size.Z));
            piece = piece with { Round = MathF.Min(line.Number("round", thin * .35f), thin * .98f) };
        }
        var (at, turn) = Place(line, on, piece.Form is Form.Cone or Form.Ring);
        // The line's own turn stands on the right of the product, so it acts first, in the piece's
        // own axes, before the piece is turned to the surface.
        turn *= Node.TurnOf(line.Vector("turn"));
        // A cone stands on its lower end.
        if (piece.Form == Form.Cone && line.Name.StartsWith("cone"))
            at += Vector3.Transform(new(0, piece.Size.Y, 0), turn);
        return [piece with { At = at, Turn = turn }];
    }

    /// <summary>A ball, box, cone, disc or ring of the line's size, yet to be placed.</summary>
    static Piece Sized(Entry line, Piece blank)
    {
        var size = line.Numbers("size");
        float Size(int i, int otherwise) => size.Length > i ? size[i] : size[otherwise];
        // Has to come before the switch, whose cases read size[0] unchecked.
        if (size.Length is 0 or > 3 || size.Any(s => s <= 0))
            throw line.Wrong("size takes one to three numbers above 0.");
        // Missing numbers are filled from the first: a ball of .2,.3 becomes .2,.3,.2. A cone's
        // height is halved, as Size.Y holds half of it, but a disc's second number is taken as the
        // half height itself: size=.5 gives .1. Take sends every name it does not handle itself
        // through Shapes, so unknown ones end in the last case.
        return line.Name switch
        {
            "ball" or "ball2" => blank with { Size = new(size[0], Size(1, 0), Size(2, 0)) },
            "box" or "box2" => blank with { Form = Form.Box, Size = new(size[0], Size(1, 0), Size(2, 0)) },
            // radius below, height, radius above
            "cone" or "cone2" => blank with
            {
                Form = Form.Cone,
                Size = new(size[0], Size(1, 0) / 2, size.Length > 2 ? size[2] : .004f),
            },
            "disc" or "disc2" => blank with
            {
                Form = Form.Cone,
                Size = new(size[0], size.Length > 1 ? size[1] : size[0] * .2f, size[0]),
            },
            "ring" or "ring2" => blank with
            {
                Form = Form.Ring,
                Size = new(size[0], size.Length > 1 ? size[1] : size[0] * .2f, 0),
            },
            _ => throw line.Wrong(
                $"\"{line.Name}\" is no line of a model. There are: colour, use, scale, bone, ball, pill, box, cone, disc, ring, patch, eyes; each with a 2 for a mirrored pair."
            ),
        };
    }

    /// <summary>A straight one, or one bent towards a point on its way.</summary>
    static List<Piece> Pill(Entry line, Piece blank)
    {
        if (!line.Has("from") || !line.Has("to"))
            throw line.Wrong("A pill goes from=x,y,z to=x,y,z.");
        Vector3 from = line.Vector("from");
        Vector3 to = line.Vector("to");
        // Without via the middle is used, which makes the pill straight.
        Vector3 via = line.Vector("via", (from + to) / 2);
        var size = line.Pair("size");
        if (size.X <= 0 || size.Y <= 0)
            throw line.Wrong("size takes the radius at the start and, if it differs, at the end.");
        // The limit is a squared length, so via must lie more than .001 from the middle. Piece.Bow
        // divides by the squared length of Size - 2 * Via, which is 0 when via is the middle, so a
        // straight one has to be a Pill.
        bool bent = (via - (from + to) / 2).LengthSquared() > 1e-6f;
        // Size and Via are ways from At, not points: from=0,1,0 to=0,3,0 gives a Size of 0,2,0.
        return
        [
            blank with
            {
                Form = bent ? Form.Bow : Form.Pill,
                At = from,
                Size = to - from,
                Via = bent ? via - from : default,
                Round = size.X,
                RoundEnd = size.Y,
            },
        ];
    }

    /// <summary>A thin layer that follows the clay beneath: spots, bellies, masks, moss.</summary>
    List<Piece> Patch(Entry line, Piece blank)
    {
        var size = line.Numbers("size");
        if (size.Length is 0 or > 3)
            throw line.Wrong("size takes one to three numbers: half width, half height, and how deep it reaches.");
        var (at, turn) = Place(line, blank.Bone, false);
        float high = size.Length > 1 ? size[1] : size[0];
        // Without a third number the outline reaches as deep as its larger half size: .1,.2 gives
        // .2.
        float deep = size.Length > 2 ? size[2] : MathF.Max(size[0], high);
        // Takes the lump whose surface is nearest, whether the point lies inside or outside it.
        // MinBy gives null when there is no clay at all, which can get this far only with three
        // plain numbers, as Touch would have thrown before.
        var under =
            GroupsOf(blank.Bone).MinBy(pieces => MathF.Abs(DistanceField.Distance(pieces, at)))
            ?? throw line.Wrong("A patch needs clay before it.");
        // Turns only the outline; the copied clay keeps its place and turn.
        var turned = turn * Node.TurnOf(line.Vector("turn"));
        return Cover(
            under,
            blank with
            {
                At = at,
                Turn = turned,
                Size = new(size[0], high, deep),
                Round = line.Number("thick", .012f),
            }
        );
    }

    /// <summary>The same clay again in another colour, cut to an outline.</summary>
    static List<Piece> Cover(Piece[] under, Piece outline)
    {
        // Dents and earlier outlines are copied too, so the layer has the same shape as the lump
        // beneath.
        var made = under.Select(piece => piece with { Colour = outline.Colour, Glow = outline.Glow }).ToList();
        // Take opens a new lump for a solid piece that does not melt. With its old melt the copy
        // could join the lump that is open at the time and blend with it.
        made[0] = made[0] with { Melt = 0 };
        // The outline is not solid, so Take puts it in the lump the copies have just opened. A
        // thickness of .012 melts by .0072.
        made.Add(outline with { Work = PieceOperation.Keep, Melt = outline.Round * .6f });
        return made;
    }

    /// <summary>Where a piece lies: three numbers say it, two are found on the clay that is there already.</summary>
    (Vector3 At, Quaternion Turn) Place(Entry line, int on, bool stands)
    {
        var at = line.Numbers("at");
        var side = line.Text("on");
        // Plain coordinates need no clay and leave the piece upright. With on= a third number
        // means something else: the distance from the surface.
        if (at.Length == 3 && side == null)
            return (new(at[0], at[1], at[2]), Quaternion.Identity);
        if (at.Length is not (2 or 3))
            throw line.Wrong("at takes three numbers, or two to lie on the surface: at=.1,.8 on=front");
        side ??= "front";
        // The switch below treats whatever it does not name as left, so unknown sides must be
        // stopped here.
        if (!sides.Contains(side))
            throw line.Wrong($"on={side}: write one of {string.Join(", ", sides)}.");
        // Starts well outside and looks inwards. On top and bottom the two numbers are x and z; on
        // right and left they are z and y, so at=.1,.8 on=right starts at 4,.8,.1.
        var (from, way) = side switch
        {
            "front" => (new Vector3(at[0], at[1], 4), -Vector3.UnitZ),
            "back" => (new Vector3(at[0], at[1], -4), Vector3.UnitZ),
            "top" => (new Vector3(at[0], 6, at[1]), -Vector3.UnitY),
            "bottom" => (new Vector3(at[0], -4, at[1]), Vector3.UnitY),
            "right" => (new Vector3(4, at[1], at[0]), -Vector3.UnitX),
            _ => (new Vector3(-4, at[1], at[0]), Vector3.UnitX),
        };
        var (point, normal) = Touch(line, on, from, way, side);
        // A positive number lifts the piece off the clay, a negative one sinks it in.
        if (at.Length == 3)
            point += normal * at[2];
        var turn = Facing(normal);
        if (stands)
            turn *= Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2); // its axis points away from the clay
        return (point, turn);
    }

    /// <summary>The first clay of this bone that a straight way meets; of any bone, if this one has none yet.</summary>
    (Vector3 Point, Vector3 Normal) Touch(Entry line, int on, Vector3 from, Vector3 way, string side)
    {
        var groups = GroupsOf(on);
        var point = from;
        // Walks towards the clay by the distance still left to it. With no groups, or when the
        // steps run out, it falls through to the error.
        for (int i = 0; i < 400 && groups.Length > 0; i++)
        {
            // Chosen anew at each step, as another lump may be nearer by now.
            var closest = groups.MinBy(pieces => DistanceField.Distance(pieces, point))!;
            float d = DistanceField.Distance(closest, point);
            // A start inside the clay has a negative distance and counts as a hit at once.
            if (d < .0005f)
                return (point, DistanceField.Normal(closest, point));
            // Only .6 of the distance is walked, because the distance to a stretched ball is an
            // estimate and a full step could jump past the surface.
            point += way * MathF.Max(d * .6f, .0003f);
            // From the top, at y=6, this gives up below y=-4.
            if (Vector3.Dot(point - from, way) > 10)
                break;
        }
        throw line.Wrong(
            $"Seen from the {side}, there is no clay of {bones[on].Name} at {line.Text("at")}. Clay must stand above this line."
        );
    }

    /// <summary>The lumps with clay on this bone, or all if it has none yet.</summary>
    Piece[][] GroupsOf(int bone)
    {
        // GroupBy keeps the order of the pieces within each lump.
        var all = pieces.GroupBy(piece => piece.Lump).Select(group => group.ToArray()).ToArray();
        // One piece on the bone is enough to bring in the whole lump, with its pieces on other
        // bones.
        var own = all.Where(lump => lump.Any(piece => piece.Bone == bone)).ToArray();
        return own.Length > 0 ? own : all;
    }

    /// <summary>Turns z to the normal and keeps y as upright as it can be.</summary>
    static Quaternion Facing(Vector3 normal)
    {
        var z = Vector3.Normalize(normal);
        // Near the vertical, y and the normal are almost parallel and their cross product almost
        // 0, so -z serves instead. For a normal of 0,0,1 the result is no turn at all; for 0,1,0
        // the piece's y points to -z.
        var x = Vector3.Cross(MathF.Abs(z.Y) > .98f ? -Vector3.UnitZ : Vector3.UnitY, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        // The three axes are the rows, since Transform multiplies row vectors.
        return Quaternion.CreateFromRotationMatrix(
            new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)
        );
    }

    /// <summary>
    /// Dark eyes with a light dot; with white=, an eyeball and a pupil; with lid=, a brow that slants inwards.
    /// </summary>
    List<Piece> Eyes(Entry line, int on)
    {
        var size = line.Has("size") ? line.Pair("size", default) : new(.05f, .07f);
        float width = size.X;
        float height = size.Y;
        var dark = line.Has("colour") ? ColourOf(line, "colour") : new(.13f, .09f, .12f);
        float glow = line.Number("glow");
        var (at, turn) = Place(line, on, false);

        List<Piece> made;
        float front;
        if (line.Has("white"))
        {
            var eyeball = Ball(default, new(width, height, width * .6f), ColourOf(line, "white"));
            // An outline for Cover rather than a ball of its own: the pupil becomes a dark copy of
            // the eyeball cut to this shape, so it follows the curve. On the front, the negative x
            // moves it towards the middle of the face.
            var pupil = eyeball with
            {
                At = at + Vector3.Transform(new(-width * .14f, -height * .05f, width * .5f), turn),
                Size = new(width * .56f, height * .62f, width * .6f),
                Colour = new(dark.R, dark.G, dark.B),
                Glow = glow,
                Round = width * .16f,
            };
            made = [eyeball, .. Cover([eyeball], pupil)];
            // The eyeball is .6 of the width deep and the pupil adds .16, so .74 sets the dot's
            // centre just within the surface.
            front = width * .74f;
        }
        else
        {
            made = [Ball(default, new(width, height, width * .5f), dark, shine: glow)];
            front = width * .45f;
        }
        if (!line.Is("dull"))
        {
            var place = new Vector3(width * .1f, height * .34f, front);
            made.Add(Ball(place, new(width * .27f, width * .3f, width * .14f), Drawing.Colour.White, shine: .6f));
        }
        if (line.Has("lid"))
        {
            // Sits near the upper edge and is wider than the eye. On the front, its slant of 18
            // unless given lowers the end towards the middle.
            var place = new Vector3(0, height * .78f, width * .22f);
            var radius = new Vector3(width * 1.3f, height * .42f, width * .62f);
            made.Add(Ball(place, radius, ColourOf(line, "lid"), tilt: line.Number("slant", 18)));
        }
        return made;

        // Place and tilt are in the eye's own axes. These balls are solid and do not melt, so Take
        // gives each a lump of its own.
        Piece Ball(Vector3 place, Vector3 radius, Colour colour, float tilt = 0, float shine = 0) =>
            new(
                Form.Ball,
                at + Vector3.Transform(place, turn),
                radius,
                default,
                0,
                0,
                tilt == 0 ? turn : turn * Node.TurnOf(new(0, 0, tilt)),
                new(colour.R, colour.G, colour.B),
                shine,
                0,
                PieceOperation.Add,
                on,
                0
            );
    }
}
