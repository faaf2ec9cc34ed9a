using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The icon of a skill that a chapter adds. It is unseen until it appears.</summary>
public sealed class UnlockStageSkillOneCtrl : Component
{
    const float FadeSeconds = .2f;

    public Image Image_Icon = null!;

    public void Init(int skillid)
    {
        Image_Icon.Sprite = SpriteManager.GetSkillIconByID(skillid);
        Image_Icon.Colour = Colour.White.WithAlpha(0);
    }

    public void Appear() => Node.FadeTo(1, FadeSeconds).Unscaled();
}
