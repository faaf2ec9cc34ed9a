/*
 * Keeps a list of types and commands and works it off from the front, skipping entries that give
 * no ICommand.
 */
namespace Kilnheart;

/// <summary>Runs commands one after the other, each of them once.</summary>
public class MacroCommand : Notifier, ICommand
{
    readonly List<object> left = [];

    public MacroCommand() => InitializeMacroCommand();

    public MacroCommand(IEnumerable<Type> types)
        : this((IEnumerable<object>)types) { }

    public MacroCommand(IEnumerable<ICommand> commands)
        : this((IEnumerable<object>)commands) { }

    public MacroCommand(IEnumerable<object> typesAndCommands)
    {
        // Those given come first, then those of InitializeMacroCommand, which runs before the body
        // of a derived constructor.
        left.AddRange(typesAndCommands);
        InitializeMacroCommand();
    }

    /// <summary>For derived classes to add theirs.</summary>
    protected virtual void InitializeMacroCommand() { }

    public void AddSubCommand(Type type) => left.Add(type);

    public void AddSubCommand(ICommand command) => left.Add(command);

    public void Execute(INotification notification)
    {
        while (left.Count > 0)
        {
            if (Controller.CommandOf(left[0]) is { } command)
            {
                command.InitializeNotifier(MultitonKey!);
                command.Execute(notification);
            }
            // Taken off after its run, so one that throws stays at the front. Commands added
            // during the run still get their turn.
            left.RemoveAt(0);
        }
    }
}
