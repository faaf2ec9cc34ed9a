using Engine.Interface;
using static TableTool.Column;

namespace Kilnheart;

/// <summary>One good of a camp's shop.</summary>
public sealed class CampExchangeOne : Component
{
    public PropOneEquip Cell = null!;
    public Label Text_Name = null!;
    public Label Text_Count = null!;
    public Image Image_Price = null!;
    public Label Text_Price = null!;
    public ButtonCtrl Button_Exchange = null!;
    public Label Text_Exchange = null!;

    public PropType Kind => Cell.data.type;

    /// <summary>For equipment and gems it is the id of their drop too.</summary>
    public int Id => Cell.Id;
    public int Price { get; private set; }

    /// <summary>The treasure that it unlocks instead of going into the bag; 0 for all other goods.</summary>
    public int Treasure { get; private set; }
    public bool IsOwnedTreasure => Treasure != 0 && LocalSave.Instance.GetTreasureInfo().isLearn(Treasure);

    public void Init(int leftToday, Goods_goods.NormalGood good, Action onClick)
    {
        ShowGood(good);
        int left = IsOwnedTreasure ? 0 : leftToday;
        Price = Whole(good.value2);
        Image_Price.Sprite = SpriteManager.GetCharUI(good.value1);
        Text_Price.Text = good.value2 ?? "";
        Text_Price.Style = Camps.Prestige < Price ? "lack" : "price";
        Text_Count.Text = $"{left}/{good.value3}";
        Text_Exchange.Text = Say("CampFunExchange");
        Button_Exchange.onClick = onClick;
        Button_Exchange.SetGray(left > 0);
    }

    void ShowGood(Goods_goods.NormalGood good)
    {
        Treasure = 0;
        switch (good.goodType?.Split(':'))
        {
            case ["equip", var id]:
                Cell.InitEquip(Whole(id), 0);
                Text_Name.Text = new LocalSave.EquipOne { EquipID = Id }.NameString;
                break;
            case ["gem", var id]:
                Cell.InitGem(Whole(id), 0);
                Text_Name.Text = new LocalSave.GemOne { GemID = Id }.NameOnlyString;
                break;
            default:
                var item = new LocalSave.TreasureCurrencyOne { Id = Whole(good.value4) };
                Cell.InitCamp(item.Id, 0);
                Treasure = item.isShow ? 0 : item.skillId;
                Text_Name.Text = Say(good.goodType);
                break;
        }
        Cell.SetButtonEnable(false);
    }
}
