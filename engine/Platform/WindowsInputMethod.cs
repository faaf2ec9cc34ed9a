namespace Engine.Platform;

static partial class WindowsInputMethod
{
    // TODO: nothing is asked of Windows yet.
    public static void Follow(bool isWriting) { }
}
