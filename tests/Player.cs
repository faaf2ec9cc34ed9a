using System.Collections;
using System.Globalization;
using System.Reflection;
using Engine.Files;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.Util;
using TableTool;

namespace Tests;

/// A player with a folder of its own, tables of a few rows, and a clock that can be set. Everything is put back at the end.
public abstract class Player : IDisposable
{
    readonly string before = DataFolder.Home;
    readonly Func<DateTimeOffset> calendar = Clock.Calendar;
    readonly List<Action> putBack = [];
    protected readonly string Folder = Directory.CreateTempSubdirectory("player").FullName;
    protected static LocalSave Save => LocalSave.Instance;

    protected Player()
    {
        LocalSave.Kill();
        SaveTroubles.Clear();
        DataFolder.Home = Folder;
        At("2030-05-04 10:00");
        new Node("hold").Add<HoldManager>();
    }

    public virtual void Dispose()
    {
        LocalSave.Kill();
        DataFolder.Home = before;
        Clock.Calendar = calendar;
        NetManager.SetNetTime(0);
        World.Clear();
        for (int i = putBack.Count - 1; i >= 0; i--) putBack[i]();
        Directory.Delete(Folder, true);
    }

    /// Moves the wall clock, and has the game look at it as at a sign-in.
    protected void At(string date)
    {
        var now = DateTime.Parse(date, CultureInfo.InvariantCulture);
        Clock.Calendar = () => new(now, TimeZoneInfo.Local.GetUtcOffset(now));
        NetManager.SetNetTime(Utils.GetLocalTime(true));
    }

    /// As if the program had been ended and started again.
    protected LocalSave Start(bool killed = false)
    {
        if (killed) LocalSave.Kill(); else LocalSave.Restart();
        Save.InitData();
        Save.BattleIn_CheckInit();
        return Save;
    }

    /// Gives a table these rows and no others: "Id  Quality\n101  3".
    protected void Table(TableModel model, string rows)
    {
        var type = model.GetType();
        var list = (IList)type.GetMethod("GetAllBeans")!.Invoke(model, null)!;
        var map = (IDictionary)type.GetMethod("GetBeanDic")!.Invoke(model, null)!;
        var key = type.GetMethod("GetBeanKey", BindingFlags.NonPublic | BindingFlags.Instance)!;
        var old = list.Cast<LocalBean>().ToArray();
        Fill(TableText.Read(model.RowType, SmallTable.Text(rows), "test").Select(row => row.Row));
        putBack.Add(() => Fill(old));

        void Fill(IEnumerable<LocalBean> beans)
        {
            list.Clear(); map.Clear();
            foreach (var bean in beans) { list.Add(bean); map[key.Invoke(model, [bean])!] = bean; }
        }
    }

    protected static LocalModelManager Tables => LocalModelManager.Instance;
    /// Frames until everything has been written.
    protected static void Settle() { for (int i = 0; i < 130; i++) Loop.Step(); Save.SaveNow(); }
}
