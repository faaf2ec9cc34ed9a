using Engine.Interface;

namespace Kilnheart;

/// <summary>Asks for the name and the emblem of a corps that does not exist yet.</summary>
public sealed class CorpsFounding : Component
{
    const int NoEmblem = -1;

    public TextField input_string = null!;
    public ButtonCtrl btn_sure = null!;

    /// <summary>Each is named after its sprite.</summary>
    public ButtonCtrl[] allIcons = [];
    public Action? OnFounded;

    int Icon_Index = NoEmblem;

    protected override void Created()
    {
        btn_sure.onClick = Confirm;
        input_string.Submitted += _ => Confirm();
        foreach (var (index, cell) in allIcons.Index())
            cell.onClick = () => Choose(index);
    }

    protected override void FirstFrame() => input_string.Focused = true;

    void Choose(int emblem)
    {
        Icon_Index = emblem;
        foreach (var (index, cell) in allIcons.Index())
            cell.Node.Find("Chosen")!.Active = index == emblem;
    }

    void Confirm()
    {
        string? objection =
            CreateNameCtrl.ObjectionTo(input_string.Text) ?? (Icon_Index == NoEmblem ? "请选择头像" : null);
        if (objection != null)
        {
            TipsUIManager.Instance.ShowText(objection);
            input_string.Focused = true;
            return;
        }
        string name = input_string.Text;
        CreateNameCtrl.WhenApproved(name, input_string, () => Found(name));
    }

    void Found(string name)
    {
        LocalSave.Instance.SetMercenaryName(name);
        LocalSave.Instance.SetMercenaryIcon(allIcons[Icon_Index].Node.Name);
        SoundUIType.eLevelUp.Play();
        OnFounded?.Invoke();
    }
}
