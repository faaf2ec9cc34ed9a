using Engine.Assets;

namespace Workshop;

/// <summary>Every template can be read, and its components find the children they want.</summary>
public sealed class Templates : Check
{
    public override IEnumerable<string> Troubles()
    {
        foreach (var path in Resources.Paths<Template>())
        {
            var troubles = new List<string>();
            try
            {
                troubles.AddRange(((Template)Resources.Need(typeof(Template), path)).Missing.Select(f => f.Message));
            }
            catch (Flaw flaw)
            {
                troubles.Add(flaw.Message);
            }
            foreach (var trouble in troubles)
                yield return trouble;
        }
    }
}
