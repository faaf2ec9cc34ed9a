using GameProtocol;

namespace Kilnheart;

/// <summary>
/// What the forge and the dealer do to the player's things. Each deal takes and gives within one step, so that it reaches
/// the disk whole or not at all; the windows only show it afterwards.
/// </summary>
public static class Smithy
{
    const int RefusedStatus = 2;
    const int RequestTries = 3;
    const int RequestSeconds = 10;

    static LocalSave Save => LocalSave.Instance;

    /// <summary>Raises the first of the things by one quality, and uses up the others.</summary>
    /// <param name="onMerged">Gets what the levels of the others have given back; it is granted already.</param>
    public static void Merge(IReadOnlyList<BagEntry> things, Action<List<Drop_DropModel.DropData>> onMerged)
    {
        SdkManager.send_event_equip_combine("click", 0, "", "");
        if (!things.All(thing => thing.IsLike(things[0]) && IsOwned(thing)))
        {
            string rows = string.Concat(things.Select(thing => $"{thing.Piece?.RowID ?? (ulong)thing.Id}."));
            SdkManager.Bugly_Report(nameof(EquipCombineUICtrl), $"combinerror:{rows}");
            FailMerge(ETips.Tips_CombineError);
            return;
        }
        var request = new CEquipCompositeTrans
        {
            m_nTransID = Save.SaveExtra.GetTransID(),
            m_arrCompositeInfo = [.. things.Select(RequestItemOf)],
        };
        NetManager.SendInternal(request, SendType.eForceOnce, RequestTries, RequestSeconds, OnReply);

        void OnReply(NetResponse reply)
        {
            if (reply.IsSuccess)
                onMerged(Fuse(things));
            else
                FailMerge(reply.error?.m_nStatusCode == RefusedStatus ? ETips.Tips_CombineError : ETips.Tips_NetError);
        }
    }

    /// <summary>Buys one level. Where it can't, the player is told why, or offered gold.</summary>
    public static bool LevelUp(LocalSave.EquipOne piece)
    {
        if (piece.IsMax)
        {
            TipsUIManager.Instance.ShowText(piece.QualityCanUp ? "Equip_UpQualityFirst" : "EquipUI_MaxLevel");
            return false;
        }
        if (!piece.GoldEnough)
        {
            WindowUI.ShowShopSingle(ShopSingleProxy.SingleType.eGold);
            return false;
        }
        Save.Modify_Gold(-piece.NeedGold, updateui: true);
        Save.EquipLevelUp(piece);
        return true;
    }

    /// <summary>A socket that is taken, or a gem that sits somewhere, changes nothing.</summary>
    public static void Inlay(LocalSave.EquipOne piece, int socket, LocalSave.GemOne gem)
    {
        if (gem.isMosaic || piece.mosaicaGem.ContainsKey(socket))
            return;
        gem.mosaicIndex = socket;
        piece.WearGem(gem);
        if (!piece.mosaicaGem.ContainsKey(socket))
        {
            gem.mosaicIndex = -1;
            TipsUIManager.Instance.Show(Say("Currency_Full"));
        }
        Save.mGem.Refresh();
    }

    /// <summary>Sells those that are still in the bag; their gems stay with the player.</summary>
    public static void Sell(IEnumerable<LocalSave.EquipOne> pieces)
    {
        var sold = pieces.Where(piece => IsOwned(piece) && !piece.IsWear).ToList();
        long gold = sold.Sum(piece => (long)piece.SoldCoin);
        if (gold <= 0)
            return;
        Save.SaveExtra.GetTransID();
        sold.ForEach(Discard);
        CurrencyFlyCtrl.PlayGet(CurrencyType.Gold, gold);
        Save.Modify_Gold(gold, updateui: true);
        Facade.Instance.SendNotification(NotifyConst.MainUI.EquipRedCountUpdate);
    }

    /// <summary>The merge itself, unchecked. Answers what the levels of the used-up pieces gave back.</summary>
    public static List<Drop_DropModel.DropData> Fuse(IReadOnlyList<BagEntry> things)
    {
        var returns = new List<Drop_DropModel.DropData>();
        things[0].Piece?.QualityUp();
        things[0].Gem?.StageUp();
        foreach (var material in things.Skip(1))
        {
            if (material.Piece is { } piece)
            {
                piece.CombineReturn(returns);
                Discard(piece);
            }
            else
                Save.Gem_Remove(material.Gem!.UniqueID);
        }
        Save.AddProps(returns);
        Facade.Instance.SendNotification(NotifyConst.MainUI.EquipRedCountUpdate);
        return returns;
    }

    static void Discard(LocalSave.EquipOne piece)
    {
        piece.GemReturn();
        Save.Equip_Remove(piece.UniqueID);
    }

    static bool IsOwned(BagEntry thing) =>
        thing.Piece is { } piece
            ? Save.GetEquipByUniqueID(piece.UniqueID) == piece
            : Save.mGem.GetGemByUniqueID(thing.Gem!.UniqueID) == thing.Gem;

    static CEquipmentItem RequestItemOf(BagEntry thing) =>
        new()
        {
            m_nUniqueID = thing.Piece?.UniqueID ?? thing.Gem!.UniqueID,
            m_nRowID = thing.Piece?.RowID ?? thing.Gem!.RowID,
        };

    static void FailMerge(ETips tip)
    {
        TipsUIManager.Instance.Show(tip);
        SdkManager.send_event_equip_combine(
            "end",
            0,
            "fail",
            tip == ETips.Tips_NetError ? "net_error" : "combineerror"
        );
    }
}
