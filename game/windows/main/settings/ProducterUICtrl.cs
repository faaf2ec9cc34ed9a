/*
 * Shows a fixed list of credits in rows that already stand in the window. OnInit wires both
 * closing buttons, and OnOpen writes the texts into the rows in order. The texts aren't
 * translated, so a change of language has nothing to do.
 */
namespace Kilnheart;

public sealed class ProducterMediator() : MediatorBase("ProducterUIPanel");

/// <summary>The credits. LICENCES.md says the same at length.</summary>
public sealed class ProducterUICtrl : MediatorCtrlBase
{
    /// <summary>Of the icons, the fonts and the instruments.</summary>
    static readonly string[] mProducters =
    [
        "Lorc, Delapouite & contributors\ngame-icons.net · CC BY 3.0",
        "Lilita One: Juan Montoreano · Noto Sans SC & TC: Adobe · The authors of Baloo 2, Cairo, Jua, M PLUS Rounded, Nunito & Rubik · SIL Open Font License",
        "Frank Wen · Fluid SoundFont · MIT",
    ];

    public ProducterOneCtrl[] mList = [];
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    public override void OnInit() =>
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Producer);

    public override void OnOpen()
    {
        // Zip stops at the shorter side: with two rows the third text is left out, and a fourth
        // row would keep its text.
        foreach (var (row, name) in mList.Zip(mProducters))
            row.Init(name);
    }

    public override void OnLanguageChange() { }
}
