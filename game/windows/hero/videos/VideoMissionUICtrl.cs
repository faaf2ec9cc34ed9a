/*
 * Runs the chain of video rewards. OnInit numbers the cells and wires their buttons; a click plays
 * a video, whose callback claims the reward and redraws all cells, as claiming one can unlock the
 * next.
 */
namespace Kilnheart;

public sealed class VideoMissionMediator() : MediatorBase("VideoMissionPanel");

/// <summary>A chain of free rewards, each to be claimed once a day and after the one before it.</summary>
public sealed class VideoMissionUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public VideoMissionItem[] Mission = [];

    static LocalSave Save => LocalSave.Instance;

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = static () =>
            WindowUI.CloseWindow(WindowID.WindowID_VideoMission);
        foreach (var (index, cell) in Mission.Index())
        {
            // Ids start at 1, which leaves 0 as the absent predecessor of the first link.
            cell.Video = new LocalSave.VideoMissinOne { Id = index + 1 };
            cell.Button_Ad.onClick = () => VideoPlace.DailyRewards.Play(() => Claim(cell));
        }
    }

    public override void OnLanguageChange() => Refresh();

    void Claim(VideoMissionItem cell)
    {
        // Checked again when the video calls back, as the state may have changed since the click.
        // A claim that is no longer available grants nothing, but the cells are still redrawn.
        if (cell.IsAvailable)
        {
            Save.Modify_VideoMission(cell.Video.Id, -1);
            Rewards.GrantAndShow([cell.Video.DropData]);
        }
        Refresh();
    }

    void Refresh()
    {
        foreach (var cell in Mission)
            cell.Refresh();
    }
}
