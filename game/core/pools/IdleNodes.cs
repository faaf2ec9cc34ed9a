namespace Kilnheart;

/// <summary>The nodes that wait in a pool, by their names. Others may destroy one while it waits.</summary>
public sealed class IdleNodes
{
    readonly Dictionary<string, Queue<Node>> queues = [];

    public Dictionary<string, Queue<Node>>.Enumerator GetEnumerator() => queues.GetEnumerator();

    /// <summary>The oldest one of that name, switched on.</summary>
    public Node? Take(string name)
    {
        if (!queues.TryGetValue(name, out var idle))
            return null;
        while (idle.TryDequeue(out var node))
            if (node.Exists())
            {
                node.Active = true;
                return node;
            }
        return null;
    }

    /// <summary>Lets a node wait under a parent, switched off. One too many of its name is destroyed.</summary>
    public void Keep(Node node, Node parent, int most = int.MaxValue)
    {
        node.SetParent(parent, keepWorld: false);
        node.Active = false;
        if (!queues.TryGetValue(node.Name, out var idle))
            queues.Add(node.Name, idle = new());
        if (idle.Contains(node))
            return;
        if (idle.Count < most)
            idle.Enqueue(node);
        else
            node.Destroy();
    }

    public void DestroyAll()
    {
        foreach (var idle in queues.Values)
        foreach (var node in idle)
            if (node.Exists())
                node.Destroy();
        queues.Clear();
    }
}
