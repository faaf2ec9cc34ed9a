using Kilnheart;

namespace Tests;

public class NotificationTests : IDisposable
{
    readonly List<string> heard = [];
    readonly IFacade core = Facade.GetInstance("test");

    public void Dispose() => Facade.RemoveCore("test");

    class Ear(List<string> heard, string name, params string[] interests) : Mediator(name)
    {
        public Action<INotification>? Does;

        public override List<string> ListNotificationInterests() => [.. interests];

        public override void HandleNotification(INotification n)
        {
            heard.Add($"{MediatorName}:{n.Name}");
            Does?.Invoke(n);
        }

        public override void PublicNotification(INotification n) => heard.Add($"{MediatorName} public");

        public override void OnRegister() => heard.Add($"+{MediatorName}");

        public override void OnRemove() => heard.Add($"-{MediatorName}");
    }

    class Paper(List<string> heard, object data) : Proxy("paper", data)
    {
        public override void OnRemove() => heard.Add("gone");
    }

    class Shout : SimpleCommand
    {
        public override void Execute(INotification n) => ((List<string>)n.Body!).Add("shout " + MultitonKey);
    }

    string Said() => heard.TakeAll();

    [Fact]
    public void A_delivery_reaches_all_who_listened_when_it_began()
    {
        var first = new Ear(heard, "a", "x", "y")
        {
            Does = n =>
            {
                if (n.Name == "x")
                {
                    core.SendNotification("y");
                    core.RemoveMediator("b");
                }
            },
        };
        core.RegisterMediator(first);
        core.RegisterMediator(new Ear(heard, "b", "x"));
        core.RegisterMediator(new Ear(heard, "b", "x")); // the name is taken
        Assert.Equal("+a +b", Said());
        core.SendNotification("x");
        Assert.Equal("a:x a:y -b b:x", Said());
        core.SendNotification("x");
        Assert.Equal("a:x a:y", Said());
        core.SendNotification(NotifyConst.PUB_NOTIFICATION);
        Assert.Equal("a public", Said());
        Assert.Null(core.RemoveMediator("b"));
    }

    [Fact]
    public void A_proxy_gives_way_silently_and_commands_run_by_name()
    {
        core.RegisterProxy(new Paper(heard, 1));
        core.RegisterProxy(new Paper(heard, 2));
        Assert.Equal(2, core.RetrieveProxy("paper")!.Data);
        Assert.Equal("", Said());

        core.RegisterCommand("go", typeof(Shout));
        core.SendNotification("go", heard);
        var macro = new MacroCommand([typeof(Shout), new DelegateCommand(_ => heard.Add("call"))]);
        core.RegisterCommand("go", macro); // takes the other's place, and isn't told twice
        core.SendNotification("go", heard);
        core.SendNotification("go", heard);
        Assert.Equal("shout test shout test call", Said());
        Assert.Same(macro, core.RemoveCommand("go"));
        core.SendNotification("go", heard);
        Assert.Equal("", Said());
    }

    [Fact]
    public void Who_belongs_to_no_core_is_told_so() =>
        Assert.Contains(
            "not yet initialized",
            Assert.Throws<InvalidOperationException>(() => new Proxy().SendNotification("x")).Message
        );
}
