using Engine.Assets;
using Kind = TableTool.Stage_Level_activityModel.ActivityTypeData;

namespace Kilnheart;

public sealed class ActiveMediator() : MediatorBase("ActiveUIPanel");

public sealed class ScrollIntActiveCtrl : ScrollIntCtrl<ActiveOneCtrl>;

/// <summary>The activities: a carousel of their kinds, and under the chosen one a button for each difficulty.</summary>
public sealed class ActiveUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ScrollIntActiveCtrl mScrollInt = null!;

    public ActiveInfoCtrl mInfoCtrl = null!;

    static List<Kind> Kinds => LocalModelManager.Instance.Stage_Level_activity.GetDifficults();

    /// <summary>Lays the list over a page of the menu, whose tabs take the place of its own way out.</summary>
    public static ActiveUICtrl Embed(Node page)
    {
        var list = Template.Make("UIPanel/ActiveUIPanel", page)!.GetBelow<ActiveUICtrl>()!;
        list.Init();
        list.Button_Close.Node.Parent!.Active = false;
        list.OnLanguageChange();
        return list;
    }

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Active);
        mScrollInt.OnUpdateOne = static (index, item) => item.Init(Kinds[index]);
        mScrollInt.OnBeginDragEvent = () => mInfoCtrl.Show(false);
        mScrollInt.OnScrollEnd = (index, _) => mInfoCtrl.Init(Kinds[index]);
    }

    public override void OnLanguageChange() => mScrollInt.Init(Kinds.Count);

    public override void OnClose() => mScrollInt.DeInit();
}
