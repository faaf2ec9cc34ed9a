/*
 * Collects the spare pieces for one slot, sorts them and hands them to OnButtonClick when the
 * button is tapped. GetList remembers the type it was asked for, and later taps list by that type.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A button that lists the spare pieces of one place on the body, the best first.</summary>
public sealed class CharSortCtrl : Component
{
    /// <summary>
    /// Indexed by mSortType, which must therefore lie between 0 and 5. Positions in the save count
    /// from 1, so GetList adds one: sort type 2 shows the third text and asks for position 3.
    /// </summary>
    static readonly string[] sortstrings =
    [
        "EquipUI_Sort_Arms",
        "EquipUI_Sort_Ninja",
        "EquipUI_Sort_Gurad",
        "EquipUI_Sort_Reel",
        "EquipUI_Sort_Accessories",
        "EquipUI_Sort_Pet",
    ];

    public ButtonCtrl Button_Sort = null!;
    public Label Text_Sort = null!;
    public Action<List<LocalSave.EquipOne>>? OnButtonClick;

    /// <summary>The slot whose pieces it lists.</summary>
    public int mSortType;

    EquipType mEquipType = EquipType.eAll;

    public static List<LocalSave.EquipOne> GetMaterial() =>
        LocalSave.Instance.GetProps(EquipType.eMaterial, haveWear: true);

    /// <summary>
    /// Pieces are grouped by PropType first, so quality ranks them only within a group; EquipID
    /// then brings equal pieces together.
    /// </summary>
    public List<LocalSave.EquipOne> GetList(EquipType type)
    {
        mEquipType = type;
        return
        [
            .. LocalSave
                .Instance.GetPropsByPosition(type, mSortType + 1, haveWear: false)
                .OrderBy(static piece => piece.PropType)
                .ThenByDescending(static piece => piece.Quality)
                .ThenBy(static piece => piece.EquipID),
        ];
    }

    public void OnLanguageChange() => Text_Sort.Text = Say(sortstrings[mSortType]);

    protected override void Created() => Button_Sort.onClick = () => OnButtonClick?.Invoke(GetList(mEquipType));
}

public sealed class CharUIScrollInfinity : InfinityBase<EquipOneCtrl>;
