namespace Kilnheart;

/// <summary>The things in a room that the code knows by their id.</summary>
public static class GoodsId
{
    public const int Stone = 1001;
    public const int Water = 1006;
    public const int Grass = 1007;
    public const int Fence = 1008;
    public const int Wood = 1009;
    public const int Portal = 1151;
    public const int LastObstacle = 1999;

    /// <summary>Where a roller starts. The mark where it turns back has the next id.</summary>
    public const int RollerUp = 2001;
    public const int RollerDown = 2003;
    public const int RollerLeft = 2005;
    public const int RollerRight = 2007;
    public const int LastRailMark = 2008;

    public const int RailTop = 2011;
    public const int RailBottom = 2012;
    public const int RailLeft = 2013;
    public const int RailRight = 2014;

    public const int Angel = 9001;
    public const int MysticShop = 9004;
    public const int Demon = 9008;
    public const int GoldWheel = 9013;
    public const int WishingPool = 9030;

    /// <summary>Whether nobody gets across it on foot.</summary>
    public static bool Blocks(int id) => id is Stone or Water or Grass or Fence or Wood;
}
