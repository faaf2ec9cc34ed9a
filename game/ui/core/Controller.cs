/*
 * Turns notifications into runs of commands. Registering a name puts an Observer for it into the
 * view of the same key; the view then calls ExecuteCommand, which looks up the name, gives the
 * command the core's key and runs it. An entry stored as an object is reused with its state.
 */
namespace Kilnheart;

public interface ICommand : INotifier
{
    void Execute(INotification notification);
}

public class SimpleCommand : Notifier, ICommand
{
    public virtual void Execute(INotification notification) { }
}

/// <summary>Hands the notification to a callback.</summary>
public sealed class DelegateCommand(Action<INotification> call) : Notifier, ICommand
{
    public void Execute(INotification notification) => call(notification);
}

public interface IController
{
    IReadOnlyCollection<string> ListNotificationNames { get; }
    void RegisterCommand(string name, Type command);
    void RegisterCommand(string name, ICommand command);
    void ExecuteCommand(INotification notification);
    object? RemoveCommand(string name);
    bool HasCommand(string name);
}

/// <summary>The commands of a core, by the notification that starts them.</summary>
public sealed class Controller(string key) : Registry<Controller>(key), IController
{
    readonly Dictionary<string, object> commands = [];
    readonly IView view = View.GetInstance(key);

    public static IController GetInstance(string key) => GetInstance(key, static k => new(k));

    protected override void Clear() => commands.Clear();

    public IReadOnlyCollection<string> ListNotificationNames => commands.Keys;

    public bool HasCommand(string name) => commands.ContainsKey(name);

    /// <summary>A type gives a new command at each execution.</summary>
    public void RegisterCommand(string name, Type command) => Register(name, command);

    public void RegisterCommand(string name, ICommand command)
    {
        command.InitializeNotifier(key);
        Register(name, command);
    }

    void Register(string name, object command)
    {
        // One observer per name: a second command for "x" replaces the first, and one notification
        // runs one command, not two.
        if (!commands.ContainsKey(name))
            view.RegisterObserver(name, new Observer(Observer.Execute, this));
        commands[name] = command;
    }

    public void ExecuteCommand(INotification notification)
    {
        // Looked up at this moment, so a command removed earlier in the same round doesn't run,
        // though its observer is still called.
        if (!commands.TryGetValue(notification.Name, out var entry) || CommandOf(entry) is not { } command)
            return;
        command.InitializeNotifier(key);
        command.Execute(notification);
    }

    public object? RemoveCommand(string name)
    {
        if (!commands.Remove(name, out var entry))
            return null;
        view.RemoveObserver(name, this);
        return entry;
    }

    /// <summary>
    /// A Type needs a public constructor without parameters, or CreateInstance throws. What is no
    /// ICommand gives null, and the callers skip it.
    /// </summary>
    internal static ICommand? CommandOf(object entry) =>
        (entry is Type type ? Activator.CreateInstance(type) : entry) as ICommand;
}
