using Kilnheart;
using TableTool;
using Workshop;
using Workshop.Derive;
using Workshop.Simulate;

namespace Tests;

/// <summary>The promises of content/design.md that a change of rows or rules could break unnoticed.</summary>
public sealed class BalanceTests
{
    [Fact]
    public void Each_chapter_falls_near_its_promised_day_and_nobody_gathers_scrolls()
    {
        const int TwoMonths = 60;
        var design = new Design();
        using var career = new Career(design, seed: 1);
        while (!career.IsOver && career.Day <= TwoMonths)
            career.SimulateRun();

        Assert.True(career.IsOver, $"Only {career.Victories.Count} chapters were won.");
        foreach (var (victory, promised) in career.Victories.Zip(design.List("promise", "won")))
            Assert.InRange(victory.Day, promised * .7 - 1, promised * 1.3 + 1);
        Assert.Empty(LocalSave.Instance.GetProps(EquipType.eMaterial, haveWear: true));
    }

    [Fact]
    public void A_clumsy_first_run_ends_early_although_it_revives()
    {
        using var career = new Career(new Design(), seed: 3);
        var run = career.PlayRun();
        Assert.False(run.IsStuck);
        Assert.Equal(1 + GameConfig.GetRebornCount(), run.Falls);
        Assert.InRange(run.Rooms[^1].Number, 8, 30); // 10 to 20 as a rule; any change of the game deals this run anew
    }

    [Fact]
    public void No_loop_without_a_daily_limit_pays_for_itself()
    {
        using var game = new ScriptedRun(new());
        var market = Market.OfAllChapters();
        Assert.Empty(PayingLoops(market));

        // Diamonds buy keys, keys buy runs, runs bring pieces: the loop closes if one of those brings a few diamonds.
        var buyer = new Deal("a buyer of hats", 1 * Good.Piece(1030201), [200 * Good.Diamond]);
        Assert.Contains("a refill of keys", PayingLoops(new([.. market.Deals, buyer])));
        Assert.Empty(PayingLoops(new([.. market.Deals, buyer with { IsLimited = true }])));

        static IEnumerable<string> PayingLoops(Market market) =>
            market.Returns().Where(one => one.Share > 1).Select(one => one.Deal.Name).Distinct();
    }

    [Fact]
    public void Nothing_is_given_that_has_no_use()
    {
        using var game = new ScriptedRun(new());
        var market = Market.OfAllChapters();
        Assert.Empty(market.Useless(Windfalls.All()));
        Assert.Equal(2, market.Useless([("a scroll", Good.Piece(30101)), ("a token", Good.Camp(17))]).Count());
    }

    [Fact]
    public void All_that_the_bag_can_hold_comes_from_somewhere()
    {
        using var game = new ScriptedRun(new());
        var tables = LocalModelManager.Instance;
        var gains = Market.OfAllChapters().Deals.SelectMany(deal => deal.Gets).Select(amount => amount.Good);
        IEnumerable<Good> all =
        [
            .. tables.Equip_equip.GetAllBeans().FindAll(row => row.Overlying == 0).Select(row => Good.Piece(row.Id)),
            .. tables.Gem_gem.GetAllBeans().Select(row => Good.Gem(row.Id)),
            .. tables
                .TreasureCurrency_TreasureCurrencyModel.GetAllBeans()
                .FindAll(row => row.ArticleType > 0)
                .Select(row => Good.Camp(row.Id)),
        ];
        Assert.Empty(all.Except(gains.Concat(Windfalls.All().Select(windfall => windfall.Good))));
    }

    [Fact]
    public void Every_level_that_is_sold_changes_something_and_no_potion_is_empty()
    {
        using var game = new ScriptedRun(new());
        var tables = LocalModelManager.Instance;
        EachDiffers(tables.Mercenary_MercenaryModel.GetAllBeans(), row => row.ProptyAdds);
        EachDiffers(tables.MercenarySkill_MercenarySkillModel.GetAllBeans(), row => (row.skillId, row.ProptyAdds));
        EachDiffers(
            tables.Treasure_TreasureModel.GetAllBeans().Where(row => row.level > 0),
            row => (row.skillId, row.proptyNum)
        );
        EachDiffers(tables.Gem_gem.GetAllBeans(), row => row.Attribution);
        var pieces = tables.Equip_equip.GetAllBeans().FindAll(row => row.Overlying == 0);
        EachDiffers(pieces, row => (row.Id / 100, row.attributes));
        Assert.All(pieces, row => Assert.DoesNotContain("0", row.attributesUp.Split(',')));

        var surprises = tables.Shop_item.GetAllBeans().Where(row => row.EffectType == 2);
        Assert.All(
            surprises.SelectMany(row => row.EffectArgs),
            entry => Assert.NotNull(tables.Shop_item.GetBeanById(Column.Whole(entry.Split(',')[1])))
        );

        static void EachDiffers<TRow, TEffect>(IEnumerable<TRow> rows, Func<TRow, TEffect> effect) =>
            Assert.Distinct(rows.Select(effect));
    }

