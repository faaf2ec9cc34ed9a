namespace Kilnheart;

/// <summary>Counts its node as an open page while it is active.</summary>
public sealed class ULogPage : Component
{
    public int pageId;

    /// <summary>For people; it is sent nowhere.</summary>
    public string CN_Name = "";

    protected override void Enabled()
    {
        if (pageId > 0)
            ULogPageManager.Instance.Add(pageId);
        else
            Log.Error(Node.Name + " 的界面ID设置为非正数，请检查预制体脚本设置");
    }

    protected override void Disabled()
    {
        if (pageId > 0)
            ULogPageManager.Instance.Remove(pageId);
    }
}
