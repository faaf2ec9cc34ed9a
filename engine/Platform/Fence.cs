namespace Engine.Platform;

/// <summary>
/// A mark behind all commands that the driver has been given, to learn when they are done. One that is default, or that was
/// set where the driver can't, is passed at once.
/// </summary>
readonly unsafe struct Fence
{
    /// <summary>
    /// So many are kept after their use. The driver's thread may still be unlocking the last one: deleted at once, it would
    /// be written to after it is gone, which can end the game much later.
    /// </summary>
    const int KeptFences = 32;
    const uint AllCommandsDone = 0x9117;
    const uint NotYet = 0x911B;

    static readonly Queue<nint> released = [];
    static readonly delegate* unmanaged<uint, uint, nint> set = (delegate* unmanaged<uint, uint, nint>)
        Gpu.Find("glFenceSync");
    static readonly delegate* unmanaged<nint, uint, ulong, uint> waitFor = (delegate* unmanaged<
        nint,
        uint,
        ulong,
        uint>)
        Gpu.Find("glClientWaitSync");
    static readonly delegate* unmanaged<nint, void> delete = (delegate* unmanaged<nint, void>)Gpu.Find("glDeleteSync");

    readonly nint sync;

    Fence(nint sync) => this.sync = sync;

    /// <summary>It can be passed only once the commands have been flushed.</summary>
    public static Fence Set() => Gpu.Ready && set != null ? new(set(AllCommandsDone, 0)) : default;

    /// <summary>Answers without a wait.</summary>
    public bool IsPassed => WaitFor(0) != NotYet;

    public void Wait() => WaitFor(ulong.MaxValue);

    uint WaitFor(ulong nanoseconds) => Gpu.Ready && sync != 0 ? waitFor(sync, 0, nanoseconds) : 0;

    /// <summary>To be called once, when nobody will ask it any more.</summary>
    public void Release()
    {
        if (!Gpu.Ready || sync == 0)
            return;
        released.Enqueue(sync);
        if (released.Count > KeptFences)
            delete(released.Dequeue());
    }
}
