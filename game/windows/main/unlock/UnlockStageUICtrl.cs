/*
 * Announce registers a proxy with the chapter's number and shows the window; OnOpen takes the
 * number into mTransfer and builds a single sequence from it. Title, island and info rise one
 * after another, the skills follow if the chapter has any, and the last step shows the close
 * control. OnLanguageChange reads the same mTransfer for the texts, and OnClose kills the
 * sequence.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class UnlockStageMediator() : MediatorBase("UnlockStageUIPanel");

public sealed class UnlockStageProxy(UnlockStageProxy.Transfer data) : Proxy(nameof(UnlockStageProxy), data)
{
    public sealed class Transfer
    {
        public int StageID;
    }
}

/// <summary>Announces a new chapter piece by piece: its name, its island, what it is like and the skills that it brings.</summary>
public sealed class UnlockStageUICtrl : MediatorCtrlBase
{
    const float StepSeconds = .3f;
    const float RiseHeight = 100;
    const float SecondsAfterSkills = .5f;

    static readonly WindowArguments.Faults faults = new(
        "OnOpen proxy is null.",
        "OnOpen proxy.Data is null.",
        "OnOpen proxy.Data is not UnlockStageProxy.Transfer."
    );

    public ChapterSky Sky = null!;
    public ChapterIsland mLevelCtrl = null!;
    public UnlockStageSkillCtrl mSkillCtrl = null!;
    public TapToCloseCtrl mCloseCtrl = null!;
    public Label Text_Title = null!;
    public Label Text_Name = null!;
    public Label Text_Info = null!;
    public Group titlecanvas = null!;
    public Group levelcanvas = null!;
    public Group infocanvas = null!;
    public Group skillcanvas = null!;

    UnlockStageProxy.Transfer? mTransfer;
    Tween? reveal;

    /// <summary>
    /// The proxy has to be registered before the window is shown, since OnOpen reads the chapter
    /// from it.
    /// </summary>
    public static void Announce(int chapter)
    {
        Facade.Instance.RegisterProxy(new UnlockStageProxy(new() { StageID = chapter }));
        WindowUI.ShowWindow(WindowID.WindowID_UnlockStage);
    }

    public override void OnInit() => mCloseCtrl.OnClose = CloseWindow;

    public override void OnOpen()
    {
        // Without a chapter there is nothing to announce, so the window closes before it touches
        // the sky, the island or the sequence.
        if (!WindowArguments.Take(nameof(UnlockStageProxy), nameof(UnlockStageUICtrl), ref mTransfer, faults))
        {
            CloseWindow();
            return;
        }
        WindowUI.CloseWindow(WindowID.WindowID_Guide);
        int chapter = mTransfer.StageID;
        SoundUIType.eSting.Play();
        Sky.Show(chapter);
        mLevelCtrl.Show(chapter, withHero: true);
        mCloseCtrl.Show(false);
        // Set here because only a chapter with skills gets to the Rise that would hide this group.
        skillcanvas.Opacity = 0;

        reveal = Tweens
            .Sequence(this)
            .Unscaled()
            .Then(Rise(titlecanvas))
            .Then(Rise(levelcanvas))
            .Then(Rise(infocanvas));
        // Appends to the sequence built above. With 4 skills the group takes .3 seconds to rise,
        // the icons start .05 apart and take .2, and .5 more pass before the close control shows,
        // long enough for the last icon's fade of .2.
        if (LocalModelManager.Instance.Skill_slotin.GetSkillsByStage(chapter) is { Count: > 0 } skills)
        {
            reveal.Then(Rise(skillcanvas));
            mSkillCtrl.Init(reveal, skills);
            reveal.Wait(SecondsAfterSkills);
        }
        reveal.Call(() => mCloseCtrl.Show(true));
    }

    public override void OnClose() => reveal?.Kill();

    public override void OnLanguageChange()
    {
        // The texts need the chapter's number, so they stay as they are until a transfer has been
        // taken.
        if (mTransfer == null)
            return;
        Text_Title.Text = Say("UnlockNewStage");
        Text_Name.Text = Chapters.Table.GetChapterFullName(mTransfer.StageID);
        Text_Info.Text = Say($"ChapterInfo_{mTransfer.StageID}");
    }

    /// <summary>Whoever ends the game while the curtain still hides this window finds it at the next start.</summary>
    protected override void Frame()
    {
        if (LocalSave.Instance.Stage_GetFirstIn() && !WindowUI.IsHidden(WindowID.WindowID_UnlockStage))
            LocalSave.Instance.Stage_SetFirstIn();
    }

    static void CloseWindow() => WindowUI.CloseWindow(WindowID.WindowID_UnlockStage);

    /// <summary>
    /// Hides and shifts the part at once, while the sequence is being built, so that parts whose
    /// turn comes later aren't seen before it. The tween it returns fades and moves the part at the
    /// same time. The part's node must have a Rect.
    /// </summary>
    static Tween Rise(Group part)
    {
        part.Opacity = 0;
        part.Node.Rect!.Place = new Vector2(0, -RiseHeight);
        return part.Node.FadeTo(1, StepSeconds).And(part.Node.PlaceYTo(0, StepSeconds));
    }
}

/// <summary>The chapter that adds the most skills. The first one is never announced.</summary>
public sealed class UnlockStageExample : WindowExample
{
    /// <summary>
    /// The second argument of Range is a count: with 10 chapters it yields 9 numbers, 2 to 10. It
    /// takes at least two chapters, as MaxBy has no answer for an empty range of numbers.
    /// </summary>
    public override void Open() =>
        UnlockStageUICtrl.Announce(
            Enumerable
                .Range(2, Chapters.Count - 1)
                .MaxBy(static chapter => LocalModelManager.Instance.Skill_slotin.GetSkillsByStage(chapter).Count)
        );
}
