using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Beside an image: the sky of a chapter. It begins with the one that is chosen for play.</summary>
public sealed class ChapterSky : Component
{
    int shown;

    protected override void Enabled() => Show(Chapters.Chosen);

    public void Show(int chapter)
    {
        if (chapter == shown)
            return;
        shown = chapter;
        Get<Image>()!.Sprite = Resources.Load<Sprite>($"scene/sky-{Chapters.Clamp(chapter)}");
    }
}
