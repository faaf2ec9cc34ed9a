using Engine.Interface;

namespace Kilnheart;

public sealed class VideoMediator() : MediatorBase("VideoUIPanel");

/// <summary>The intro of the very first start: the kiln makes the hero. It opens the menu when it is over.</summary>
public sealed class VideoUICtrl : MediatorCtrlBase
{
    const float FadeSeconds = 1;
    const float FirstLineAt = .5f;
    const float SecondLineAt = 2;
    const float EndAt = 4;

    public Node Image_New = null!;
    public Label Text_1 = null!;
    public Label Text_2 = null!;
    public LoginVideoCtrl Film = null!;

    Tween? seq;

    public override void OnInit() => LocalSave.Instance.DoLogin_Start();

    public override void OnOpen()
    {
        Hide(Text_1);
        Hide(Text_2);
        Film.Play("Intro");
        seq = Tweens
            .Sequence(this)
            .Then(Image_New.FadeTo(1, FadeSeconds))
            .Call(static () => SoundUIType.eSting.Play())
            .At(FirstLineAt, Text_1.Node.FadeTo(1, FadeSeconds))
            .At(SecondLineAt, () => Hide(Text_1))
            .At(SecondLineAt, Text_2.Node.FadeTo(1, FadeSeconds))
            .At(EndAt, OpenMenu);
    }

    public override void OnClose() => seq?.Kill();

    public override void OnLanguageChange()
    {
        Text_1.Text = Say("cg_text_1");
        Text_2.Text = Say("cg_text_2");
    }

    static void Hide(Label line) => line.Get<Group>()!.Opacity = 0;

    static void OpenMenu()
    {
        LocalSave.Instance.SetNetTime();
        WindowUI.ShowWindow(WindowID.WindowID_Main);
        ApplicationEvent.check_app_start(); // without preferences the first start comes again, and a run may wait
        WindowUI.CloseWindow(WindowID.WindowID_VideoPlay); // over the menu, whose pointers and badges begin with that
    }
}
