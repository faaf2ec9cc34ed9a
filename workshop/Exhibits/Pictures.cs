using System.Globalization;
using Engine.Interface;

namespace Workshop;

/// What pages are made of: --scale PIXELS on a layout unit (3).
public sealed class Pictures : Exhibit
{
    public override string Kind => "pictures";
    public override IEnumerable<string> Names => Kit.Paths();

    public override void Save(string name, string file, int width, int height, Arguments arguments) =>
        Kit.Save(name, file, float.Parse(arguments.Option("scale", "3"), CultureInfo.InvariantCulture));
}
