namespace Engine.Drawing;

static class ScratchArray
{
    /// <summary>
    /// Room for the fullest picture there may be. It is neither cleared nor ever moved, so only the part that gets used
    /// takes memory.
    /// </summary>
    public static T[] Of<T>(int length)
        where T : unmanaged => GC.AllocateUninitializedArray<T>(length, pinned: true);
}
