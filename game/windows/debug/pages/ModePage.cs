namespace Kilnheart;

/// <summary>Starts any activity or challenge from the menu: some have no other way in.</summary>
public sealed class ModePage : ToolPage
{
    public override string Name => "Modes";
    public override int Order => 6;

    public override void Open(PeltoToolView view)
    {
        var rows = LocalModelManager.Instance.Stage_Level_activity.GetAllBeans();
        foreach (var row in rows.Where(row => row.GetMode() != GameMode.eChallengeHangUp))
            view.AddRow($"{row.ID} {row.GetMode()} {string.Join(' ', row.Args)}", () => Play(view, row.ID));
    }

    static void Play(PeltoToolView view, int activity)
    {
        if (GameLogic.InGame)
            return;
        view.Fold(true);
        GameLogic.PlayBattle_Activity(activity);
    }
}
