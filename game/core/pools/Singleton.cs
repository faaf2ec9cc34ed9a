namespace Kilnheart.Toolkit;

/// <summary>A manager of the toolkit that is no component, but has a node to hang things on.</summary>
public abstract class Singleton<T>
{
    static Node? trans;

    public static Node Trans => trans.Exists() ? trans : trans = UTools.CreateTransform<T>();
}
