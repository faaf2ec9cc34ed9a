using System.Text;
using System.Text.RegularExpressions;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Asks a new player for a name, and stays until it has one that will do.</summary>
public sealed partial class CreateNameCtrl : Component
{
    const int MostBytes = 15;

    public TextField input_string = null!;
    public ButtonCtrl btn_sure = null!;
    public Action? OnNamed;

    /// <summary>The id of the text that says what is wrong with a name; null for a good one.</summary>
    public static string? ObjectionTo(string name)
    {
        if (name == "")
            return "请输入昵称";
        if (Encoding.UTF8.GetByteCount(name) > MostBytes)
            return "输入的名字太长";
        return ForbiddenSign().IsMatch(name) ? "不合法" : null;
    }

    protected override void Created()
    {
        btn_sure.onClick = Confirm;
        input_string.Submitted += _ => Confirm();
    }

    protected override void FirstFrame() => input_string.Focused = true;

    void Confirm()
    {
        if (ObjectionTo(input_string.Text) is { } objection)
        {
            TipsUIManager.Instance.Show(GameLogic.Hold.Language.GetLanguageByTID(objection));
            input_string.Focused = true;
            return;
        }
        LocalSave.Instance.SetUserName(input_string.Text);
        Node.Active = false;
        OnNamed?.Invoke();
    }

    [GeneratedRegex("[^一-龥,a-zA-Z0-9]")]
    private static partial Regex ForbiddenSign();
}