    [Fact]
    public void Gear_made_for_resistance_leaves_a_fifth_of_each_hit()
    {
        using var game = new ScriptedRun(new());
        var tables = LocalModelManager.Instance;
        long most =
            LocalSave.EquipCount
                * EquipMosaicGemCtrl.SocketCount
                * Best(tables.Gem_gem.GetAllBeans().Select(row => row.Attribution))
            + Best(tables.Mercenary_MercenaryModel.GetAllBeans().SelectMany(row => row.GetProptyAdd))
            + Best(tables.MercenarySkill_MercenarySkillModel.GetAllBeans().SelectMany(row => row.GetProptyAdd))
            + Best(tables.Suit_Suit.GetAllBeans().SelectMany(row => row.SuitAttr))
            + tables
                .EquipAttr_Equipattr.GetAllBeans()
                .GroupBy(row => tables.Equip_equip.GetBeanById(row.Id)!.Position)
                .Sum(rows => Best(rows.SelectMany(row => row.RandomAttr.Concat(row.HaveAttr))));
        Assert.InRange(most, 1, 8000);

        static long Best(IEnumerable<string> lines) =>
            lines
                .Where(line => line.StartsWith(ConstString.GoodsType.DamageResistPercent))
                .Max(line => (long?)Goods_goods.GetGoodData(line).value)
            ?? 0;
    }

    [Fact]
    public void The_first_day_wins_no_more_than_the_first_trials()
    {
        using var career = new Career(new Design(), seed: 1) { KeepsSchedule = true };
        while (career.Day == 1)
            career.SimulateRun();
        career.Trials.Play();
        Assert.InRange(career.Trials.Won, 7, 19);
    }

    [Fact]
    public void The_guard_fight_is_as_hard_for_everybody_as_its_own_rows_say()
    {
        Assert.Equal(HealthAtTheGate(chapter: 1), HealthAtTheGate(chapter: 7));

        static double HealthAtTheGate(int chapter)
        {
            const int GuardFight = 12103;
            var player = SamplePlayer.Mid with { Chapter = chapter };
            using var run = new ScriptedRun(
                new()
                {
                    Activity = GuardFight,
                    Player = player,
                    Chapter = chapter,
                }
            );
            run.Play(() => GameLogic.Self != null && GameLogic.Entities.GetActiveEntityCount() > 0);
            return GameLogic.Entities.GetEntities().Average(monster => monster.m_EntityData.MaxHP);
        }
    }

    [Fact]
    public void Hero_difficulty_has_no_pay_and_no_draw_of_its_own()
    {
        const int Sparks = 100;
        using var arena = new Arena(new() { Player = SamplePlayer.Mid });
        float normal = GameLogic.BattleData.GoldOfExp(Sparks);
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        Assert.True(BattleModuleData.IsHeroMode());
        Assert.Equal(normal, GameLogic.BattleData.GoldOfExp(Sparks));

        var boss = LocalModelManager.Instance.Soldier_soldier.GetBeanById(5001)!;
        var finds = new HashSet<int>();
        for (int death = 0; death < 50; death++)
        {
            List<BattleDropData> drops = [];
            GameLogic.Hold.Drop.GetRandomEquip(drops, boss);
            finds.Add(drops.Count(drop => drop.type != FoodType.eGold));
        }
        Assert.Equal([2, 3], finds.Order());
    }

    [Theory]
    [InlineData("mid", 4)]
    [InlineData("rich", 8)]
    public void Sample_players_are_nearly_as_strong_as_their_door_asks(string name, int door)
    {
        using var game = new ScriptedRun(new() { Player = SamplePlayer.Named(name) });
        var hero = Strength.OfPlayer();
        var needed = Strength.NeededAt(new Design(), door);
        Assert.InRange(hero.Attack, needed.Attack * .65, needed.Attack * 1.1);
        Assert.InRange(hero.Health, needed.Health * .65, needed.Health * 1.1);
    }
}
