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

    /// <summary>On a phone the publisher has to agree to a name too; the player is told of a refusal.</summary>
    public static void WhenApproved(string name, TextField field, Action take)
    {
        if (!JavaBridge.HasLibrary)
        {
            take();
            return;
        }
        USDKUtils.UUser.UpdateNickName(
            name,
            phoneNum: "",
            (approved, _) =>
            {
                if (!field.Running)
                    return;
                if (approved)
                {
                    take();
                    return;
                }
                TipsUIManager.Instance.ShowText("不合法");
                field.Focused = true;
            }
        );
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
            TipsUIManager.Instance.Show(Say(objection));
            input_string.Focused = true;
            return;
        }
        string name = input_string.Text;
        WhenApproved(name, input_string, () => Take(name));
    }

    void Take(string name)
    {
        LocalSave.Instance.SetUserName(name);
        Node.Active = false;
        OnNamed?.Invoke();
    }

    [GeneratedRegex("[^一-龥,a-zA-Z0-9]")]
    private static partial Regex ForbiddenSign();
}
