namespace Engine.Platform;

/// <summary>
/// What the system makes Chinese, Japanese and Korean signs with, each out of several keys. It takes these keys for itself, so
/// the window has it only while the player writes.
/// </summary>
static class InputMethod
{
    /// <summary>To be told in every step.</summary>
    public static void Follow(bool isWriting)
    {
        if (!Window.Open)
            return;
        if (OperatingSystem.IsWindows())
            WindowsInputMethod.Follow(isWriting);
        else if (OperatingSystem.IsLinux())
            XInputMethod.Follow(isWriting);
    }
}
