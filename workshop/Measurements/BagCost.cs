/*
 * Measures how long a full bag, its related windows and single pieces take to open, and how much
 * memory scrolling allocates. Run sets up a scene and a rich player in a temporary folder, fills
 * the bag and then measures in a fixed order, as later steps need the page that earlier ones
 * opened. Times does the timing for all openings, and Frames advances the game between them. At
 * the end the game is reset and the folder deleted.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;
using Engine.Files;
using Engine.Interface;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// What a bag of 600 pieces and 300 gems costs: to open with its first picture, and to scroll. For its very first opening
/// see <see cref="FirstOpenings"/>.
/// </summary>
public sealed class BagCost : Measurement
{
    const int Pieces = 600;
    const int Gems = 300;
    const int Rounds = 7;

    public override void Run()
    {
        if (Display.Present)
            Window.Show("bag", 720, 1280);
        DataFolder.Home = Directory.CreateTempSubdirectory("bag").FullName;
        var scene = new Node("scene");
        scene.Add<HoldManager>();
        scene.Add<ReleaseManager>();
        LocalSave.Instance.InitData();
        SamplePlayer.Rich.Become();
        FillBag();
        WindowUI.ShowWindow(WindowID.WindowID_Main);
        Frames(60);

        var menu = World.GetAll<MainUICtrl>()[0];
        var opens = Times(() => menu.TouchPage(MainPage.Equip), undo: () => menu.TouchPage(MainPage.Battle));
        Say("bag-open-ms", Median(opens), "ms");
        // Times ends with its undo, which went back to the battle page, so the bag is opened again
        // for the steps below.
        menu.TouchPage(MainPage.Equip);
        Frames(150);
        Say("forge-open-ms", OpeningTime(WindowID.WindowID_EquipCombine), "ms");
        Say("selling-open-ms", OpeningTime(WindowID.WindowID_EquipSold), "ms");

        // Each round takes another piece, so that none is opened twice. There must be at least as
        // many different IdBase values as Rounds, or Dequeue throws.
        var samples = new Queue<LocalSave.EquipOne>(
            LocalSave.Instance.GetHaveEquips(haveWear: false).DistinctBy(piece => piece.IdBase)
        );
        var infos = Times(
            () => EquipInfoUICtrl.Open(new() { one = samples.Dequeue() }),
            undo: () => WindowUI.CloseWindow(WindowID.WindowID_EquipInfo)
        );
        Say("piece-info-open-ms", Median(infos), "ms");

        var list = World.GetAll<CharUICtrl>()[0].bagBase;
        ScrollThrough(list); // icons, texts and badges are made when they are first needed
        ScrollThrough(list);
        LocalSave.Instance.SaveNow();
        Say("bag-scroll-allocated-bytes", ScrollThrough(list), "bytes");

        Game.Reset();
        Directory.Delete(DataFolder.Home, recursive: true);
        if (Window.Open)
            Window.Close();
    }

    /// <summary>
    /// Deals out the table rows in turn, starting over when they run out: with 250 suitable rows,
    /// pieces 0, 250 and 500 are alike. Only rows with Overlying 0 count as pieces.
    /// </summary>
    internal static void FillBag()
    {
        var tables = LocalModelManager.Instance;
        var pieces = tables.Equip_equip.GetAllBeans().FindAll(row => row.Overlying == 0);
        var gems = tables.Gem_gem.GetAllBeans();
        List<Drop_DropModel.DropData> all =
        [
            .. Enumerable
                .Range(0, Pieces)
                .Select(i => new Drop_DropModel.DropData(PropType.eEquip, pieces[i % pieces.Count].Id, 1)),
            .. Enumerable
                .Range(0, Gems)
                .Select(i => new Drop_DropModel.DropData(PropType.eGem, gems[i % gems.Count].Id, 1)),
        ];
        NetManager.GetItemPacket(all, addequipmust: true);
    }

    static double OpeningTime(WindowID id) =>
        Median(Times(() => WindowExample.Open(id), undo: () => WindowUI.CloseWindow(id)));

    /// <summary>
    /// Times each round from the call of open to the end of the first frame after it. The undo and
    /// the frames around it are not counted, but let the game settle before the next round.
    /// </summary>
    static List<double> Times(Action open, Action undo)
    {
        var times = new List<double>();
        for (int round = 0; round < Rounds; round++)
        {
            long start = Stopwatch.GetTimestamp();
            open();
            Frames(1);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            Frames(20);
            undo();
            Frames(20);
        }
        return times;
    }

    /// <summary>
    /// Steps the game count times but draws at most one picture, after the last step. Without an
    /// open window nothing is drawn, so the times then cover the steps alone.
    /// </summary>
    static void Frames(int count)
    {
        for (; count > 0; count--)
            Loop.Step();
        if (!Window.Open)
            return;
        Picture.Draw();
        Picture.Show();
    }

    /// <summary>From the first row to the last. Returns the bytes that it allocated.</summary>
    static long ScrollThrough(ScrollView list)
    {
        const float UnitsPerFrame = 67;
        var content = list.Content!.Rect!;
        long before = GC.GetAllocatedBytesForCurrentThread();
        // Moves the content by a fixed distance for each step: with 7700 units of content in a
        // view of 1000, that makes 100 steps. A list that fits its view is not scrolled at all.
        for (float y = 0; y < content.Height - list.Node.Rect!.Height; y += UnitsPerFrame)
        {
            content.Place = new Vector2(0, y);
            Loop.Step();
        }
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
