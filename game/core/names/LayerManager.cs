/*
 * Registers the layer names with the engine and keeps their numbers and masks in static fields.
 * Static initialisers run in the order of the text, so Names, which calls Defined and through it
 * Layers.Define, must stay above the fields that use Layers.Number or Layers.Mask. GetBullet then
 * picks a mask for a bullet, and IsCollisionMap tests a single layer number.
 */
namespace Kilnheart;

/// <summary>The physics layers of the game, and what meets what.</summary>
public static class LayerManager
{
    /// <summary>
    /// The values 0, 1 and 2 are indexes into BulletTriggers, so both lists must keep the same
    /// order and length.
    /// </summary>
    public enum BulletLayer
    {
        eAll,
        eOnlyOut,
        eNone,
    }

    // First of all fields: the numbers below are looked up among these.
    internal static readonly string[] Names = Defined([
        "UI",
        "Player",
        "Map",
        "Goods",
        "Fly",
        "MapOutWall",
        "Bullet",
        "Bullet2Map",
        "PlayerAbsorb",
        "PlayerAbsorbImme",
        "Entity2MapOutWall",
        "Entity2Stone",
        "Entity2Water",
        "Stone",
        "Waters",
        "BattleHits",
        "BulletResist",
        "Hide",
    ]);

    /// <summary>
    /// Returns the array it was given, so that one field initialiser both registers the names and
    /// keeps them.
    /// </summary>
    static string[] Defined(string[] all)
    {
        Layers.Define(all);
        return all;
    }

    public static readonly int UI = Layers.Number("UI"),
        Player = Layers.Number("Player"),
        Map = Layers.Number("Map"),
        Goods = Layers.Number("Goods"),
        Fly = Layers.Number("Fly"),
        MapOutWall = Layers.Number("MapOutWall"),
        Bullet = Layers.Number("Bullet"),
        Bullet2Map = Layers.Number("Bullet2Map"),
        PlayerAbsorb = Layers.Number("PlayerAbsorb"),
        PlayerAbsorbImme = Layers.Number("PlayerAbsorbImme"),
        Entity2MapOutWall = Layers.Number("Entity2MapOutWall"),
        Entity2Stone = Layers.Number("Entity2Stone"),
        Entity2Water = Layers.Number("Entity2Water"),
        Stone = Layers.Number("Stone"),
        Waters = Layers.Number("Waters"),
        BattleHits = Layers.Number("BattleHits"),
        BulletResist = Layers.Number("BulletResist"),
        Hide = Layers.Number("Hide");

    /// <summary>What a bullet hits, by its BulletLayer.</summary>
    public static readonly int[] BulletTriggers =
    [
        Layers.Mask("MapOutWall", "Player", "Bullet2Map", "BulletResist"),
        Layers.Mask("MapOutWall", "Player", "BulletResist"),
        Layers.Mask("BulletResist", "Player"),
    ];
    /// <summary>
    /// These are masks of several layers, not layer numbers. Move_Fly is the empty mask, so it
    /// contains neither the water nor the stone of Move_Ground.
    /// </summary>
    public static readonly int HitEntity = Layers.Mask("Player", "Fly"),
        MapAllInt = Layers.Mask("Waters", "Stone", "MapOutWall"),
        StopsShots = Layers.Mask("MapOutWall", "Bullet2Map"),
        Move_Fly = 0,
        Move_Ground = Layers.Mask("Waters", "Stone");

    /// <summary>Drawing order of a weapon while it flies, and otherwise.</summary>
    public const int RenderQueue_Fly = 3000,
        RenderQueue_Default = 2000;

    /// <summary>
    /// For example eOnlyOut is 1 and gives the second mask, the one without Bullet2Map. A value
    /// outside the enum throws an IndexOutOfRangeException.
    /// </summary>
    public static int GetBullet(BulletLayer type) => BulletTriggers[(int)type];

    /// <summary>
    /// Takes a layer number, not a mask. It names the same three layers as MapAllInt, so a change
    /// to one belongs in the other.
    /// </summary>
    public static bool IsCollisionMap(int layer) => layer == Stone || layer == Waters || layer == MapOutWall;
}
