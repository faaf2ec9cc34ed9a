using Engine.Interface;

namespace Kilnheart;

/// <summary>One kind of donation, and how many of it the player means to make.</summary>
public sealed class CampDonateOffer : Component
{
    public Label Text_Count = null!;
    public Label Text_Gain = null!;
    public Label Text_Price = null!;
    public ButtonCtrl Button_Add = null!;
    public ButtonCtrl Button_Sub = null!;
    public ButtonCtrl Button_Donate = null!;

    Goods_goods.NormalGood terms = null!;
    int leftToday;

    public int Count { get; set; } = 1;
    public int Price => TableTool.Column.Whole(terms.value1) * Count;
    public int Gain => TableTool.Column.Whole(terms.value2) * Count;

    public void Init(Goods_goods.NormalGood offer, int left, Action onDonate)
    {
        terms = offer;
        leftToday = left;
        Button_Donate.onClick = onDonate;
        Button_Add.onClick = () => Choose(Count + 1);
        Button_Sub.onClick = () => Choose(Count - 1);
        Choose(Count);
    }

    void Choose(int count)
    {
        Count = Math.Clamp(count, 1, Math.Max(1, leftToday));
        Text_Count.Text = $"{Math.Min(Count, leftToday)}/{leftToday}";
        Text_Gain.Text = $"{Say("Camp_Contribution")}<color=#F8E430>+{Digits.Grouped(Gain)}</color>";
        Text_Price.Text = Digits.Grouped(Price);
        Button_Sub.SetGray(Count > 1);
        Button_Add.SetGray(Count < leftToday);
        bool paysDiamonds = terms.goodType == CampDonateUICtrl.Diamonds;
        bool isAffordable = (paysDiamonds ? LocalSave.Instance.GetDiamond() : LocalSave.Instance.GetGold()) >= Price;
        Text_Price.Style = isAffordable ? "price" : "lack";
        Button_Donate.SetGray(leftToday > 0 && (isAffordable || !paysDiamonds)); // who lacks gold is led to some
    }
}
