namespace Engine.Files;

/// <summary>
/// On Windows a virus scanner, a backup or a synchronised folder may hold a file for a moment, and nobody else can read or
/// replace it meanwhile. What fails for that is tried again.
/// </summary>
public static class HeldFiles
{
    public const double UsualPatience = 5;
    const int MillisecondsBetweenTries = 50;
    const int LongMilliseconds = 1000;

    // Windows' own numbers, as .NET tells them.
    const uint SharingViolation = 0x80070020;
    const uint LockViolation = 0x80070021;
    const uint UnableToRemoveReplaced = 0x80070497;
    const uint UnableToMoveReplacement = 0x80070498;
    const uint UnableToMoveReplacementAfterBackup = 0x80070499;
    const uint MappedIntoMemory = 0x800704C8;
    const int LinuxTaken = 11;
    const int MacTaken = 35;

    [ThreadStatic]
    static double? patience;
    static long waitingSince;

    /// <summary>
    /// For how many seconds, altogether, this thread still waits for such files. Then it tries each once: a folder that is
    /// closed for good looks the same, and would cost as much for every file.
    /// </summary>
    public static double Patience
    {
        get => patience ?? UsualPatience;
        set => patience = value;
    }

    /// <summary>Whether a thread has been waiting for more than a second.</summary>
    public static bool IsWaitLong =>
        Volatile.Read(ref waitingSince) is not 0 and var since && Environment.TickCount64 - since > LongMilliseconds;

    /// <summary>Whether a file could not be used because another program holds it.</summary>
    internal static bool IsHeld(IOException e) => IsHeldOnWindows(e) || e.HResult is LinuxTaken or MacTaken;

    static bool IsHeldOnWindows(IOException e) =>
        (uint)e.HResult
            is SharingViolation
                or LockViolation
                or UnableToRemoveReplaced
                or UnableToMoveReplacement
                or UnableToMoveReplacementAfterBackup
                or MappedIntoMemory;

    /// <param name="act">Has to be able to go on from what a failed try has left.</param>
    internal static TResult Retry<TResult>(Func<TResult> act)
    {
        bool hasWaited = false;
        try
        {
            while (true)
                try
                {
                    return act();
                }
                catch (Exception e) when (Patience > 0 && MayBeLetGo(e))
                {
                    hasWaited = true;
                    Wait();
                }
        }
        finally
        {
            if (hasWaited) // or somebody else still does
                Volatile.Write(ref waitingSince, 0);
        }
    }

    // Windows also denies access to a file that is to be replaced, or has been deleted, while another program holds it.
    static bool MayBeLetGo(Exception e) =>
        e is IOException held && IsHeldOnWindows(held)
        || e is UnauthorizedAccessException && OperatingSystem.IsWindows();

    static void Wait()
    {
        long began = Environment.TickCount64;
        Interlocked.CompareExchange(ref waitingSince, began, 0);
        Thread.Sleep(MillisecondsBetweenTries);
        Patience -= (Environment.TickCount64 - began) / 1000.0;
    }
}
