using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.Util;
using TableTool;
using Workshop;

namespace Tests;

public sealed class AttributeTests
{
    [Fact]
    public void A_copy_folds_percentages_in_and_shares_nothing()
    {
        var source = new EntityAttributeBase();
        source.Excute("HPMax", 600);
        source.Excute("HPMax%", 1000);
        source.Excute("MissRate%", 2000);
        var copy = new EntityAttributeBase();
        source.AttributeTo(copy);
        copy.Excute("HPMax%", 1000);
        copy.Excute("MissRate%", 3000);
        Assert.Equal(726, copy.HPValue.Value);
        Assert.Equal(.44f, copy.MissRate.Value, .001f);
        Assert.Equal(.2f, source.MissRate.Value, .001f);
    }

    [Fact]
    public void Every_attribute_that_is_earned_outside_reaches_the_run()
    {
        string[] start = [.. EntityAttributeBase.Texts.Select(text => text + " + 50")];
        string without = InRun(start);
        Assert.DoesNotContain(EntityAttributeBase.Texts, text => InRun([.. start, text + " + 60"]) == without);
    }

    [Fact]
    public void Every_attribute_has_its_name_where_authors_look_it_up()
    {
        var names = typeof(ConstString.GoodsType).GetFields().Select(static field => field.GetValue(null));
        Assert.Empty(EntityAttributeBase.Texts.Except(names));
    }

    [Fact]
    public void Changes_of_size_and_speed_can_be_taken_back()
    {
        using var arena = new Arena();
        var state = arena.Hero.m_EntityData;
        var capsule = arena.Hero.Get<Engine.Physics.CapsuleCollider>()!;
        float radius = capsule.Radius;
        state.ExcuteAttributes("BodyScale%", 2500);
        state.ExcuteAttributes("BodyScale%", 2500);
        state.ExcuteAttributes("BulletSpeed%", 1000);
        Assert.Equal(radius * 1.5f, capsule.Radius, .001f);
        Assert.Equal(1.1f, state.BulletSpeed, .001f);
        state.ExcuteAttributes("BodyScale%", -5000);
        Assert.Equal(radius, capsule.Radius, .001f);
    }

    /// <summary>An attack lasts half a second, so whole frames alone would swallow every second percent.</summary>
    [Fact]
    public void Each_percent_of_attack_speed_counts()
    {
        double plain = SecondsPerAttack(0);
        foreach (int bonus in new[] { 5, 10, 12, 30 })
            Assert.Equal(1 + bonus / 100.0, plain / SecondsPerAttack(bonus), tolerance: .01);

        static double SecondsPerAttack(int bonus)
        {
            using var arena = new Arena();
            arena.SpawnDummy(z: 1);
            arena.Hero.m_EntityData.ExcuteAttributes($"AttackSpeed% + {bonus}");
            var times = new List<double>();
            arena.Hero.Event_OnAttack += () => times.Add(Updater.AliveTime);
            arena.HeroShoots = true;
            arena.Play(20);
            return (times[^1] - times[1]) / (times.Count - 2);
        }
    }

    [Fact]
    public void Attack_speed_without_a_body_or_without_its_machine_is_only_noted()
    {
        using var arena = new Arena();
        var dummy = arena.SpawnDummy();
        var bodiless = new Node("bodiless").Add<EntityMonsterBase>();
        bodiless.m_EntityData.Init(bodiless, dummy.ClassID);
        var machine = dummy.mAniCtrlBase;
        var notes = new List<string>();
        Debugger.enable = Log.Notes = true;
        Log.Written += Listen;
        bodiless.m_EntityData.ExcuteAttributes("AttackSpeed%", 1000);
        dummy.mAniCtrlBase = null!;
        dummy.m_EntityData.ExcuteAttributes("AttackSpeed%", 1000);
        dummy.mAniCtrlBase = machine;
        dummy.m_EntityData.ExcuteAttributes("AttackSpeed%", 1000);
        Log.Written -= Listen;
        Assert.Equal(["Tolvane:m_Entity.m_AniCtrl is null", "Tolvane:m_Entity.m_AniCtrl。mAniCtrlBase is null"], notes);

        void Listen(string text, string stack, LogKind kind) => notes.Add(text);
    }

    [Fact]
    public void A_jump_gives_back_what_the_actor_could_cross_before()
    {
        using var arena = new Arena();
        var walker = arena.SpawnDummy();
        walker.SetObstacleCollider(false);
        Assert.True(walker.GetFlying());
        walker.SetObstacleCollider(true);
        Assert.False(walker.GetFlying());
    }

    [Fact]
    public void The_hero_brings_what_it_wears_and_no_more_in_the_next_run()
    {
        using var arena = new Arena(new() { Player = SamplePlayer.Mid });
        var shown = GameLogic.SelfAttributeShow.attribute;
        Assert.True(shown.AttackValue.Value > 200);
        // Skills among its lines may add a percentage in the run.
        Assert.Equal(shown.AttackValue.Value, arena.Hero.m_EntityData.attribute.AttackValue.ValueCount);
        Assert.Equal(shown.HPValue.Value, arena.Hero.m_EntityData.MaxHP);
        GameLogic.SelfAttribute.Init();
        Assert.Equal(shown.HPValue.Value, GameLogic.SelfAttribute.attribute.HPValue.Value);
    }

    /// <summary>Each line that the player pays for outside must change something in the run.</summary>
    [Fact]
    public void All_that_the_hero_is_given_outside_reaches_the_run()
    {
        var tables = LocalModelManager.Instance;
        var given = tables
            .EquipAttr_Equipattr.GetAllBeans()
            .SelectMany(row => Column.Texts(row.randomAttr).Concat(Column.Texts(row.haveAttr)))
            .Concat(tables.Suit_Suit.GetAllBeans().SelectMany(row => Column.Texts(row.suitAttr)))
            .Concat(tables.Gem_gem.GetAllBeans().Select(row => row.Attribution))
            .Concat(tables.Mercenary_MercenaryModel.GetAllBeans().SelectMany(row => Column.Texts(row.ProptyAdds, ';')))
            .Concat(
                tables
                    .MercenarySkill_MercenarySkillModel.GetAllBeans()
                    .SelectMany(row => Column.Texts(row.ProptyAdds, ';'))
            )
            .Where(line => !Column.IsSkill(line) && !line.StartsWith("Global_"))
            .DistinctBy(line => Goods_goods.GetGoodData(line).goodType);
        string[] start = ["HPMax + 1000", "Attack + 100"];
        string without = InRun(start);
        Assert.DoesNotContain(given, line => InRun([.. start, line]) == without);
    }

    /// <summary>All that a run's hero holds who has earned these lines outside.</summary>
    static string InRun(string[] lines)
    {
        var earned = new EntityAttributeBase(1001);
        foreach (string line in lines)
            earned.Excute(line);
        var run = new EntityAttributeBase();
        earned.AttributeTo(run);
        return string.Join(
            ' ',
            from field in typeof(EntityAttributeBase).GetFields()
            let cell = field.GetValue(run) as EntityAttributeBase.Cell
            where cell != null
            from part in cell.GetType().GetProperties()
            where cell is not EntityAttributeBase.ValueRange || part.Name != "Value" // drawn by lot at each reading
            select part.GetValue(cell)
        );
    }
}
