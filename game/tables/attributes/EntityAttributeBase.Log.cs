/*
 * Prints a selection of the set's cells to Debugger.Log, one line each, after their counts and
 * percentages are combined. Neither ValueRange cell is among them, so a call draws no random
 * number.
 */
namespace Kilnheart;

public sealed partial class EntityAttributeBase
{
    /// <summary>Writes the main values to the developer's log.</summary>
    public void DebugValue()
    {
        Debugger.Log("生命值 : " + HPValue.Value);
        Debugger.Log("生命回复增加值：" + HPAdd.Value);
        // This rate and those below print as shares of 1 even where the label has a percent sign:
        // 2500 in fixed point shows as 0.25.
        Debugger.Log("生命回复% : " + HPAddPercent.Value);
        Debugger.Log("攻击力 : " + AttackValue.Value);
        Debugger.Log("防御力 : " + DefenceValue.Value);
        Debugger.Log("移动速度 : " + MoveSpeed.Value);
        Debugger.Log("伤l害加成% : " + Attack_Value.Value);
        Debugger.Log("伤害减免% : " + Damage_Resistance.Value);
        Debugger.Log("命中率 : " + HitRate.Value);
        Debugger.Log("闪避率 : " + MissRate.Value);
        Debugger.Log("暴击率 : " + CritRate.Value);
        Debugger.Log("抗暴击率 : " + CritDefRate.Value);
        Debugger.Log("格挡率 : " + BlockRate.Value);
        Debugger.Log("暴击伤害% : " + CritValue.Value);
        Debugger.Log("攻击速度% : " + AttackSpeed.Value);
        // Worked out from three cells and the base HP at this moment, so it is HP per hit and not
        // a rate.
        Debugger.Log("命中吸血 : " + HitVampireResult);
        Debugger.Log("击杀吸血 : " + KillVampireResult);
        Debugger.Log("陷阱伤害减免% : " + TrapDef.Value);
        Debugger.Log("飞行单位伤害减免% : " + HitFromFly.Value);
        Debugger.Log("对飞行单位伤害% : " + HitToFlyPercent.Value);
        Debugger.Log("对飞行单位伤害数值 : " + HitToFly.Value);
        Debugger.Log("Boss伤害减免% : " + HitFromBoss.Value);
        Debugger.Log("对Boss伤害加成% : " + HitToBossPercent.Value);
        Debugger.Log("对Boss伤害加成数值 : " + HitToBoss.Value);
        Debugger.Log("碰撞减伤% : " + BodyHitted.Value);
        Debugger.Log("秒杀小怪% : " + HeadShot.Value);
        // A ValueBase, so it prints whole points despite the label: a count of 20 with 5000 on top
        // shows as 30.
        Debugger.Log("反弹伤害% : " + ReboundHit.Value);
        Debugger.Log("反弹伤害敌方% : " + ReboundTargetPercent.Value);
        // A product that starts at 1, so 1 means no modification.
        Debugger.Log("攻击修正% : " + AttackModify.Value);
        Debugger.Log("额外技能 : " + ExtraSkill.Value);
        Debugger.Log("经验获取% : " + ExpGet.Value);
        Debugger.Log("复活次数 : " + RebornCount.Value);
        Debugger.Log("击退系数% : " + HitBack.Value);
        Debugger.Log("碰撞伤害 : " + BodyHit.Value);
        Debugger.Log("体积% : " + BodyScale.Value);
        Debugger.Log("转头速率 : " + RotateSpeed.Value);
        Debugger.Log("超级暴击率% : " + CritSuperRate.Value);
        Debugger.Log("超级暴击伤害% : " + CritSuperValue.Value);
    }
}
