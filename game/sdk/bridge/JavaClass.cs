namespace Kilnheart;

/// <summary>A class of the library, whose static methods are called by name.</summary>
public sealed class JavaClass(IJavaLibrary library, string name)
{
    public void Call(string method, params object?[] arguments) => library.Call(name, method, arguments);

    public T Call<T>(string method, params object?[] arguments) => (T)library.Call(name, method, arguments)!;

    /// <summary>For calls whose failure must not disturb the game.</summary>
    /// <returns>False if the library failed.</returns>
    public bool TryCall(string method, params object?[] arguments)
    {
        try
        {
            Call(method, arguments);
            return true;
        }
        catch (JavaException)
        {
            return false;
        }
    }

    /// <summary>The empty text if the library failed.</summary>
    public string TextOrEmpty(string method)
    {
        try
        {
            return Call<string>(method);
        }
        catch (JavaException)
        {
            return "";
        }
    }
}
