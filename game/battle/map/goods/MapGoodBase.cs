using Engine.Drawing;

namespace Kilnheart;

/// <summary>Gives an obstacle the clay of the room's place, in one of its variants, and then removes itself.</summary>
public sealed class MapGoodBase : Component
{
    /// <summary>Variants without a piece of their own are the first one, a little darker.</summary>
    static readonly Colour weathered = new(.88f, .88f, .92f);

    /// <summary>1 stone, 2 grass, 3 wood, 4 fence.</summary>
    public int elementid = 1;

    /// <summary>The pieces of its variants.</summary>
    public string[] Pieces = [];

    protected override void Created()
    {
        int variant = MapCreator.GetRandomElementID(elementid) - 1;
        var good = Place.Around(Node).Put(Pieces[variant % Pieces.Length], Node);
        if (variant >= Pieces.Length)
            good.Get<Still>()!.Colour = weathered;
        Destroy();
    }
}
