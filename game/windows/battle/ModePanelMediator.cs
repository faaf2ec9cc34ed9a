using Engine.Assets;

namespace Kilnheart;

/// <summary>A window whose content depends on the run's mode. It is made anew for every opening.</summary>
public abstract class ModePanelMediator(string path) : WindowMediator(path)
{
    /// <summary>None where the mode has no panel.</summary>
    protected MediatorCtrlBase? mCurrentModeCtrl { get; private set; }

    public override object? GetEvent(string eventName) => mCurrentModeCtrl?.OnGetEvent(eventName);

    protected override void OnHandleNotification(INotification notification) =>
        mCurrentModeCtrl?.OnHandleNotification(notification);

    protected override void OnLanguageChange() => mCurrentModeCtrl?.OnLanguageChange();

    /// <summary>Makes the named panel from the window's own folder. False, and a report, when there is none.</summary>
    protected bool LoadPanel(string? name)
    {
        string path = $"{UIResourceDefine.UIPrefabPath}{UIPath}/{name}";
        if (name == null || !ResourceManager.TryLoad(path))
        {
            var mode = GameLogic.BattleData.GetMode();
            SdkManager.Bugly_Report(MediatorName, $"In {MediatorName} the GameNode.{mode} is not achieve!");
            return false;
        }
        mCurrentModeCtrl = Template.Make(path, MonoView)!.GetBelow<MediatorCtrlBase>()!;
        mCurrentModeCtrl.Init();
        return true;
    }
}
