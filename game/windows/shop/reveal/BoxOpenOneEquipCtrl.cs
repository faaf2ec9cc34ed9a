/*
 * Presents one reward in large. Show fills the texts and the card at once, then returns a sequence
 * that pops them in from the title to the card and fades out a white flash; the caller may add
 * steps to it.
 */
using Engine.Drawing;
using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>A cheer, a name and a description announce a prize, which then appears in a flash.</summary>
public sealed class BoxOpenOneEquipCtrl : Component
{
    const float StepSeconds = .3f;
    const float FlashOpacity = .7f;

    public Label Text_Title = null!;
    public Label Text_Name = null!;
    public Label Text_Info = null!;
    public PrizeCard equipparent = null!;
    public Image Image_White = null!;
    public Node fx_open = null!;

    /// <summary>The more there are, the louder the cheer: 1 to 3.</summary>
    public static int TierOf(int count) =>
        count switch
        {
            < 6 => 1,
            <= 10 => 2,
            _ => 3,
        };

    public Tween Show(DropData reward)
    {
        var prize = new Prize(reward);
        // Made just to look up the name and description of equipment. Other kinds leave it null
        // and get the prize's name and an empty description.
        var piece =
            reward.type == PropType.eEquip
                ? new LocalSave.EquipOne
                {
                    EquipID = reward.id,
                    Level = 1,
                    Count = 1,
                }
                : null;
        // Picks both the cheer's text and its colour: a count of 5 gives 1, a count of 10 gives 2
        // and 11 gives 3.
        int tier = TierOf(reward.count);
        Node.Active = true;
        fx_open.Active = false;
        Text_Title.Text = Say($"BoxOpenOne_EquipTitle{tier}") + "!";
        Text_Title.Colour = LocalSave.QualityColors[tier];
        Text_Name.Text = piece?.NameString ?? prize.Name;
        Text_Name.Colour = prize.TextColour;
        Text_Info.Text = piece?.InfoString ?? "";
        equipparent.Show(prize);
        equipparent.Text_Count.Text = $"x{reward.count}";
        equipparent.Text_Count.Colour = Text_Title.Colour;
        Image_White.Colour = Colour.White.WithAlpha(FlashOpacity);

        return Tweens
            .Sequence(this)
            .Then(PopIn(Text_Title.Node))
            .Wait(StepSeconds)
            .Then(PopIn(Text_Name.Node))
            .Then(PopIn(Text_Info.Node))
            .Call(() => fx_open.Active = true)
            .Then(PopIn(equipparent.Node))
            .Wait(StepSeconds)
            .Then(Image_White.Node.FadeTo(0, StepSeconds))
            .Wait(StepSeconds);
    }

    /// <summary>
    /// The scale drops to zero when the sequence is built, not when the step comes, so that a part
    /// stays unseen until its turn.
    /// </summary>
    static Tween PopIn(Node node)
    {
        node.LocalScale = Vector3.Zero;
        return node.ScaleTo(1, StepSeconds).Ease(Ease.BackOut);
    }
}
