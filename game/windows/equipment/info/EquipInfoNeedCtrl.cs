using Engine.Interface;

namespace Kilnheart;

/// <summary>A piece's material: how much the player has, and how much its level is worth. Red when it is too little.</summary>
public sealed class EquipInfoNeedCtrl : Component
{
    public EquipOneCtrl mMaterial = null!;
    public Label Text_Info = null!;

    public void Init(LocalSave.EquipOne one)
    {
        var material = LocalSave.Instance.GetPropShowByID(one.NeedMatID);
        mMaterial.Init(material);
        mMaterial.SetCountShow(false);
        string amounts = $"{one.HaveMatCount}/{one.NeedMatCount}";
        Text_Info.Text = WithValue(
            material.NameString,
            one.CountEnough ? amounts : $"<color=#ff0000ff>{amounts}</color>"
        );
    }
}
