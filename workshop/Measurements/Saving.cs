/*
 * Fills a LocalSave in a temporary data folder, then times HandOver alone over 200 rounds. Before
 * the clock starts, a round changes the experience and refreshes both lists; SaveNow follows once
 * it has stopped. The former data folder is put back only after LocalSave.Restart, and the
 * temporary one is deleted last.
 */
using Engine.Files;
using Kilnheart;

namespace Workshop;

/// <summary>
/// What a save costs the main thread with a full bag: 600 pieces of equipment and 300 gems, half of them inlaid.
/// </summary>
public sealed class Saving : Measurement
{
    public override void Run()
    {
        string before = DataFolder.Home;
        string folder = Directory.CreateTempSubdirectory("saving").FullName;
        DataFolder.Home = folder;
        var save = LocalSave.Instance;
        save.InitData();
        for (int i = 0; i < 300; i++)
            Add(save.mGem.list, new() { GemID = 40001 + i % 60, UniqueID = Qel.Util.Utils.GenerateUUID() });
        for (int i = 0; i < 600; i++)
        {
            var piece = new LocalSave.EquipOne
            {
                EquipID = 1010101,
                Level = i % 60,
                UniqueID = Qel.Util.Utils.GenerateUUID(),
                _addtionSkills = ["Attack% + 12.5", "HPMax + 140", "1021"],
                _suitId = 4,
            };
            // Pieces 0, 4, 8 and so on take gems 0, 1, 2; piece 596 takes gem 149, which makes 150
            // gems in use.
            if (i % 4 == 0)
                piece.mosaicaGem[0] = save.mGem.list.Values.ElementAt(i / 4);
            save.mEquip.list.Add(piece.UniqueID, piece);
        }
        var times = new List<double>();
        for (int i = 0; i < 200; i++)
        {
            save.SetExp(i);
            save.mEquip.Refresh();
            save.mGem.Refresh();
            times.Add(Stopwatches.Milliseconds(save.HandOver));
            save.SaveNow();
        }
        // The first 50 rounds only warm up, so the median rests on 150.
        Say("save-main-thread-ms", Median(times.Skip(50)), "ms");
        LocalSave.Restart();
        DataFolder.Home = before;
        Directory.Delete(folder, true);

        static void Add(Dictionary<string, LocalSave.GemOne> list, LocalSave.GemOne gem) => list.Add(gem.UniqueID, gem);
    }
}
