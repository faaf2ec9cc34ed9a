/*
 * Fills a large display of one BagEntry: Show sets plate, picture, type icon, level and stars,
 * while the static helpers give other callers the matching ribbon and picture.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One thing of the bag at large: its sharp picture on the rays of its quality.</summary>
public sealed class ShowpieceCtrl : Component
{
    /// <summary>
    /// Indexed by quality: 0 and 1 are both grey, and anything above 6 stays red.
    /// </summary>
    static readonly string[] ribbons = ["grey", "grey", "green", "blue", "purple", "yellow", "red"];

    public Image Plate = null!;
    public Image Picture = null!;
    public Image Kind = null!;
    public Label Text_Level = null!;
    public Node[] Star = [];

    /// <summary>The title ribbon in the colour of a thing's quality.</summary>
    public static Sprite? RibbonOf(BagEntry entry) =>
        Resources.Load<Sprite>("UI/ribbon-" + ribbons[Math.Min(QualityOf(entry), ribbons.Length - 1)]);

    public static Sprite? PictureOf(BagEntry entry) =>
        Prize.Enlarged(entry.Piece?.Icon ?? entry.Gem?.Icon ?? entry.Item?.Icon);

    public void Show(BagEntry entry, bool withLevel = true)
    {
        Node.Active = true;
        Plate.Sprite = Prize.PlateOf(QualityOf(entry));
        Picture.Sprite = PictureOf(entry);
        bool isWearable = entry.Piece is { PropType: EquipType.eEquip };
        Kind.Node.Active = isWearable;
        if (isWearable)
            Kind.Sprite = entry.Piece!.TypeIcon;
        Text_Level.Text = isWearable && withLevel ? SayLevel(entry.Piece!.Level) : "";
        // Pieces and gems have stages, items get 0. Stage 2 lights Star[0] and Star[1].
        int stars = entry.Piece?.Stage ?? entry.Gem?.Stage ?? 0;
        for (int i = 0; i < Star.Length; i++)
            Star[i].Active = i < stars;
    }

    /// <summary>
    /// A gem's Quality is really its stage, so it is converted before it picks a plate or ribbon.
    /// </summary>
    static int QualityOf(BagEntry entry) => entry.Gem == null ? entry.Quality : CellBase.QualityOfGem(entry.Quality);
}
