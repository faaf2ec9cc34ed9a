using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class CampExchangeMediator() : MediatorBase("CampExchangePanel");

public sealed class CampExchangeInfinity : InfinityBase<CampExchangeOne>;

/// <summary>What a camp sells for prestige. The same place in every camp's list shares one daily count.</summary>
public sealed class CampExchangeUICtrl() : CampWindowCtrl(WindowID.WindowID_CampExchange)
{
    public Label Text_Describe = null!;
    public Label Text_Prestige = null!;
    public CampExchangeInfinity mInfinity = null!;

    /// <summary>The places of the camp's goods as they are listed: equipment from the cheapest, then the rest.</summary>
    int[] places = [];

    public override void OnInit()
    {
        base.OnInit();
        mInfinity.updatecallback = ShowGood;
        mInfinity.Init(0);
    }

    protected override void OnEnter()
    {
        int count = Math.Min(Camp.ExChange.Count, Save.GetCampExchangeNumLst().Length);
        places = [.. Enumerable.Range(0, count).OrderBy(PriceOfPiece)];
        mInfinity.Show(count, fromTop: true);
    }

    protected override void InitUI()
    {
        Text_Title.Text = Say("Camp_Exchange");
        Text_Describe.Text = Say("Camp_Exchange_Des");
        Text_Prestige.Text = Camps.PrestigeCaption;
        mInfinity.Show(places.Length, fromTop: false);
    }

    int PriceOfPiece(int place)
    {
        var good = Camp.ExChange[place];
        bool isPiece = good.goodType?.StartsWith("equip:", StringComparison.Ordinal) == true;
        return isPiece ? TableTool.Column.Whole(good.value2) : int.MaxValue;
    }

    void ShowGood(int row, CampExchangeOne good)
    {
        int place = places[row];
        good.Init(Save.GetCampExchangeNumLst()[place], Camp.ExChange[place], () => OnClickExchange(place, good));
    }

    void OnClickExchange(int index, CampExchangeOne good)
    {
        if (good.IsOwnedTreasure)
            Camps.Tip("Skill_Have_Learn");
        else if (Save.GetCampExchangeNumLst()[index] < 1)
            Camps.Tip("Camp_Donate_Enough");
        else if (Camps.Prestige < good.Price)
            Camps.Tip("Camp_ExchangeMat_NotEnough");
        else
            Buy(index, good);
    }

    void Buy(int index, CampExchangeOne good)
    {
        Save.SetCampExchangeNum(index, -1);
        Camps.AddPrestige(-good.Price);
        List<DropData> bought =
            good.Kind == PropType.eCamp
                ? [new(PropType.eCamp, good.Id, 1)]
                : LocalModelManager.Instance.Drop_Drop.GetDropList(good.Id);
        if (good.Treasure != 0)
            Save.GetTreasureInfo().AddOne(good.Treasure, 1);
        else
            Rewards.Grant(bought);
        WindowUI.ShowRewardSimple(bought);
        Host.Nod();
        InitUI();
    }
}
