using Engine.Assets;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>Lays the floor, the walls and the land around a room, and fits the rest of its template to its size.</summary>
public sealed class RoomScenery : Component
{
    /// <summary>The column of the side walls, counted from the middle.</summary>
    const int WallColumn = RoomPlan.Width / 2 + 1;

    /// <summary>One floor cell in so many has a flower or a pebble.</summary>
    const int CellsPerTrinket = 11;

    /// <summary>Cells by which the lower wall stands back, so that it hides nobody in the last row.</summary>
    const float LowerWallSetback = .6f;

    /// <summary>Rows of land that the camera shows beyond the room: room for the HUD above, and for the stick below.</summary>
    const float RowsAbove = 3.5f;
    const float RowsBelow = 4.2f;

    /// <summary>Cells by which trees and their shadows reach beyond the middle of the outermost cells.</summary>
    static readonly Vector3 overhangLow = new(1.2f, 0, 1.1f);
    static readonly Vector3 overhangHigh = new(2, 0, 2);

    static readonly int[] rowsBySize = [21, 15, 11];
    static readonly string[] wallVariants = ["", "", "-2", "", "", "-3", ""];
    static readonly string[] trinkets = ["flower-1", "flower-2", "pebble"];
    static readonly string[] growth = ["tree-1", "tree-2", "bush", "tree-1", "bush"];

    /// <summary>Two digits each: the style, its variant, and the size of the room.</summary>
    public int Code = 10103;

    /// <summary>Everything that belongs to the upper end, and to the lower one.</summary>
    public Node[] Upper = [];
    public Node[] Lower = [];
    public RoomGateCtrl gate = null!;
    public Node Cloud = null!;
    public Particles Weather = null!;
    public WaterRipples Ripples = null!;

    Node land = null!;

    /// <summary>Its own dice: the looks of a room must not change what a seed brings in the fight.</summary>
    Random dice = null!;

    public Place Place => Place.OfStyle(Code / 10000);
    public int Rows => rowsBySize[Math.Clamp(Code % 100, 1, rowsBySize.Length) - 1];

    int WallRow => Rows / 2 + 1;

    /// <summary>Enough land to fill the screen, and a row more for what is tall or shaken into view.</summary>
    static int LastRow(int wallRow, float inView) =>
        (int)MathF.Ceiling(Math.Max(wallRow + inView, Picture.Layout.Y / SpriteView.LayoutPerUnit / 2)) + 1;

    protected override void Enabled()
    {
        CameraControlM.Instance?.SetEnds(WallRow + RowsAbove, WallRow + RowsBelow);
        StillRoom.Reserved = LargestGround();
    }

    static (Vector3 Low, Vector3 High) LargestGround()
    {
        int wallRow = rowsBySize.Max() / 2 + 1;
        Vector3 low = new(-WallColumn, 0, -LastRow(wallRow, RowsBelow));
        Vector3 high = new(WallColumn, 0, LastRow(wallRow, RowsAbove));
        Vector3 stretch = new(1, 1, GameLogic.RoomScaleZ);
        return ((low - overhangLow) * stretch, (high + overhangHigh) * stretch);
    }

    protected override void Created()
    {
        dice = new(Code);
        land = new("Land", Node);
        foreach (var part in Upper)
            part.LocalPosition += new Vector3(0, 0, WallRow);
        foreach (var part in Lower)
            part.LocalPosition -= new Vector3(0, 0, WallRow);
        gate.Closed.Model = Place.Model("gate");
        gate.Open.Model = Place.Model("gate-open");
        Cloud.Active = Place.HasSky;
        Weather.Effect = "weather/" + Place.Weather;
        Ripples.Colour = Colour.Parse(Place.Ripples);
        if (Place.HasGulls)
            Template.Make("Game/Map/Gull", Node);
        for (int z = -LastRow(WallRow, RowsBelow); z <= LastRow(WallRow, RowsAbove); z++)
        for (int x = -WallColumn; x <= WallColumn; x++)
            Lay(x, z);
    }

    protected override void LateFrame()
    {
        if (GameNode.m_CameraParent is { } camera)
            Weather.Node.Position = camera.Position;
    }

    void Lay(int x, int z)
    {
        if (Math.Abs(z) > WallRow)
            LayLand(x, z);
        else if (Math.Abs(z) == WallRow || Math.Abs(x) == WallColumn)
            LayWall(x, z);
        else
            LayFloor(x, z);
    }

    void LayFloor(int x, int z)
    {
        Put(FloorAt(x, z), x, z);
        if (dice.Next(CellsPerTrinket) == 0)
            Strew(Any(trinkets), x, z, spread: .25f);
    }

    void LayWall(int x, int z)
    {
        bool isGate = z == WallRow && Math.Abs(x) <= 1;
        bool isSide = Math.Abs(x) == WallColumn;
        bool isLower = z == -WallRow;
        Put(isGate || (isLower && !isSide) ? FloorAt(x, z) : "ground", x, z);
        if (isSide && isLower)
            Put("wall", x, z);
        string piece = (z == WallRow ? "wall-top" : "wall") + Any(wallVariants);
        if (isSide && Math.Abs(z) == WallRow)
            piece = "wall-corner";
        if (!isGate)
            Place.Put(piece, land, new(x, 0, isLower ? z - LowerWallSetback : z));
    }

    void LayLand(int x, int z)
    {
        Place.Put("ground", land, new(x, 0, z), Place.TurnAt(x, z));
        int distance = Math.Abs(z) - WallRow;
        bool isRoad = z > 0 && Math.Abs(x) <= 1 && distance <= 3;
        // What grows right below the wall would hide it.
        if (isRoad || (z < 0 && distance == 1))
            return;
        if (PropAt(x, z > 0 ? distance : -distance) is { } prop)
            Put(prop, x, z);
        else if ((x + z) % 2 == 0 && dice.Next(4) > 0)
            Strew(Any(growth), x, z, spread: .3f);
    }

    static string FloorAt(int x, int z) => (x + z) % 2 == 0 ? "floor-a" : "floor-b";

    static string? PropAt(int x, int rowsFromWall) =>
        (x, rowsFromWall) switch
        {
            (-4, 2) or (3, -7) => "prop-1",
            (4, 2) or (-3, 7) => "prop-2",
            (-2, -3) or (2, 6) => "prop-3",
            _ => null,
        };

    void Put(string piece, int x, int z) => Place.Put(piece, land, new(x, 0, z));

    void Strew(string piece, int x, int z, float spread)
    {
        float Shift() => (dice.NextSingle() * 2 - 1) * spread;
        Place.Put(piece, land, new(x + Shift(), 0, z + Shift()), dice.Next(360));
    }

    string Any(string[] among) => among[dice.Next(among.Length)];
}
