using Engine.Drawing;

namespace Kilnheart;

/// <summary>Gives what is flat on its node one queue, once. Without autoPlay somebody asks for it.</summary>
public sealed class PeltoRenderQueue : Component
{
    public int renderQueueBase = 3000;
    public bool autoPlay = true;
    IEnumerable<Painter> Painters => Node.Components.OfType<Painter>();

    protected override void FirstFrame()
    {
        if (autoPlay)
            SetRenderQueue();
    }

    public void SetRenderQueue()
    {
        if (!Painters.Any())
            Log.Error($"当前对象找不到 渲染对象: \"{Node.Path}\" has nothing flat to draw.");
        foreach (var one in Painters)
            one.Queue = renderQueueBase;
        On = false;
    }

    public void GetQueue() => Debugger.Log("当前序列 " + string.Join(' ', Painters.Select(one => one.Queue)));
}
