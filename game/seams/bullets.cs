namespace Kilnheart;

// TODO: each of these belongs to another owner, who deletes it here.

public abstract partial class AIBase
{
    public void CallOne(Vector3 pos, bool showeffect) { }
}
