/*
 * Turns camps.txt into three kinds of rows: camps, the people in them, and seven tasks for each of
 * the camps 1 to 5. The lines "ranks" and "donate" are looked up once and shared by all camps,
 * while each camp's own line brings its opening terms, goods and skills. Most columns are packed
 * text, with commas between items and underscores between the fields of one item, so the order of
 * the fields matters as much as their values. The tasks don't depend on the file, only on the
 * camp's number.
 */
using Engine.Assets;
using TableTool;

namespace Workshop.Derive;

/// <summary>Camps, their people and their tasks. From camps.txt.</summary>
public sealed class CampRows : Derivation
{
    const string Functions =
        "CampFunDonate,CampFunExchange,CampFunPromotion,CampFunLearn,CampFunMission,CampFunDefine,CampFunOut";
    /// <summary>
    /// The item's id: Goods turns it into the name of the currency, and Tasks pays it out as an
    /// item, so what the tasks earn is what the goods cost.
    /// </summary>
    const int Prestige = 10;
    /// <summary>
    /// Skill numbers from here on belong to heroes in order: 17 gives hero 1001, 18 gives 1002.
    /// </summary>
    const int FirstHeroSkill = 17;
    const int FirstHero = 1001;
    readonly List<Equipment.Family> families = Equipment.Families();

    public override IEnumerable<LocalBean> Rows(Design design)
    {
        var entries = Design.Read("camps.txt");
        Entry ranks = Design.One("camps.txt", "ranks");
        Entry donate = Design.One("camps.txt", "donate");
        return
        [
            .. entries.Where(e => e.Name == "camp").Select(e => Camp(e, ranks, donate)),
            .. entries.Where(e => e.Name == "person").Select(Person),
            .. Enumerable.Range(1, 5).SelectMany(Tasks),
        ];
    }

    /// <summary>
    /// The camp's line needs two numbers under "opens", and the donate line two each under "gold"
    /// and "diamonds"; a shorter list throws here.
    /// </summary>
    Camp_camp Camp(Entry e, Entry ranks, Entry donate)
    {
        int camp = e.WholeWord(1);
        float[] opens = e.Numbers("opens");
        float[] gold = donate.Numbers("gold");
        float[] diamonds = donate.Numbers("diamonds");
        // Rank 0 is the beginning and has no cost, so the first cost belongs to rank 1: costs of
        // 100 and 300 give camp 2 the text Camp2Rank1_100_1,Camp2Rank2_300_2.
        float[] costs = ranks.Numbers("cost");
        // The label counts ranks from 1 but the field behind the role counts from 0. Skill 17 as
        // the second of camp 3 becomes CampSkill32_CampSkillHero_CampSkillFor1001_1_17.
        float[] skills = e.Numbers("skills");
        return new()
        {
            Id = camp,
            Name = $"CampName{camp}",
            beginPositionName = $"Camp{camp}Rank0",
            UnLock = $"{opens[0]}_{opens[1]}",
            CampFunTion = Functions,
            Donate =
                $"金币_{gold[0]}_{gold[1]}_{donate.Whole("day")},钻石_{diamonds[0]}_{diamonds[1]}_{donate.Whole("day")}",
            Position = string.Join(',', costs.Select((cost, i) => $"Camp{camp}Rank{i + 1}_{cost}_{i + 1}")),
            Exchange = Goods(camp, e.Whole("treasure"), e.Whole("material")),
            Skill = string.Join(
                ',',
                skills.Select((skill, rank) => $"CampSkill{camp}{rank + 1}_{KindAndRole((int)skill)}_{rank}_{skill}")
            ),
        };
    }

    // Heroes' own skills are the last four of the corps' list.
    static string KindAndRole(int skill) =>
        skill >= FirstHeroSkill
            ? $"CampSkillHero_CampSkillFor{FirstHero + skill - FirstHeroSkill}"
            : "CampSkillCorps_CampSkillFor";

