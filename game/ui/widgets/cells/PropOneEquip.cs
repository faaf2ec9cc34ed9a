/*
 * Draws one reward: currency, equipment, gem or camp good. The helpers of PropOneBase end in Init,
 * which stores the Transfer as data, clears what an earlier reward left and then draws by kind. A
 * click hands the cell to the listeners. Init switches the choice mark off, so SetChooseBg has to
 * come after it.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>One reward of any kind with its count. It only shows: it grants nothing and opens nothing.</summary>
public sealed class PropOneEquip : PropOneBase
{
    /// <summary>The reward that is shown.</summary>
    public readonly record struct Transfer(PropType type, int id, long count);

    const int CurrencyQuality = 0;
    const int CampGoodQuality = 1;

    public Label Text_Value = null!;
    public Node Image_QualityGold = null!;
    public Node Image_Choose = null!;
    public Node Claimed = null!;
    public Node[] obj_stars = [];
    public Action<PropOneEquip, Transfer>? OnClickEvent;
    public Action<PropOneEquip>? OnClick;

    /// <summary>
    /// Until the first Init this is the default struct, so Id reads 0.
    /// </summary>
    public Transfer data { get; private set; }
    public int Id => data.id;

    /// <summary>A kind that has no picture changes nothing.</summary>
    public override void Init(Transfer reward)
    {
        if (reward.type is not (PropType.eCurrency or PropType.eEquip or PropType.eGem or PropType.eCamp))
            return;
        data = reward;
        // RewardGrid fills the same cells again, so the marks and stars of the last reward go
        // first; below, only equipment brings gold and stars back.
        Image_Choose.Active = false;
        Image_QualityGold.Active = false;
        ShowStars(obj_stars, 0);
        // A count of 0 leaves the text empty, except for currency. This stands before the switch
        // because ShowEquipment may empty the text again.
        Text_Value.Text = reward.count != 0 || reward.type == PropType.eCurrency ? CountText(reward.count) : "";
        switch (reward.type)
        {
            case PropType.eCurrency:
                SetBGQuality(CurrencyQuality);
                Image_Icon.Sprite = SpriteManager.GetUICommonCurrency((CurrencyType)reward.id);
                break;
            case PropType.eEquip:
                ShowEquipment(new LocalSave.EquipOne { EquipID = reward.id });
                break;
            case PropType.eGem:
                // A throwaway gem with just its id, made to look up stage and icon.
                var gem = new LocalSave.GemOne { GemID = reward.id };
                SetBGQuality(QualityOfGem(gem.Stage));
                Image_Icon.Sprite = gem.Icon;
                break;
            case PropType.eCamp:
                SetBGQuality(CampGoodQuality);
                Image_Icon.Sprite = new LocalSave.TreasureCurrencyOne { Id = reward.id }.Icon;
                break;
        }
    }

    public void SetChooseBg(bool value) => Image_Choose.Active = value;

    /// <summary>Dims it and ticks it off.</summary>
    public void SetAlreadyGet(bool value) => Claimed.Active = value;

    /// <summary>Where coins that fly from it start.</summary>
    public Vector3 GetMiddlePosition() => Image_BG.Node.Position;

    protected override void OnClickButton()
    {
        OnClickEvent?.Invoke(this, data);
        OnClick?.Invoke(this);
    }

    void ShowEquipment(LocalSave.EquipOne piece)
    {
        SetBGQuality(piece.Quality);
        Image_Icon.Sprite = piece.Icon;
        Image_QualityGold.Active = piece.ShowQualityGoldImage;
        ShowStars(obj_stars, piece.Stage);
        // Where Overlying is false the count is dropped: a reward of 3 such pieces shows no
        // number.
        if (!piece.Overlying)
            Text_Value.Text = "";
    }
}
