using Engine.Clay;

namespace Workshop;

/// Everything modelled in clay: --heading DEGREES (180 looks at us), --pitch DEGREES, --clip NAME --at SECONDS.
public sealed class Models : Exhibit
{
    public override string Kind => "clay";
    public override IEnumerable<string> Names => Model.All;

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        float Number(string option, float otherwise) => arguments.Option(option) is { } s ? float.Parse(s) : otherwise;
        Photo.Save(name, file, width > 0 ? width : 500, height > 0 ? height : 500, Number("heading", 155), pitch: Number("pitch", 20));
    }
}
