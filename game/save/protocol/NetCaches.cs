using System.Text.Json;
using GameProtocol;

namespace Kilnheart;

/// <summary>The requests of one player that wait, the oldest first.</summary>
public sealed class NetCaches : LocalSaveBase
{
    const int MostTries = 20;

    public ulong serveruserid;
    public List<NetCacheOne> mList = [];

    public bool IsEmpty => mList.Count == 0;

    static ulong Player => LocalSave.Instance.GetServerUserID();

    public override void OnRefresh() => LocalSave.Instance.DoThreadSave(LocalSave.EThreadWriteType.eNet);

    public static string GetFileName(ulong serveruserid) => Utils.FormatString("{0}-{1}", serveruserid, "netcache.txt");

    public static void DeleteFile(ulong serveruserid)
    {
        if (LocalSave.Instance.canWrite)
            Engine.Files.DataFolder.Delete(FileUtils.GetFullPath(GetFileName(serveruserid)));
    }

    /// <summary>
    /// Reads what was left at the last end, and what was asked for before the first sign-in. The latter's file is
    /// deleted once the player's file holds it all.
    /// </summary>
    internal void TakeUp()
    {
        Load(0, mList);
        if (Player != 0)
            SignIn();
        else if (!IsEmpty)
            Refresh();
    }

    /// <summary>What was asked for before the first sign-in belongs to this player from now on.</summary>
    internal void SignIn()
    {
        bool early = !IsEmpty;
        serveruserid = Player;
        Load(Player, mList);
        if (!IsEmpty)
            Refresh();
        if (!early || LocalSave.Instance.SaveNow())
            DeleteFile(0);
    }

    // What stands before any damage is kept. Only two kinds of requests can be sent again.
    static void Load(ulong player, List<NetCacheOne> into)
    {
        var text = FileUtils.GetXmlFileString(GetFileName(player));
        if (text == "")
            return;
        try
        {
            foreach (var one in JsonDocument.Parse(text).RootElement.GetProperty("mList").EnumerateArray())
            {
                var made = new NetCacheOne { sendcode = one.GetProperty("sendcode").GetUInt16() };
                var data = one.GetProperty("data");
                made.data = made.sendcode switch
                {
                    MessageType.MSG_REQ_ITEM_PACKET => FileUtils.Parse<CReqItemPacket>(data),
                    MessageType.MSG_REQ_LIFE_TRANS => FileUtils.Parse<CLifeTransPacket>(data),
                    _ => null,
                };
                into.Add(made);
            }
        }
        catch (Exception e)
            when (e is JsonException or InvalidOperationException or KeyNotFoundException or FormatException) { }
    }

    /// <summary>Takes back a request that failed, unless it has failed too often.</summary>
    /// <param name="reduce_count">This try counts.</param>
    public void Add(NetCacheOne data, bool reduce_count)
    {
        if (data.trycount > MostTries)
            return;
        if (reduce_count)
            data.trycount++;
        if (serveruserid == 0 && Player != 0)
            SignIn();
        if (Player != serveruserid)
        {
            Clear();
            return;
        }
        mList.Add(data);
        Refresh();
    }

    public void Remove(NetCacheOne data)
    {
        if (mList.Remove(data) && IsEmpty)
            LocalSave.Instance.mEquip.check_invalid();
        Refresh();
    }

    /// <summary>Another player has signed in: from now on these are its requests.</summary>
    public void Clear()
    {
        mList = [];
        Load(serveruserid = Player, mList);
        Refresh();
    }

    public void Copy(NetCaches data) => data.mList = mList;
}
