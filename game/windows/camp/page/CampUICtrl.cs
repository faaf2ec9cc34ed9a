/*
 * Switches the menu's page between the list of camps and the yard of the entered one. OnInit binds
 * the cards and calls RefreshUI, which takes the current camp from the save, builds its scenery
 * and ends in ShowPanel. That runs OnLanguageChange, the one place that fills in the whole page,
 * so a change of language and a change of camp share a path. Notifications repaint single parts:
 * the chat, the prestige or the lesson badges.
 */
using Engine.Assets;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The menu's last page: the list of camps, or the yard of the one that the player has entered.</summary>
public sealed class CampUICtrl : MediatorCtrlBase
{
    const int LeavingAdPosition = 4;
    const int TutorialStep = 1;

    public Node ListPanel = null!;
    public Label Text_Title = null!;
    public CampItem[] Camp = [];

    public Node CampPanel = null!;
    public Node Scenery = null!;
    public Label Text_CampName = null!;
    public Label Text_Prestige = null!;
    public CampRoleItem[] Role = [];
    public CampFunctionCtrl[] Function = [];
    public CampChat Chat = null!;

    /// <summary>
    /// Stays set when the player goes back to the list, so the hidden yard is still kept up to date
    /// and can be shown again without being rebuilt.
    /// </summary>
    LocalSave.CampOne? entered;
    Node? yard;

    static LocalSave Save => LocalSave.Instance;

    public override void OnInit()
    {
        // Camp ids count from 1, so the first card gets camp 1. The cards must be bound before
        // RefreshUI, which repaints them.
        foreach (var (index, item) in Camp.Index())
            item.Init(index + 1, OnClickCampItem);
        RefreshUI();
    }

    public override void OnOpen() => PointTutorial();

    public override void OnClose() => Camps.Tutorial.show_guide(false);

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.CampUI.TalkUpdate)
            UpDateTalk();
        else if (notification.Name == NotifyConst.CampUI.ReputationChange)
            Text_Prestige.Text = Camps.PrestigeCaption;
        else if (notification.Name == NotifyConst.MainUI.UpdateCamp)
            ShowLessons();
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("Camp_Choose");
        // The first card with a lesson is the suggested one; with no lesson anywhere this is null
        // and no card matches it.
        var suggested = Camp.FirstOrDefault(static item => item.HasLesson);
        foreach (var item in Camp)
            item.Refresh(isSuggested: item == suggested);
        if (entered == null)
            return;
        Text_CampName.Text = Say(entered.Name);
        Text_Prestige.Text = Camps.PrestigeCaption;
        CampFunctionCtrl.Fill(Function, entered.CampFunction, OnClickFun);
        ShowLessons();
        InitCampRole(entered);
        UpDateTalk();
    }

    /// <summary>The menu's badge calls for any camp's lesson. From here on it is here, or beyond the way out.</summary>
    void ShowLessons()
    {
        // Without an entered camp there is nothing to compare the other camps with.
        if (entered == null)
            return;
        foreach (var button in Function)
            button.SetBadge(
                button.Function switch
                {
                    CampFunctionType.CampFunLearn => entered.HasLesson,
                    CampFunctionType.CampFunOut => Save.mCampData.mList.Values.Any(camp =>
                        camp != entered && camp.HasLesson
                    ),
                    _ => false,
                }
            );
    }

    void RefreshUI()
    {
        var camp = Save.mCampData.GetCampOne((int)Save.CurCamp);
        // Tapping the camp that was just left keeps its scenery; another camp's replaces it.
        if (camp != null && camp != entered)
        {
            yard?.DestroyNow();
            yard = Template.Make($"UIPanel/CampUI/Scene{camp.Id}", Scenery);
        }
        // Must be set before ShowPanel, whose OnLanguageChange fills the yard from it.
        entered = camp;
        ShowPanel(inCamp: camp != null);
    }

    void ShowPanel(bool inCamp)
    {
        CampPanel.Active = inCamp;
        ListPanel.Active = !inCamp;
        OnLanguageChange();
    }

    void InitCampRole(LocalSave.CampOne camp)
    {
        // Figures without a person are hidden, and people beyond the number of figures are not
        // shown.
        var people = Camps.PeopleOf(camp);
        foreach (var (index, item) in Role.Index())
        {
            item.Node.Active = index < people.Count;
            if (item.Node.Active)
                item.Init(people[index], OnClickCampRoleItem);
        }
    }

    void UpDateTalk()
    {
        // The whole chat is read from the camp's log again, so a sender of TalkUpdate has to store
        // its line first.
        if (entered != null)
            Chat.Show([.. entered.GetChat().Select(CampLine.Parse)]);
    }

    // Only at what can be seen: a hole over a hidden button would leave nothing to tap.
    void PointTutorial() => Camps.Tutorial.GoNext(TutorialStep, CampPanel.Active ? Role[0].Node : Camp[0].Node);

    void OnClickCampItem(LocalSave.CampOne camp)
    {
        if (!camp.isUnLock)
        {
            TipsUIManager.Instance.Show(CampItem.UnlockText(camp));
            return;
        }
        // RefreshUI finds the camp through the save, so this comes first. The tutorial is pointed
        // last, when the yard is visible and its first figure can be the target.
        Save.CurCamp = (CampType)camp.Id;
        RefreshUI();
        Camps.Tutorial.CurrentOver(TutorialStep);
        PointTutorial();
    }

    void OnClickCampRoleItem(LocalSave.CampRoleOne person) =>
        Camps.Open(WindowID.WindowID_CampRoleDetail, entered!, person);

    void OnClickFun(CampFunctionType function)
    {
        // The way out has no window of its own and is handled after the lookup has found none.
        if (Camps.WindowOf(function) is { } window)
            Camps.Open(window, entered!);
        else if (function == CampFunctionType.CampFunOut)
            Leave();
    }

    void Leave()
    {
        if (!Save.isVip)
            Save.ShowThirdVideo(LeavingAdPosition);
        // Just the panels change: the save's current camp and the built yard stay as they are.
        ShowPanel(inCamp: false);
    }
}
