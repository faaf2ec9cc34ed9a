namespace Kilnheart;

/// Makes the widgets that many windows share.
public sealed partial class UIResourceCreator : ResourceCreator<UIResourceCreator>
{
    public GuideNoMaskCtrl? GetGuideNoMask(Node? parent) => Make<GuideNoMaskCtrl>("UIPanel/GuideUI/guide_nomask", parent);
}
