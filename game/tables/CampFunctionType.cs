namespace TableTool;

/// <summary>What the buttons of a camp and of its people do. Tables and sprites have these names.</summary>
public enum CampFunctionType
{
    CampFunTalk,
    CampFunDonate,
    CampFunExchange,
    CampFunPromotion,
    CampFunLearn,
    CampFunGift,
    CampFunMission,
    CampFunDefine,
    CampFunOut,
}
