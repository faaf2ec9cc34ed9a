namespace Kilnheart;

/// <summary>A figure that leaves a trace of its visit, which goes with the room: the angel, the demon, the wishing pool.</summary>
public sealed class EventAngelGoodCtrl : EventWindowCtrl
{
    public Node body = null!;
    public Node obj_hidden = null!;

    protected override void Retire()
    {
        body.Active = false;
        obj_hidden.Active = true;
    }
}
