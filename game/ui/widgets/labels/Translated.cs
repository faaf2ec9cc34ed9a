using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// Labels below it that hold the id of a text show that text, and follow the player's language. It leaves those of
/// another one below it alone: a cell that is still to be copied must keep its ids.
/// </summary>
public sealed class Translated : Component
{
    readonly List<(Label Label, string Tid)> texts = [];
    string spoken = "";

    protected override void Created()
    {
        foreach (var label in Node.GetAllBelow<Label>(inactiveToo: true))
            if (
                label.Node.GetAbove<Translated>() == this
                && LocalModelManager.Instance.Language_lauguage.GetBeanById(label.Text) != null
            )
                texts.Add((label, label.Text));
        Frame();
    }

    protected override void Frame()
    {
        if (Texts.GetLanguageString() == spoken)
            return;
        spoken = Texts.GetLanguageString();
        foreach (var (label, tid) in texts)
            label.Text = Say(tid);
    }
}
