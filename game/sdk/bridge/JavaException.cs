namespace Kilnheart;

/// <summary>A call failed on the library's side of the bridge.</summary>
public sealed class JavaException(string message) : Exception(message);
