/*
 * Lays out the rewards in a grid and lets them pop in one after another under a title. Show clears
 * the old cells and builds a sequence whose steps call AddCell.
 */
using Engine.Assets;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>Everything that was won, four in a row.</summary>
public sealed class BoxOpenGetCtrl : Component
{
    const int LineCount = 4;
    const float CellSize = 150;
    const float PopSeconds = .3f;
    const float SecondsApart = .2f;

    public Node Title = null!;
    public Node getparent = null!;

    /// <summary>The caller may add its own steps to the sequence.</summary>
    public Tween Show(List<DropData> rewards)
    {
        Node.Active = true;
        // Copied first, as destroying a cell changes the children being walked.
        foreach (var cell in getparent.Children.ToArray())
            cell.DestroyNow();
        Title.LocalScale = new Vector3(1.6f);
        var sequence = Tweens.Sequence(this).Then(Title.ScaleTo(1, PopSeconds));
        int columns = Math.Min(rewards.Count, LineCount);
        foreach (var (index, reward) in rewards.Index())
        {
            // Six rewards make 4 columns, so index 5 lies at ((1 - 1.5) * 150, -150) = (-75,
            // -150). Fewer than four are centred: two lie at -75 and 75.
            var place = new Vector2(index % LineCount - (columns - 1) / 2f, -(index / LineCount)) * CellSize;
            sequence.Call(() => AddCell(reward, place)).Wait(SecondsApart);
        }
        return sequence;
    }

    void AddCell(DropData reward, Vector2 place)
    {
        var cell = Template.Make("UIPanel/BoxGetUI/BoxGetResult", getparent)!;
        cell.Rect!.Place = place;
        cell.Get<BoxOpenGetOne>()!.Init(reward);
        cell.LocalScale = Vector3.Zero;
        // The pop takes .3 s but the next cell comes after .2 s, so neighbours overlap.
        cell.ScaleTo(1, PopSeconds).Ease(Ease.BackOut);
        cell.FadeTo(1, PopSeconds).From(0f);
    }
}
