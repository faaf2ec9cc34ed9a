namespace Kilnheart;

/// <summary>Leads from the founding of the corps to the first equipped treasure. Where it can't go on, it ends.</summary>
static class CorpsTutorial
{
    const int WayStep = 1;
    const int EquipStep = 2;

    static GuideManager.GuideMercenary Guide => GameLogic.Hold.Guide.mMercenary;

    public static void PointTheWay(Node? element) => Point(WayStep, element);

    public static void PointAtEquip(Node button) => Point(EquipStep, button);

    public static void End() => Guide.CurrentOver(EquipStep);

    static void Point(int step, Node? element)
    {
        if (element is { Active: true })
            Guide.GoNext(step, element);
        else
            End();
    }
}