    // How often each place can be bought a day is fixed, so all camps sell alike things in the same places.
    string Goods(int camp, int treasure, int material)
    {
        // The fields of each item are the goods, the currency's name, the price, how often it can
        // be bought, and an item id. Equipment and gems carry their id in the first field and
        // leave the last at 0.
        string prestige = Economy.ItemName(Prestige);
        var goods = new List<string>
        {
            $"equip:{Exchange.Simple(families, camp)}_{prestige}_60_3_0",
            $"equip:{Exchange.Plain(families, camp)}_{prestige}_22_6_0",
            $"equip:{Exchange.Fine(families, camp)}_{prestige}_220_2_0",
        };
        // Chests makes a draw for each id of the same gem list, so a gem added there gets both its
        // place here and its draw.
        goods.AddRange(Exchange.Gems.Select(gem => $"gem:{gem}_{prestige}_40_3_0"));
        goods.Add($"{Economy.ItemName(treasure)}_{prestige}_1200_1_{treasure}");
        // Ids below 10 cost 25 and the others 10, so the price of the camp's own material follows
        // from its id.
        foreach (int item in (int[])[1, material, 13, 14, 15])
            goods.Add($"{Economy.ItemName(item)}_{prestige}_{(item < 10 ? 25 : 10)}_5_{item}");
        return string.Join(',', goods);
    }

    /// <summary>
    /// The tens of a person's id are the camp: 32 lives in camp 3. Texts, icon and place are all
    /// named after the id, so a new number needs all of them.
    /// </summary>
    static CampRole_camprole Person(Entry e)
    {
        int id = e.WholeWord(1);
        int likes = e.Whole("likes");
        return new()
        {
            Id = id,
            Name = $"CampPerson{id}",
            CampType = id / 10,
            TalkCD = 30,
            TalkCrit = "2,4,40",
            FavDayLimit = 120,
            CommonTalkAdd = "8,15",
            FavoriteName = "Favour0,Favour1,Favour2,Favour3,Favour4,Favour5",
            FavoriteUpValue = "100,300,700,1500,3000,6000",
            FavMaxValue = 20000,
            GiftType = likes,
            IconName = $"Person{id}",
            Position = $"CampPersonKind{id}",
            Describe = $"CampPersonInfo{id}",
            GiftTalk = "CampGiftThanks",
            Function = e.Is("teaches")
                ? "CampFunTalk,CampFunGift,CampFunLearn"
                : "CampFunTalk,CampFunGift,CampFunDonate",
            Chat = $"CampChat{id}a,CampChat{id}b",
            Gift = "1_1_100,1_1_150,1_1_250,1_2_2",
            MailGift = "empty",
        };
    }

    // A task that is too high for the player blocks its place until the promotion, so none asks for more than the first.
    static IEnumerable<CampTask_camptask> Tasks(int camp)
    {
        // The tens of the number are the task's type, and the camp fills the hundreds: number 21
        // of camp 2 gets ID 221 and type 2. Numbers must stay below 100 or they run into the next
        // camp's. Prestige always comes first in the rewards, before the extra one.
        CampTask_camptask Task(int number, int rank, string name, string aims, int prestige, string more) =>
            new()
            {
                ID = camp * 100 + number,
                Type = number / 10,
                CampID = camp,
                Name = name,
                RoleType = rank,
                Aims = aims,
                Describtion = number / 10 == (int)CampTaskType.HangUp ? "CampTaskHours" : "",
                Rewards = $"9_{Prestige}_{prestige},{more}",
            };
        yield return Task(10, rank: 0, "CampTaskWatch", "2", 20, "1_1_300");
        yield return Task(11, rank: 0, "CampTaskErrand", "6", 45, "9_13_2");
        yield return Task(12, rank: 1, "CampTaskJourney", "12", 80, "9_12_1");
        // The aims change their form with the type: tasks 10 to 12 have a single number, hunts the
        // camp and a number, and the chapter task the camp's number alone.
        yield return Task(20, rank: 0, "CampTaskHunt", $"{camp}_60", 30, "1_1_500");
        yield return Task(21, rank: 0, "CampTaskHunt", $"{camp}_100", 45, "9_11_1");
        yield return Task(22, rank: 1, "CampTaskHunt", $"{camp}_200", 80, "7_7202_1");
        yield return Task(30, rank: 0, "CampTaskChapter", $"{camp}", 60, "1_2_10");
    }
}
