using Engine.App;
using Engine.Steps;
using GameProtocol;
using Kilnheart;

namespace Workshop.Torture;

/// <summary>
/// Plays the part of the game: says what it finds, then changes every record again and again until somebody kills it, or
/// until it closes right after a change.
/// All records always hold the same number, so that a mixture of two states shows.
/// </summary>
static class SavePlayer
{
    const int Pieces = 40;
    const string Id = "torture";

    /// <param name="changes">After so many it closes.</param>
    public static int Play(string folder, int changes)
    {
        Log.Notes = false;
        Console.SetError(TextWriter.Null);
        using var game = App.Headless(static () => { }, new() { Data = folder, Forgiving = true });
        var save = LocalSave.Instance;
        save.InitData();
        save.BattleIn_CheckInit();
        save.BattleIn_UpdateIn();
        var found = Numbers(save);
        Say("found " + string.Join(' ', found));
        for (int number = found.Max() + 1; ; number++)
        {
            Change(save, number);
            Say("begun " + number);
            if (--changes == 0)
            {
                game.Close();
                return 0;
            }
            if (save.SaveNow())
                Say("done " + number);
            else
            {
                Say("full");
                Thread.Sleep(5);
            }
        }
    }

    static void Say(string line)
    {
        Console.Out.WriteLine(line);
        Console.Out.Flush();
    }

    static void Change(LocalSave save, int number)
    {
        save.SetExp(number);
        UPlayerUtils.Save(Id, number);
        for (int i = 0; i < Pieces; i++)
        {
            var id = $"{Id} {i}";
            if (!save.mEquip.list.TryGetValue(id, out var piece))
                save.mEquip.list.Add(
                    id,
                    piece = new()
                    {
                        UniqueID = id,
                        EquipID = 1010101,
                        bNew = false,
                    }
                );
            piece.Level = number;
            if (!save.mGem.list.TryGetValue(id, out var gem))
                save.mGem.list.Add(id, gem = new() { UniqueID = id });
            gem.GemID = number;
        }
        save.mEquip.Refresh();
        save.mGem.Refresh();
        save.BattleIn_UpdateRoomID(number);
        save.BattleIn_SetHaveBattle(true);
        var waiting = NetManager.mNetCache;
        waiting.mList =
        [
            new()
            {
                sendcode = MessageType.MSG_REQ_LIFE_TRANS,
                data = new CLifeTransPacket { m_nTransID = (uint)number },
            },
        ];
        waiting.Refresh();
    }

    /// <summary>One for each file: the main one, the preferences, equipment, gems, the run, the requests.</summary>
    static int[] Numbers(LocalSave save)
    {
        int Same(IEnumerable<int> numbers) =>
            numbers.Distinct().ToArray() switch
            {
                [] => 0,
                [var one] => one,
                _ => -1,
            };
        return
        [
            (int)save.GetExp(),
            UPlayerUtils.GetInt(Id, 0),
            Same(save.mEquip.list.Where(one => one.Key.StartsWith(Id)).Select(one => one.Value.Level)),
            Same(save.mGem.list.Values.Select(gem => gem.GemID)),
            save.BattleIn_GetRoomID(),
            NetManager.mNetCache.mList is [{ data: CLifeTransPacket request }] ? (int)request.m_nTransID : 0,
        ];
    }
}
