/*
 * Lists the languages on offer and switches the game to the one clicked. OnInit takes the codes
 * once and hands UpdateOne to the list, which fills a row by its index in mList. A click on a row
 * comes back through Choose.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class LanguageUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public Label Text_Title = null!;
    public LanguageInfinity mInfinity = null!;
    public Node copyitems = null!;
    List<string> mList = [];

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Language);
        mList = SettingLanguageCtrl.GetLanguageList();
        mInfinity.updatecallback = UpdateOne;
        mInfinity.Init(mList.Count);
        copyitems.Active = false;
    }

    public override void OnOpen()
    {
        SoundUIType.ePopUI.Play();
        mInfinity.SetItemCount(mList.Count);
        mInfinity.Refresh();
    }

    void UpdateOne(int index, LanguageOneCtrl one)
    {
        one.Init(mList[index]);
        // Assigned, not added, so a row filled again still has one handler.
        one.OnClickButton = Choose;
    }

    void Choose(LanguageOneCtrl one)
    {
        Texts.ChangeLanguage(one.mLanguage);
        // The mark is set only in LanguageOneCtrl.Init, so rows must be filled again.
        mInfinity.Refresh();
    }

    public override void OnLanguageChange() => Text_Title.Text = Say("设置_语言");
}
