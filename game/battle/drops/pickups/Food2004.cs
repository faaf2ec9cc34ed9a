namespace Kilnheart;

/// <summary>A heap of gold, which shakes the ground and glows.</summary>
public sealed class Food2004 : Food2001
{
    public Node Equip_EffectShow = null!;

    protected override void OnInit() => Equip_EffectShow.Active = false;

    protected override void OnDropEnd()
    {
        Equip_EffectShow.Active = true;
        GameNode.CameraShake(CameraShakeType.EquipDrop);
    }
}
