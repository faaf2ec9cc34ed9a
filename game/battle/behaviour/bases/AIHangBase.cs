namespace Kilnheart;

/// <summary>A monster of the idle page: it sets off at once, and walks up to the hero.</summary>
public abstract class AIHangBase : AIBase
{
    protected override void OnInit()
    {
        mRoomTime = -1;
        Add(new AIMove1001(m_Entity));
    }
}
