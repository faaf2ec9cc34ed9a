namespace Kilnheart;

/// <summary>Opens a window in the last camp that the player may enter.</summary>
public abstract class CampExample(WindowID window) : WindowExample
{
    public override void Open()
    {
        var camps = LocalSave.Instance.mCampData.mList.Values;
        Camps.Open(window, camps.LastOrDefault(static camp => camp.isUnLock) ?? camps.First());
    }
}

public sealed class CampRoleExample() : CampExample(WindowID.WindowID_CampRoleDetail);

public sealed class CampTaskExample() : CampExample(WindowID.WindowID_CampMission);

public sealed class CampDonateExample() : CampExample(WindowID.WindowID_CampDonate);

public sealed class CampExchangeExample() : CampExample(WindowID.WindowID_CampExchange);

public sealed class CampPromotionExample() : CampExample(WindowID.WindowID_CampPromotion);

public sealed class CampSkillLearnExample() : CampExample(WindowID.WindowID_CampSkillLearn);

public sealed class SkillDetailExample : WindowExample
{
    public override void Open() => SkillDetailUICtrl.Open(skillId: 1);
}
