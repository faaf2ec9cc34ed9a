namespace Kilnheart;

/// <summary>A cell of water, with a bank wherever its neighbour is dry.</summary>
public sealed class WaterTile : Component
{
    /// <summary>The shore without a bank. The others count up from it by their banks' values.</summary>
    public const int OpenWater = 1501;

    /// <summary>Above, right, below, left: each a quarter turn further.</summary>
    static readonly int[] bankValues = [1, 4, 8, 2];

    WaterRipples? ripples;

    public void Show(int shore)
    {
        var place = Place.Around(Node);
        place.Put("water", Node, heading: Place.TurnAt(Node.Position.X, Node.Position.Z));
        bool HasBank(int side) => ((shore - OpenWater) & bankValues[side % bankValues.Length]) != 0;
        for (int side = 0; side < bankValues.Length; side++)
        {
            if (HasBank(side))
                place.Put("bank", Node, heading: side * 90);
            if (HasBank(side) && HasBank(side + 1))
                place.Put("bank-corner", Node, heading: side * 90);
        }
        ripples = Node.GetAbove<RoomScenery>()?.Ripples;
        ripples?.Add(Node);
    }

    protected override void Destroyed() => ripples?.Remove(Node);
}
