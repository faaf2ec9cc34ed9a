/*
 * Show picks one of three faces: free while daily or banked openings remain, otherwise credits if
 * the chest has them, otherwise diamonds. The caller supplies price and badge, and learns from the
 * result whether diamonds will be needed.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The face of a button that opens a chest. It says what the opening takes: nothing, credits or diamonds.</summary>
public sealed class ChestButtonCtrl : Component
{
    public ButtonCtrl Button = null!;
    public Image Plate = null!;
    public Node FreeParent = null!;
    public Node NotFreeParent = null!;
    public Node extraparent = null!;
    public Node Image_Ad = null!;
    public Image Image_Extra = null!;
    public Label Text_Extra = null!;
    public GoldTextCtrl mGoldCtrl = null!;
    public RedNodeCtrl mRedCtrl = null!;

    [Optional]
    public Sprite? FreePlate;

    [Optional]
    public Sprite? CreditPlate;

    [Optional]
    public Sprite? DiamondPlate;

    /// <returns>Whether the opening costs diamonds.</returns>
    public bool Show(DiamondChest chest, int price, int badge)
    {
        bool isFree = chest.DailyOpens + chest.BankedOpens > 0;
        bool costsDiamonds = !isFree && !chest.HasCredits;
        FreeParent.Active = isFree;
        NotFreeParent.Active = !isFree;
        Image_Ad.Active = isFree && ChestPurchase.IsVideoNext(chest);
        // Depends on the credits alone, so they are also shown beside a free opening.
        extraparent.Active = chest.HasCredits;
        Image_Extra.Sprite = chest.CreditIcon;
        Text_Extra.Text = chest.CreditText;
        mGoldCtrl.Node.Active = costsDiamonds;
        mGoldCtrl.SetValue(Digits.Grouped(price));
        // Free goes before credits: one daily opening and some credits give the free plate,
        // credits alone the credit plate, and neither the diamond plate. The plates are optional,
        // so the sprite may be null.
        Plate.Sprite =
            isFree ? FreePlate
            : costsDiamonds ? DiamondPlate
            : CreditPlate;
        mRedCtrl.SetType(RedNodeType.eRedCount);
        mRedCtrl.Value = badge;
        return costsDiamonds;
    }

    protected override void Created() => Button.SetDepondNet(true);
}
