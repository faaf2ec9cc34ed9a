/*
 * Edits a room file by mouse and keys in the running game's scene. Open makes the scene, and Load
 * reads the file, builds the room that fits its height and shows the first plan. From then on
 * Frame looks at the input: the keys move through palette and plans, and a click changes one cell
 * in the RoomFile, after which the plan is drawn anew from it. Nothing reaches the disk before
 * Save.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// Shows one plan of a room, or one wave on the plan that it comes into. A click puts the chosen thing into a cell, or
/// takes it out again.
/// </summary>
public sealed class RoomEditor : Component
{
    const string Keyboard = "← → thing · Tab kind · ↑ ↓ plan · S save";
    const string WaveKeyboard = "← → thing · Tab kind · ↑ ↓ wave · P play · S save";
    const float SecondsPerWave = 2;
    const float ViewRows = 13;

    /// <summary>
    /// These five are filled by Load, which Open calls right after adding the component; Frame
    /// relies on them.
    /// </summary>
    RoomFile file = null!;
    LevelEditorTools tools = null!;
    LevelEditorMap cells = null!;
    Node room = null!;
    Label status = null!;

    /// <summary>The tag that the palette is narrowed to; 0 for all.</summary>
    int kind;
    /// <summary>
    /// An index into Palette, not an id, so it means something only together with kind.
    /// </summary>
    int chosen;
    /// <summary>
    /// Counted from 0. In a room with waves, plan 0 is the ground they come into and the waves
    /// start at 1.
    /// </summary>
    int plan;
    bool hasWaves;

    bool ShowsWave => hasWaves && plan > 0;
    string Help => hasWaves ? WaveKeyboard : Keyboard;

    /// <summary>
    /// Tags are cast straight from kind, which leaves 0 free for "no filter".
    /// </summary>
    List<GoodsIdConfig> Palette => tools.GetGoodsByTag(kind == 0 ? null : [(GoodsTag)kind]);

    /// <summary>Makes the game's scene with an editor in place of the game.</summary>
    public static RoomEditor Open(string path)
    {
        // The scene has to exist before the launcher can be found in it.
        Game.MakeScene();
        World.Find("Launcher")!.DestroyNow();
        LocalSave.Instance.InitData();
        GameLogic.SilenceUpdater(true);
        GameNode.m_Camera!.Active = true;
        CameraControlM.Instance.m_Camera.Size = ViewRows;
        var editor = new Node("Editor").Add<RoomEditor>();
        editor.Load(path);
        return editor;
    }

    protected override void Frame()
    {
        if (Controls.Mouse.Down)
            Click();
        if (Step(Keys.Left, Keys.Right) is not 0 and var things)
            Choose(kind, chosen + things);
        // One more than the number of tags, for the step "all": with four tags Tab runs through 0
        // to 4 and back to 0.
        if (Controls.Down(Keys.Tab))
            Choose((kind + 1) % (Enum.GetValues<GoodsTag>().Length + 1), 0);
        // Adding file.Plans keeps the remainder from going negative: up from plan 0 of 3 gives 2.
        if (Step(Keys.Up, Keys.Down) is not 0 and var plans)
            ShowPlan((plan + plans + file.Plans) % file.Plans);
        if (Controls.Down('P') && hasWaves)
            PlayWaves();
        if (Controls.Down('S'))
            Save();
    }

    /// <summary>
    /// Gives -1, 0 or 1; both keys at once cancel out.
    /// </summary>
    static int Step(Keys back, Keys forth) => (Controls.Strikes(forth) ? 1 : 0) - (Controls.Strikes(back) ? 1 : 0);

    /// <summary>
    /// Judges by the folders above the file. In the two challenge modes every room counts; under
    /// eLevel the folder must be that of a chapter with GameType 1, such as Main3 for TiledID 3.
    /// </summary>
    static bool IsPlayedInWaves(string path) =>
        Path.GetFullPath(path).Split('/', '\\') switch
        {
            [.., nameof(GameMode.eChallenge103) or nameof(GameMode.eChallengeHangUp), _, _] => true,
            [.., nameof(GameMode.eLevel), var folder, _] => LocalModelManager
                .Instance.Stage_Level_stagechapter.GetAllBeans()
                .Any(chapter => chapter.GameType == 1 && folder == $"Main{chapter.TiledID}"),
            _ => false,
        };

    void Load(string path)
    {
        // The height read here chooses the map and sizes the grid, and the status label must exist
        // before ShowPlan, which writes into it.
        file = new(path);
        hasWaves = file.Plans > 1 && IsPlayedInWaves(path);
        tools = LevelEditorTools.FromTables();
        room = Template.Make(
            $"Game/Map/Map{Rooms.PlaceOf(path).StyleId:D2}01{MapCreator.SizeOf(file.Height):D2}",
            Node
        )!;
        // Click divides by the same scale to get from the ground back to a row.
        room.LocalScale = new(1, 1, GameLogic.RoomScaleZ);
        cells = new(room, RoomPlan.Width, file.Height);
        status = Template.Make("Debug/EditorStatus", GameNode.m_Front)!.GetBelow<Label>()!;
        ShowPlan(0);
    }

    /// <summary>
    /// A wave is drawn over plan 0, so that its monsters are seen among the things of the room.
    /// </summary>
    void ShowPlan(int index)
    {
        plan = index;
        cells.CreateGoodEditor(file.Plan(ShowsWave ? 0 : plan));
        if (ShowsWave)
            cells.CreateWaveEntityEditor(file.Plan(plan));
        Tell(Help);
    }

    /// <summary>From the chosen wave to the last.</summary>
    void PlayWaves()
    {
        // Plan 0 is no wave, so playing from there starts at 1. With 5 plans and plan 3 chosen,
        // plans 3 and 4 are played.
        int first = Math.Max(1, plan);
        var waves = Enumerable.Range(first, file.Plans - first).Select(file.Plan);
        cells.WaveRoomSelectWave(file.Plan(0), waves, SecondsPerWave, Follow);

        void Follow(int played)
        {
            plan = first + played;
            Tell("Playing. A click, ↑ or ↓ stops it.");
        }
    }

    void Choose(int tag, int index)
    {
        kind = tag;
        // Adding the count lets -1 wrap to the last thing. The palette must hold at least one.
        chosen = (index + Palette.Count) % Palette.Count;
        Tell(Help);
    }

    void Click()
    {
        var ground = Camera.Main!.FromLayout(Controls.Mouse.At);
        // Columns run from the left and rows from the top, with the middle of the grid at the
        // ground's origin: on 11 columns, x -5 is column 0.
        int x = (int)MathF.Round(ground.X) + cells.Width / 2;
        int y = cells.Height / 2 - (int)MathF.Round(ground.Z / GameLogic.RoomScaleZ);
        if (x < 0 || x >= cells.Width || y < 0 || y >= cells.Height)
            return;
        int id = Palette[chosen].id;
        bool fits = !ShowsWave || MapCreator.IsMonster(id);
        // Clicking a cell that already holds the chosen thing empties it.
        if (fits)
            file.Set(plan, x, y, file.Plan(plan)[x, y] == id ? 0 : id);
        // ShowPlan writes the help into the status, so the message about the click has to follow
        // it.
        ShowPlan(plan);
        Tell(fits ? "Not saved yet: S" : "Only monsters, bosses and towers come with a wave.");
    }

    void Save()
    {
        // A room that cannot be read back, or a file that cannot be written, ends as a message;
        // the changes stay in memory and can be mended and saved again.
        try
        {
            file.Save();
            Tell("Saved. ./kiln check tells whether it is a good room.");
        }
        catch (Exception refusal) when (refusal is Flaw or IOException or UnauthorizedAccessException)
        {
            Tell(refusal.Message);
        }
    }

    void Tell(string news)
    {
        var thing = Palette[chosen];
        string group = kind == 0 ? "All" : $"{(GoodsTag)kind}";
        // Waves are numbered by their plan index, since plan 0 is the ground: of 4 plans, plan 1
        // shows as "Wave 1/3". Plain plans count from 1.
        string shown = ShowsWave ? $"Wave {plan}/{file.Plans - 1}" : $"Plan {plan + 1}/{file.Plans}";
        status.Text = $"{shown} · {group}: {thing.id} {thing.name}\n{news}";
    }
}
