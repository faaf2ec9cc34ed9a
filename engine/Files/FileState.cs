namespace Engine.Files;

/// <summary>How a file was found at the start.</summary>
public enum FileState
{
    /// <summary>As it was written, or never written.</summary>
    Whole,

    /// <summary>It was gone. Its backup was read instead.</summary>
    Gone,

    /// <summary>What it lacks comes from its backup.</summary>
    Damaged,

    /// <summary>There is no backup: what could not be read begins anew.</summary>
    DamagedWithoutBackup,
}
