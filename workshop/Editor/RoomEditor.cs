using Engine.Assets;
using Engine.Drawing;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;

namespace Workshop;

/// <summary>Shows one plan of a room. A click puts the chosen thing into a cell, or takes it out again.</summary>
public sealed class RoomEditor : Component
{
    const string Keyboard = "← → thing · Tab kind · ↑ ↓ plan · S save";
    const float ViewRows = 13;

    RoomFile file = null!;
    LevelEditorTools tools = null!;
    LevelEditorMap cells = null!;
    Node room = null!;
    Label status = null!;

    /// <summary>The tag that the palette is narrowed to; 0 for all.</summary>
    int kind;
    int chosen;
    int plan;

    List<GoodsIdConfig> Palette => tools.GetGoodsByTag(kind == 0 ? null : [(GoodsTag)kind]);

    /// <summary>Makes the game's scene with an editor in place of the game.</summary>
    public static RoomEditor Open(string path)
    {
        Game.MakeScene();
        World.Find("Launcher")!.DestroyNow();
        LocalSave.Instance.InitData();
        GameLogic.SetPaused(true);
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
        if (Controls.Down(Keys.Tab))
            Choose((kind + 1) % (Enum.GetValues<GoodsTag>().Length + 1), 0);
        if (Step(Keys.Up, Keys.Down) is not 0 and var plans)
            ShowPlan((plan + plans + file.Plans) % file.Plans);
        if (Controls.Down(Keys.S))
            Save();
    }

    static int Step(Keys back, Keys forth) => (Controls.Strikes(forth) ? 1 : 0) - (Controls.Strikes(back) ? 1 : 0);

    void Load(string path)
    {
        file = new(path);
        tools = LevelEditorTools.FromTables();
        room = Template.Make(
            $"Game/Map/Map{Rooms.PlaceOf(path).StyleId:D2}01{MapCreator.SizeOf(file.Height):D2}",
            Node
        )!;
        room.LocalScale = new(1, 1, GameLogic.RoomScaleZ);
        cells = new(room, RoomPlan.Width, file.Height);
        status = Template.Make("Debug/EditorStatus", GameNode.m_Front)!.GetBelow<Label>()!;
        ShowPlan(0);
    }

    void ShowPlan(int index)
    {
        plan = index;
        for (int x = 0; x < cells.Width; x++)
        for (int y = 0; y < cells.Height; y++)
            ShowCell(x, y);
        Tell(Keyboard);
    }

    void ShowCell(int x, int y) => cells[x, y] = file.Get(plan, x, y) is > 0 and var id ? id : LevelEditorGood.Nothing;

    void Choose(int tag, int index)
    {
        kind = tag;
        chosen = (index + Palette.Count) % Palette.Count;
        Tell(Keyboard);
    }

    void Click()
    {
        var ground = Camera.Main!.FromLayout(Controls.Mouse.At);
        int x = (int)MathF.Round(ground.X) + cells.Width / 2;
        int y = cells.Height / 2 - (int)MathF.Round(ground.Z / GameLogic.RoomScaleZ);
        if (x < 0 || x >= cells.Width || y < 0 || y >= cells.Height)
            return;
        int id = Palette[chosen].id;
        file.Set(plan, x, y, file.Get(plan, x, y) == id ? 0 : id);
        ShowCell(x, y);
        Tell("Not saved yet: S");
    }

    void Save()
    {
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
        status.Text = $"Plan {plan + 1}/{file.Plans} · {group}: {thing.id} {thing.name}\n{news}";
    }
}
