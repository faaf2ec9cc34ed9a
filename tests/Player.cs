using System.Globalization;
using Engine.Files;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.Util;

namespace Tests;

/// <summary>
/// A new player, with a folder and tables of its own, and a clock that can be set. Everything is put back at the end.
/// </summary>
public abstract class Player : IDisposable
{
    readonly SmallTables tables;
    readonly Func<DateTimeOffset> calendar = Clock.Calendar;
    protected static string Folder => DataFolder.Home;
    protected static LocalSave Save => LocalSave.Instance;

    protected Player(params (string Name, string Rows)[] tables)
    {
        this.tables = new(tables);
        Directory.CreateDirectory(Folder);
        At("2030-05-04 10:00");
        NetManager.SetNetTime(Utils.GetLocalTime(false));
        new Node("hold").Add<HoldManager>();
    }

    public void Dispose()
    {
        tables.Dispose();
        Clock.Calendar = calendar;
    }

    protected static void Table(string name, string rows) => SmallTables.Add(name, rows);

    /// <summary>Moves the wall clock, also to another time zone, while the game may go on.</summary>
    protected static void At(string date, int zone = 0)
    {
        var now = new DateTimeOffset(DateTime.Parse(date, CultureInfo.InvariantCulture), TimeSpan.FromHours(zone));
        Clock.Calendar = () => now;
    }

    /// <summary>As if the program had been ended, or killed, and started again.</summary>
    protected static LocalSave Start(bool killed = false)
    {
        if (killed)
            LocalSave.Kill();
        else
            LocalSave.Restart();
        Preferences.Forget();
        Save.InitData();
        Save.BattleIn_CheckInit();
        return Save;
    }

    /// <summary>Frames until everything has been written.</summary>
    protected static void Settle()
    {
        for (int i = 0; i < 130; i++)
            Loop.Step();
        Save.SaveNow();
    }
}
