using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using GameProtocol;

namespace Kilnheart;

/// <summary>A row of the mailbox.</summary>
public sealed class MailOneCtrl : Component
{
    const int MostLetters = 25;

    public Label Text_Name = null!;
    public Label Text_Info = null!;
    public Label Text_Time = null!;
    public Image Image_Icon = null!;
    public RedNodeCtrl m_RedCtrl = null!;
    public ButtonCtrl Button_Open = null!;

    public void Init(CMailInfo mail)
    {
        Text_Name.Text = MailInfoUICtrl.TextOf(mail.m_strTitle);
        string content = MailInfoUICtrl.TextOf(mail.m_strContent).ReplaceLineEndings(" ");
        Text_Info.Text = Utils.CutString(content, MostLetters);
        Text_Time.Text = Utils.GetTimeGo(mail.m_i64PubTime);
        Image_Icon.Sprite = Resources.Load<Sprite>(mail.IsHaveReward ? "UI/present" : "UI/letter");
        m_RedCtrl.SetType(RedNodeType.eRedNew);
        m_RedCtrl.Value = mail.IsShowRed ? 1 : 0;
        Button_Open.onClick = () => MailInfoUICtrl.Show(mail);
    }
}
