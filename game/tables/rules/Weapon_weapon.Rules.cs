using Kilnheart;

namespace TableTool;

public partial class Weapon_weapon
{
    // The column is a sum; too high a one means everything.
    bool Has(int flag) => (Math.Clamp(SpecialAttribute, 0, 31) & flag) != 0;

    /// <summary>Stays in play: neither actors nor walls end it.</summary>
    public bool bCache => Has(1);
    public bool bThroughWall => Has(2);
    public bool bThroughEntity => Has(4) || bCache;

    /// <summary>Inner walls only.</summary>
    public bool bThroughInsideWall => Has(8);

    /// <summary>May hit the same actor again.</summary>
    public bool bMoreHit => Has(16);

    public LayerManager.BulletLayer mLayer =>
        bThroughWall ? LayerManager.BulletLayer.eNone
        : bThroughInsideWall ? LayerManager.BulletLayer.eOnlyOut
        : LayerManager.BulletLayer.eAll;

    /// <summary>The physics layers that it meets.</summary>
    public int GetLayer() => LayerManager.GetBullet(mLayer);
}
