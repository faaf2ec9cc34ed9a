using Engine.Assets;

namespace Kilnheart;

public sealed class ChallengeMediator() : MediatorBase("ChallengeUIPanel");

/// <summary>The row of numbered challenges, with the player's current one in front.</summary>
public sealed class ChallengeUICtrl : MediatorCtrlBase
{
    const float PageWidth = 300;
    const float SecondsOnPassed = .5f;
    const float ScrollSeconds = .5f;

    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ChallengeInfoCtrl mInfoCtrl = null!;

    /// <summary>The row of pages. Only the window moves it.</summary>
    public Node Pages = null!;

    Tween? advance;

    static List<Stage_Level_activity> Stages => LocalModelManager.Instance.Stage_Level_activity.GetChallengeList();

    /// <summary>Who has passed them all stays at the last.</summary>
    static int CurrentPage => Math.Clamp(LocalSave.Instance.Challenge_GetPassCount(), 0, Stages.Count - 1);

    public override void OnInit()
    {
        Button_Close.onClick = Leave;
        Button_Shadow.onClick = Leave;
    }

    public override void OnOpen()
    {
        GameTools.DestroyChildren(Pages);
        foreach (var (index, stage) in Stages.Index())
        {
            var page = Template.Make("UIPanel/ChallengeUI/Stage", Pages)!;
            page.Rect!.Place = new(index * PageWidth, 0);
            page.Get<ChallengeOneCtrl>()!.Init(stage, isLast: index == Stages.Count - 1);
        }
        var save = LocalSave.Instance;
        int firstPage = save.Challenge_IsFirstIn()
            ? Math.Clamp(save.Challenge_GetPassCount() - 1, 0, CurrentPage)
            : CurrentPage;
        Pages.Rect!.Place = PlaceOf(firstPage);
        mInfoCtrl.Show(Stages[firstPage]);
        if (save.Challenge_IsFirstIn())
            StepForward();
    }

    /// <summary>The challenge that was prepared for showing must not rule the next run.</summary>
    public override void OnClose()
    {
        advance?.Kill();
        GameLogic.BattleData.Challenge_DeInit();
        GameLogic.BattleData.ActiveID = 0;
    }

    public override void OnLanguageChange() => mInfoCtrl.ShowTexts();

    static Vector2 PlaceOf(int page) => new(-page * PageWidth, 0);

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_Challenge);

    /// <summary>Moves on from the stage that has just been passed.</summary>
    void StepForward()
    {
        mInfoCtrl.Button_Challenge.On = false;
        advance = Tweens
            .Sequence(this)
            .Wait(SecondsOnPassed)
            .Call(LocalSave.Instance.Challenge_SetFirstIn)
            .Call(mInfoCtrl.Hide)
            .Then(Pages.PlaceTo(PlaceOf(CurrentPage), ScrollSeconds))
            .Call(() => mInfoCtrl.Show(Stages[CurrentPage]));
    }
}
