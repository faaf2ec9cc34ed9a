/*
 * Shows one camp as a card whose look follows from whether it is unlocked and whether it is
 * suggested. Init binds the camp and must run before Refresh or HasLesson, which both read it.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A camp in the list. The whole card can be tapped.</summary>
public sealed class CampItem : Component
{
    public ButtonCtrl Button_Join = null!;
    public Label Text_Name = null!;
    public Label Text_Join = null!;
    public Node Lock = null!;
    public Colour OpenColour;
    public Colour LockedColour;

    LocalSave.CampOne camp = null!;

    public bool HasLesson => camp.HasLesson;

    /// <summary>
    /// Exactly two numbers with the first above 0 name a chapter and a level: [3, 5] gives both,
    /// while [0, 5] and [7] fall through and use the last number alone. The list must not be empty.
    /// </summary>
    public static string UnlockText(LocalSave.CampOne camp) =>
        camp.UnlockLv is [> 0 and var chapter, var level]
            ? Say("Camp_Unlock_Other", chapter, level)
            : Say("Camp_Unlock", camp.UnlockLv[^1]);

    public void Init(int id, Action<LocalSave.CampOne> onClick)
    {
        camp = LocalSave.Instance.mCampData.GetCampOne(id)!;
        Button_Join.onClick = () => onClick(camp);
        Get<ButtonCtrl>()!.onClick = Button_Join.onClick;
    }

    public void Refresh(bool isSuggested)
    {
        bool isOpen = camp.isUnLock;
        // Being locked outranks being suggested, so a closed camp stays dark either way.
        var (card, button) =
            !isOpen ? ("UI/card-dark", "UI/small-button-dark")
            : isSuggested ? ("UI/card-chosen", "UI/small-button-yellow")
            : ("UI/card", "UI/small-button-green");
        Get<Image>()!.Sprite = Resources.Load<Sprite>(card);
        Button_Join.Get<Image>()!.Sprite = Resources.Load<Sprite>(button);
        Lock.Active = !isOpen;
        Text_Name.Text = Say(camp.Name);
        Text_Name.Colour = isOpen ? OpenColour : LockedColour;
        Text_Join.Text = Say("加入");
    }
}
