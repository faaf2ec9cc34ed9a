namespace Engine.Platform;

static partial class XInputMethod
{
    // TODO: nothing is asked of X yet.
    public static void Follow(bool isWriting) { }
}
