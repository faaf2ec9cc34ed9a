using Engine.Interface;

namespace Kilnheart;

/// <summary>A window of the entered camp, in which one of its people serves the player.</summary>
public abstract class CampWindowCtrl(WindowID window) : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public ButtonCtrl Button_Close = null!;
    public CampFigure Host = null!;

    CampRoleProxy.Transfe? transfer;

    protected LocalSave.CampOne Camp => transfer!.CampOne;

    /// <summary>Whoever was asked; else the camp's first.</summary>
    protected LocalSave.CampRoleOne Person => transfer!.CampRoleOne ?? Camps.PeopleOf(Camp)[0];

    protected static LocalSave Save => LocalSave.Instance;

    public override void OnInit() => Button_Close.onClick = () => WindowUI.CloseWindow(window);

    public sealed override void OnOpen()
    {
        WindowArguments.Take(CampRoleProxy.NAME, GetType().Name, ref transfer);
        if (transfer == null)
            return;
        Host.Show(Person);
        OnEnter();
    }

    public sealed override void OnClose() => transfer?.onClose?.Invoke();

    public sealed override void OnLanguageChange()
    {
        if (transfer != null)
            InitUI();
    }

    /// <summary>At each opening, before it is drawn.</summary>
    protected virtual void OnEnter() { }

    /// <summary>Shows how things stand, in the player's language.</summary>
    protected abstract void InitUI();
}
