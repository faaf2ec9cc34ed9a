/*
 * Passes a notification on to its context, choosing the call by the kind of context and the method
 * name.
 */
namespace Kilnheart;

/// <summary>Stands in a list of observers for a mediator, or for the controller with its commands.</summary>
public sealed class Observer(string method, object context) : IObserver
{
    public const string Handle = "HandleNotification";
    public const string Public = "PublicNotification";
    public const string Execute = "executeCommand";

    public string NotifyMethod { get; set; } = method;
    public object NotifyContext { get; set; } = context;

    public void NotifyObserver(INotification notification)
    {
        // With Public, an IMediator that isn't a Mediator gets no call, as it has no
        // PublicNotification. For the controller the method name doesn't count.
        if (NotifyContext is Mediator window && NotifyMethod == Public)
            window.PublicNotification(notification);
        else if (NotifyContext is IMediator mediator && NotifyMethod != Public)
            mediator.HandleNotification(notification);
        else if (NotifyContext is IController controller)
            controller.ExecuteCommand(notification);
    }

    /// <summary>
    /// The view finds the observer to remove by this.
    /// </summary>
    public bool CompareNotifyContext(object context) => NotifyContext.Equals(context);
}
