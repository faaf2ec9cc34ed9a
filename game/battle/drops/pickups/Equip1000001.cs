namespace Kilnheart;

/// <summary>A parcel that lands with a quake, and glows.</summary>
public sealed class Equip1000001 : EquipBase
{
    public Node Equip_EffectShow = null!;

    protected override void Enabled() => Equip_EffectShow.Active = false;

    protected override void OnDropEnd()
    {
        Equip_EffectShow.Active = true;
        GameNode.CameraShake(CameraShakeType.EquipDrop);
    }
}
