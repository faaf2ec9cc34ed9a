namespace Kilnheart;

/// <summary>A chest whose content is drawn from a list of drops.</summary>
public static class ModeChest
{
    extension(LocalSave save)
    {
        /// <summary>Draws what it holds, and hands that to the window that shows it.</summary>
        public void ExcuteModeChest(int dropid) =>
            Facade.Instance.RegisterProxy(
                new BoxOpenProxy(new() { list = LocalModelManager.Instance.Drop_Drop.GetDropList(dropid) })
            );
    }
}
