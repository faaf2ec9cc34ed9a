namespace Kilnheart;

/// Opens and closes windows by their id.
public static partial class WindowUI
{
    public static void ShowMask(bool show) { }
}
