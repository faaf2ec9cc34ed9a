using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Lists what a piece or a gem gives. It grows with its rows, and scrolls when they are many.</summary>
public sealed class EquipAttrUICtrl : Component
{
    const float TallestView = 540;
    const float Padding = 16;
    const float SectionGap = 12;

    static readonly Colour titleColour = Colour.Parse("#FFD900");
    static readonly Colour suitColour = Colour.Parse("#FF8AEB");

    public Node attributeParent = null!;

    /// <summary>Says whether the piece beats the one that is worn in its place.</summary>
    public Image Icon_Tips = null!;

    readonly List<EquipInfoAttributeOne> rows = [];
    int usedRows;
    float usedHeight;

    static Equip_equipModel Table => LocalModelManager.Instance.Equip_equip;

    public void Init(BagEntry entry)
    {
        usedRows = 0;
        usedHeight = Padding;
        AddTitle("Main_Attr", titleColour);
        CheckEquipPower(entry.Piece);
        if (entry.Piece is { } piece)
            AddPiece(piece);
        else
            AddLine(entry.Gem!.AttriBution);
        foreach (var spare in rows.Skip(usedRows))
            spare.Node.Active = false;
        attributeParent.Rect!.Height = usedHeight + Padding;
        attributeParent.Rect.Place = Vector2.Zero;
        Node.Rect!.Height = MathF.Min(usedHeight + Padding, TallestView);
    }

    /// <summary>True if it beats the worn piece in anything, or the slot is empty; none where there is nothing to compare.</summary>
    public static bool? BeatsWorn(LocalSave.EquipOne piece)
    {
        var save = LocalSave.Instance;
        if (
            save.GetEquipByUniqueID(save.mEquip.Slots(save.CurRole).ElementAtOrDefault(piece.Position - 1))
            is not { } worn
        )
            return true;
        if (piece.IsWear || piece.IsWeapon && piece.WearType != worn.WearType)
            return null;
        var theirs = Table.GetEquipAttributes(worn);
        return Table
            .GetEquipAttributes(piece)
            .Exists(own => theirs.Exists(other => other.goodType == own.goodType && other.value < own.value));
    }

    void CheckEquipPower(LocalSave.EquipOne? piece)
    {
        bool? isBetter = piece == null ? null : BeatsWorn(piece);
        Icon_Tips.Node.Active = isBetter != null;
        Icon_Tips.Sprite = SpriteManager.GetCharUI(isBetter == true ? "CharUI_LevelUp" : "CharUI_LevelDown");
    }

    void AddPiece(LocalSave.EquipOne piece)
    {
        var gains = piece.CanLevelUp ? Table.GetEquipAttributesNext(piece) : null;
        foreach (var (index, shown) in Table.GetEquipShowAttrs(piece).Index())
            AddLine(gains == null ? shown.ToString() : $"{shown} (<color=#8cf06a>{gains[index]}</color>)");

        if (piece.AddtionSkills is { Count: > 0 } extras)
        {
            AddTitle("附加属性", titleColour);
            extras.ForEach(extra => AddLine(extra));
        }

        AddTitle("宝石镶嵌", titleColour);
        for (int socket = 0; socket < EquipMosaicGemCtrl.SocketCount; socket++)
        {
            if (piece.mosaicaGem.TryGetValue(socket, out var gem))
                AddLine(gem.AttriBution, gem.Icon);
            else
                AddLine(Say("Not_Inlaid"), SpriteManager.GetCharUI("默认"), isUnlocked: false);
        }

        if (piece.SuitAttr is not { } bonuses)
            return;
        AddTitle(piece.suitName!, suitColour);
        int worn = LocalSave.Instance.GetNowSuitNum(piece.SuitId);
        foreach (var (index, bonus) in bonuses.Index())
        {
            int needed = piece.GetSuitNeedNum(index);
            AddLine($"{Math.Min(worn, needed)}/{needed}  {bonus}", isUnlocked: piece.suitNum >= needed);
        }
    }

    void AddTitle(string tid, Colour colour)
    {
        bool isFirst = usedRows == 0;
        if (!isFirst)
            usedHeight += SectionGap;
        var row = NextRow();
        usedHeight += row.ShowTitle(Say(tid), colour, withLine: !isFirst);
    }

    void AddLine(string text, Sprite? icon = null, bool isUnlocked = true)
    {
        var row = NextRow();
        usedHeight += row.ShowLine(text, icon, isUnlocked);
    }

    EquipInfoAttributeOne NextRow()
    {
        if (usedRows == rows.Count)
            rows.Add(Template.Make("UIPanel/CharUI/AttributeLine", attributeParent)!.Get<EquipInfoAttributeOne>()!);
        var row = rows[usedRows++];
        row.Node.Active = true;
        row.Node.Rect!.Place = new Vector2(0, -usedHeight);
        return row;
    }
}
