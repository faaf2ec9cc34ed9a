namespace Workshop;

public sealed class NewcomerVerb : Verb
{
    public override string Help =>
        "writes down what a newcomer sees first, so that ./play makes that before the game opens";

    public override int Run(Arguments arguments)
    {
        var newcomer = Newcomer.Play();
        File.WriteAllText(FirstSights.File, newcomer.Text);
        Console.WriteLine($"{newcomer.InMenu.Count} things in the menu, {newcomer.InRun.Count} in the first run.");
        return 0;
    }
}
