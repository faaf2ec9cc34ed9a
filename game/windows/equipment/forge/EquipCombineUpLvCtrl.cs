namespace Kilnheart;

/// <summary>The forge's panel for levels: what the next one brings, and the button that buys it.</summary>
public sealed class EquipCombineUpLvCtrl : Component
{
    public Node Card = null!;
    public EquipUpLvInfo[] Change = [];
    public Node Text_IsMax = null!;
    public ButtonCtrl Button_UpLv = null!;
    public GoldTextCtrl Price = null!;
    public Action? OnLevelUp;

    LocalSave.EquipOne? mEquipOne;

    public void InitUI(LocalSave.EquipOne? piece)
    {
        mEquipOne = piece;
        Card.Active = piece != null;
        Text_IsMax.Active = piece is { IsMaxLevel: true };
        Button_UpLv.Node.Active = piece is not { IsMaxLevel: true };
        var changes = piece is { IsMaxLevel: false } ? AttributeChange.OfNextLevel(piece) : [];
        foreach (var (index, row) in Change.Index())
        {
            row.Node.Active = index < changes.Count;
            if (row.Node.Active)
                row.InitAttr(changes[index]);
        }
        Button_UpLv.SetGray(piece is { IsMax: false });
        Price.Node.Active = piece != null;
        Price.UseTextRed();
        Price.SetValue(piece is { IsMaxLevel: false } ? piece.NeedGold : 0);
    }

    protected override void Created() => Button_UpLv.onClick = LevelUp;

    void LevelUp()
    {
        if (mEquipOne == null)
            TipsUIManager.Instance.ShowText("Choose_First");
        else if (Smithy.LevelUp(mEquipOne))
            OnLevelUp?.Invoke();
    }
}
