/*
 * Lets the player pick one of the other heroes and hands the pick to HangUpManager on
 * confirmation. OnOpen preselects the first candidate; OnLanguageChange then fills the slots and
 * lights the selected one, so it relies on OnOpen having run.
 */
namespace Kilnheart;

public sealed class HangUpAssistMediator() : MediatorBase("HangUpAssistPanel");

/// <summary>The choice of the hero who joins the idle battle.</summary>
public sealed class HangUpAssistUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Sure = null!;
    public AssistItem[] assistItems = [];

    int mChooseRoleId;

    /// <summary>All heroes but the player's current one, owned or not.</summary>
    public static int[] Candidates => Array.FindAll(Heroes.All, static hero => hero != LocalSave.Instance.CurRole);

    public override void OnInit()
    {
        Button_Sure.onClick = ButtonSureOnClick;
        // The id is read at the click, not here, because the slots have no hero until Show runs.
        foreach (var item in assistItems)
            item.Button_choose.onClick = () => ChooseAssistHero(item.mRoleId);
    }

    public override void OnOpen()
    {
        mChooseRoleId = Candidates[0];
    }

    public override void OnLanguageChange()
    {
        // Zip stops at the shorter side, so surplus slots or heroes are passed over.
        foreach (var (item, hero) in assistItems.Zip(Candidates))
            item.Show(hero);
        // Must follow the loop, since the light is set by comparing the ids that Show has just
        // stored.
        ChooseAssistHero(mChooseRoleId);
    }

    void ChooseAssistHero(int roleId)
    {
        mChooseRoleId = roleId;
        foreach (var item in assistItems)
            item.Obj_light.Active = item.mRoleId == roleId;
    }

    void ButtonSureOnClick()
    {
        HangUpManager.Instance.CreateAssitHero(mChooseRoleId);
        WindowUI.CloseWindow(WindowID.WindowID_HangUpAssist);
    }
}
