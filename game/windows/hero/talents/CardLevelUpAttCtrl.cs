using Engine.Interface;

namespace Kilnheart;

/// <summary>An attribute of a talent that has risen: what it gives if it is new, else its value before and after.</summary>
public sealed class CardLevelUpAttCtrl : Component
{
    public Label Text_Name = null!;
    public Label Text_Before = null!;
    public Label Text_After = null!;
    public Node Change = null!;

    public void UpdateUI(LocalSave.CardOne card, int index)
    {
        bool hasNumber = !CardOneCtrl.IsHarvest(card);
        bool isNew = card.level == 1;
        Change.Active = hasNumber && !isNew;
        Text_Name.Text = card.GetTypeName(index);
        if (hasNumber && isNew)
            Text_Name.Text += " " + Signed(card.GetCurrentAttribute(index));
        Text_Before.Text = Signed(card.GetCurrentAttribute(index));
        Text_After.Text = Signed(card.GetNextAttribute(index));
    }

    static string Signed(string value) => value.StartsWith('-') ? value : "+" + value;
}
