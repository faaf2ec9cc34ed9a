using Engine.Interface;

namespace Kilnheart;

/// <summary>One of a hero's six slots: the piece that is worn there, or the sign of what belongs there.</summary>
public sealed class EquipBGCtrl : Component
{
    const float LeaveSeconds = .3f;
    const float FadeSeconds = .1f;

    public Image Image_BG = null!;
    public EquipOneCtrl Worn = null!;

    /// <summary>Lies over it while it is offered for a piece.</summary>
    public ButtonCtrl addparent = null!;
    public Label Text_Add = null!;

    Tween? leaving;

    public LocalSave.EquipOne? equipdata { get; private set; }

    public bool GetIsWear => equipdata != null;
    public bool IsOffered => addparent.Node.Active;

    public void SetClick(Action onClick)
    {
        addparent.onClick = onClick;
        Worn.OnClickEvent = _ => onClick();
    }

    public void ShowAdd(bool shown)
    {
        addparent.Node.Active = shown;
        if (shown)
            Text_Add.Text = Say(GetIsWear ? "EquipUI_ClickChange" : "EquipUI_ClickWear");
    }

    /// <summary>None empties it.</summary>
    public void Init(LocalSave.EquipOne? piece)
    {
        leaving?.Kill();
        equipdata = piece;
        Worn.Node.Rect!.Place = Vector2.Zero;
        Worn.GetCanvasGroup().Opacity = 1;
        Worn.Node.Active = piece != null;
        Image_BG.Node.Active = piece == null;
        if (piece == null)
            return;

        Worn.Init(piece);
        Worn.UpdateRedShow();
        Worn.UpdateUpShow();
    }

    /// <summary>Its piece flies off and fades, to make room for another.</summary>
    public void Unwear(Vector3 endpos)
    {
        if (!GetIsWear)
            return;
        Image_BG.Node.Active = true;
        leaving = Tweens
            .Sequence(this)
            .Then(Worn.Node.MoveTo(endpos, LeaveSeconds))
            .At(FadeSeconds, Worn.Node.FadeTo(0, FadeSeconds));
    }
}
