namespace Kilnheart;

/// <summary>A fan of aim lines at equal angles around the heading to the target.</summary>
public sealed class RedLinesCtrl
{
    readonly List<RedLineCtrl> list = [];

    public void Init(EntityBase entity, bool throughwall, int ReboundCount, int count, float perangle)
    {
        DeInit();
        for (int i = 0; i < count; i++)
        {
            var line = new RedLineCtrl();
            line.Init(entity, throughwall, ReboundCount, ((count - 1) / 2f - i) * perangle);
            list.Add(line);
        }
    }

    public void Update()
    {
        foreach (var line in list)
            line.Update();
    }

    /// <summary>The aim is taken: from now on the lines only remind of it.</summary>
    public void Dim()
    {
        foreach (var line in list)
            line.Dim();
    }

    public void DeInit()
    {
        foreach (var line in list)
            line.DeInit();
        list.Clear();
    }
}
