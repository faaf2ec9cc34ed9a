/*
 * Fills a mailbox row with the mail's title, the start of its content, its time, an icon and the
 * red mark. Tapping the row opens the mail in MailInfoUICtrl.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using GameProtocol;

namespace Kilnheart;

/// <summary>A row of the mailbox.</summary>
public sealed class MailOneCtrl : Component
{
    const int MostLetters = 80;
    const int ShortestCut = 4;

    public Label Text_Name = null!;
    public Label Text_Info = null!;
    public Label Text_Time = null!;
    public Image Image_Icon = null!;
    public RedNodeCtrl m_RedCtrl = null!;
    public ButtonCtrl Button_Open = null!;

    public void Init(CMailInfo mail)
    {
        Text_Name.Text = MailInfoUICtrl.TextOf(mail.m_strTitle);
        // Line breaks become spaces before the width is measured, so the preview runs on as one
        // text.
        ShowStart(Text_Info, MailInfoUICtrl.TextOf(mail.m_strContent).ReplaceLineEndings(" "));
        Text_Time.Text = Utils.GetTimeGo(mail.m_i64PubTime);
        Image_Icon.Sprite = Resources.Load<Sprite>(mail.IsHaveReward ? "UI/present" : "UI/letter");
        m_RedCtrl.SetType(RedNodeType.eRedNew);
        m_RedCtrl.Value = mail.IsShowRed ? 1 : 0;
        // Assigned anew with each Init, so a row that is reused opens the mail that it shows now.
        Button_Open.onClick = () => MailInfoUICtrl.Show(mail);
    }

    /// <summary>As much of the text as the label has room for.</summary>
    static void ShowStart(Label label, string text)
    {
        label.Text = text;
        // The whole text is tried first. If it is too wide, cuts begin at 80 letters, or at its
        // own length if shorter, and lose one letter at a time; 5 is the last length tried.
        int length = Math.Min(text.Length, MostLetters);
        for (; label.PreferredWidth > label.Rect.Width && length > ShortestCut; length--)
            label.Text = Utils.CutString(text, length);
    }
}
