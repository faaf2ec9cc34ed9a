/*
 * Turns an actor into lines of name=value, so that two snapshots can be compared as text. Of reads
 * fields by reflection, through Numbers for plain values, and adds counts, some of them from the
 * game's global state: pets, objects and special shots are not this actor's alone. GrantedForGood
 * separately lists the collections and weights in the actor's data that aren't empty.
 */
using System.Collections;
using System.Reflection;
using Engine.Objects;
using Kilnheart;
using Qel.Util;

namespace Workshop;

/// <summary>All that skills can change on an actor, as lines to compare.</summary>
public static class ActorState
{
    /// <summary>
    /// Reflection leaves out private fields inherited from a base class, so the type that is asked
    /// matters.
    /// </summary>
    const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>What play itself changes, and the share of side shots, which counts only while there are any.</summary>
    static readonly string[] changedByPlay = ["CurrentHP", "DizzyTime", "TrapHitTime", "HitCreate2Percent"];

    /// <summary>
    /// Whole names, sought on EntityBase itself. A name that matches no field gives no line and no
    /// error, so a renamed field drops out silently.
    /// </summary>
    static readonly string[] requestCounts = ["collidercount", "mSuperArmor", "showhpcount", "showmeshcount"];

    /// <summary>
    /// Hooks are compared by their number of handlers, null being 0, so a handler left behind shows
    /// as a higher count.
    /// </summary>
    public static List<string> Of(EntityBase actor) =>
        [
            .. Numbers(actor.m_EntityData, ""),
            .. typeof(EntityAttributeBase)
                .GetFields()
                .Where(cell => !typeof(Delegate).IsAssignableFrom(cell.FieldType) && !cell.IsStatic)
                .SelectMany(cell => Numbers(cell.GetValue(actor.m_EntityData.attribute)!, cell.Name + ".")),
            .. typeof(EntityBase)
                .GetFields()
                .Where(hook => typeof(Delegate).IsAssignableFrom(hook.FieldType))
                .Select(hook => $"{hook.Name}={(hook.GetValue(actor) as Delegate)?.GetInvocationList().Length ?? 0}"),
            .. typeof(EntityBase)
                .GetFields(AllFields)
                .Where(field => requestCounts.Contains(field.Name))
                .Select(field => $"{field.Name}={field.GetValue(actor)}"),
            $"turns={actor.m_AttackCtrl.CanRotate}",
            $"dodge={actor.m_EntityData.attribute.MissRate.Value:0.###}",
            $"debuffs={actor.DebuffList.Count}",
            $"buffs={actor.Buffs!.Count}",
            $"pets={GameLogic.Entities.GetAllBaby().Count}",
            $"pet attributes={actor.m_EntityData.mBabyAttributes.Count}",
            $"objects={SkillAloneAttrGoodBase.RegisteredCount}",
            $"attached={Attached(actor.Node)}",
            $"special shots={GameLogic.canZhuiZong || GameLogic.RoleCanSpecial || GameLogic.PetCanSpecialBuff}",
        ];

    /// <summary>What some skills grant for good: twins, lessons for pets, the chance of allies.</summary>
    public static IEnumerable<string> GrantedForGood(EntityBase actor) =>
        from field in typeof(EntityData).GetFields(AllFields)
        let granted = field.GetValue(actor.m_EntityData) switch
        {
            ICollection all => all.Count,
            WeightRandom<DeadCallData> allies => allies.GetAllWeight(),
            _ => 0,
        }
        where granted > 0
        select $"{field.Name}={granted}";

    /// <summary>
    /// A field is skipped if its name merely contains one of changedByPlay. Floats are rounded to
    /// three places, so .30000001 and .3 give the same line. Adding 0 turns a negative zero, such
    /// as -.0001 rounds to, into a plain one, which would otherwise print as "-0" and look like a
    /// change.
    /// </summary>
    static IEnumerable<string> Numbers(object owner, string prefix) =>
        from number in owner.GetType().GetFields(AllFields)
        where number.FieldType.IsPrimitive || number.FieldType.IsEnum
        where !changedByPlay.Any(number.Name.Contains)
        select $"{prefix}{number.Name}={(number.GetValue(owner) is float real ? MathF.Round(real, 3) + 0 : number.GetValue(owner))}";

    /// <summary>Pooled objects bear their template's path as their name.</summary>
    static int Attached(Node node) =>
        node.Children.Sum(child =>
            child.Name.StartsWith("Effect/") || child.Name.StartsWith(SkillObjects.Folder) ? 1 : Attached(child)
        );
}
