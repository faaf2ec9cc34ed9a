using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The icons of the skills that a chapter adds.</summary>
public sealed class UnlockStageSkillCtrl : Component
{
    const float SecondsApart = .05f;
    const float FadeSeconds = .2f;

    public Node child = null!;
    public Node copyitem = null!;

    LocalVessaObjctPool? mPool;

    /// <summary>Appends their appearing to the sequence.</summary>
    public void Init(Tween seq, List<int> skills)
    {
        if (mPool == null)
        {
            mPool = LocalVessaObjctPool.Create(Node);
            mPool.CreateCache<Image>(copyitem);
        }
        mPool.Collect<Image>();
        foreach (int skill in skills)
        {
            var icon = mPool.DeQueue<Image>()!;
            icon.Node.Nest(child);
            icon.Sprite = SpriteManager.GetSkillIconByID(skill);
            icon.Colour = Colour.White.WithAlpha(0);
            seq.Call(() => icon.Node.FadeTo(1, FadeSeconds).Unscaled()).Wait(SecondsApart);
        }
    }
}
