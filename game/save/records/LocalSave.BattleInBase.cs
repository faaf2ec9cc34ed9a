using System.Reflection;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>The state of a run, in a file of its own. The next start of the game can resume it.</summary>
    public partial class BattleInBase : LocalSaveBase
    {
        /// <summary>Far more than a hero reaches in a run.</summary>
        const int HighestLevel = 100;

        /// <summary>Far more than fall in a run, and few enough to be added up.</summary>
        const int MostKills = 1_000_000;

        /// <summary>From the moment a run has been paid until its result is booked, or the player gives it up.</summary>
        public bool bHaveBattle;

        /// <summary>The achievement that the run is played for; 0 for none.</summary>
        public int activeid;

        // What achievements judge: hits taken, by room, and seconds of game time.
        public Dictionary<int, int> hits = [];
        public int playedseconds;

        /// <summary>Seconds until the hero's super skill can be used again.</summary>
        public float superrecharge;

        /// <summary>The hero lies there, and may be revived.</summary>
        public bool fallen;

        /// <summary>The server id of the player whose run it is.</summary>
        public ulong serveruserid;
        public int level;
        public float exp;
        public float gold;

        // In the order in which they came.
        public List<int> skillids = [];
        public List<int> goodids = [];
        public List<EquipOne> equips = [];
        public List<TreasureCurrencyOne> treasures = [];
        public long hp;

        /// <summary>The last room whose door has opened.</summary>
        public int RoomID;

        /// <summary>The last room whose door the hero has reached.</summary>
        public int layer;
        public int WaveId;
        public int ResourcesID;

        /// <summary>Empty before the first room.</summary>
        public string? TmxID;

        /// <summary>Which of the map's layouts the room has.</summary>
        public int layout;
        public int reborn_skill_count;
        public int reborn_ui_count;

        /// <summary>The choice of a skill that is still open; null for none.</summary>
        public int leveluptype;
        public List<int>? levelupskills;
        public List<int> learnskills = [];

        /// <summary>
        /// Those and the ones of visitors, in the order in which they came; below 0 for one that the hero has given away. Older
        /// records lack it.
        /// </summary>
        public List<int> skillorder = [];
        public bool bGoldTurn;

        /// <summary>The chapter that is played.</summary>
        public int stage;

        /// <summary>Which offers of the shop before the run were bought.</summary>
        public List<bool>? firstshopbuy;
        public List<int>? potions;
        public int useTime;

        /// <summary>The difficulty.</summary>
        public int levelmodel;

        // Older records lack both; their chapter doesn't count either, since nobody had set it.
        public int hero;
        public int mode;

        /// <summary>Level-ups whose skill has been chosen.</summary>
        public int levelupstaken;

        /// <summary>What the reward wheel has made of the run's finds; 0 for nothing.</summary>
        public int rewardtype;

        /// <summary>Monsters beaten, which a camp's task may count.</summary>
        public int kills;

        // Monsters and bosses beaten, by their ids, which achievements may count.
        public Dictionary<int, int> monsterkills = [];
        public Dictionary<int, int> bosskills = [];

        /// <summary>Pickups of a cleared room that have not reached the hero, by their rows of Goods_food.</summary>
        public List<int> pickups = [];

        /// <summary>Coins among them, by their worth.</summary>
        public List<int> coins = [];

        // What the room has given in which the hero has fallen. It counts if the run ends there; after a revive the room is
        // played again.
        public float goldbesidefallen;
        public Dictionary<int, int> monstersbesidefallen = [];
        public Dictionary<int, int> bossesbesidefallen = [];

        // The monsters of a room that have left their finds, by their ids, each with the coins that lay beside them.
        public int findsroom;
        public Dictionary<int, List<int>> looted = [];

        /// <summary>Finds of that room in a run that an older game has written: it did not note whose they were.</summary>
        public int findscount;

        /// <summary>Hearts eaten in rooms that were not cleared yet, by room.</summary>
        public Dictionary<int, int> hearts = [];

        /// <summary>The weapon that a skill has put into the hero's hand; 0 for its own. It stays when the skill is traded.</summary>
        public int weapon;

        /// <summary>Maps that the run has seen, with that of the next room.</summary>
        public List<string> usedmaps = [];
        public string? nextmap;

        /// <summary>Energy for the treasures' skills.</summary>
        public long energy;

        // The hero's shields; null where they have never been written down.
        public long? shieldcount;
        public long? shieldvalue;

        /// <summary>The hero has been saved from its first death.</summary>
        public bool rescued;

        /// <summary>The travelling merchant, who comes once, has come.</summary>
        public bool merchantcame;

        /// <summary>
        /// From the payment until the hero has landed: the offer of a skill to begin with is still to come. Older records lack it,
        /// and may have had theirs.
        /// </summary>
        public bool openingdue;

        /// <summary>The offer of a skill to begin with is still open.</summary>
        public bool firstskilloffered;

        /// <summary>Who comes with the room.</summary>
        public List<RoomEventOne> events = [];

        /// <summary>Whose offers have been answered, by room and goods id.</summary>
        public Dictionary<int, List<int>> answeredevents = [];

        /// <summary>All offers of the run are drawn from it, so that a restart shows the same.</summary>
        public int eventseed;

        /// <summary>Those from which something has been taken.</summary>
        public Dictionary<string, OpenOffer> openoffers = [];

        /// <summary>Rooms whose door the hero has gone through, with the entry room. After a restart he may do so again.</summary>
        public int roomsleft;

        /// <summary>The second of the run at which a treasure can be used again, by its id.</summary>
        public Dictionary<int, int> treasureready = [];

        // How likely the demon is behind a boss, and in which room.
        public int demonroom;
        public int demonratio;

        public static string GetFileName(ulong serveruserid) => Utils.FormatString("{0}-battle.txt", serveruserid);

        /// <summary>The player's own run, or an empty one.</summary>
        public static BattleInBase Get()
        {
            var saved = FileUtils.GetBattleIn();
            if (saved.IsDamaged())
                saved = new();
            if (!saved.GetHaveBattle())
                saved.DeInit();
            return saved;
        }

        /// <summary>Whether it holds values that no run can have.</summary>
        bool IsDamaged() =>
            level is < 0 or > HighestLevel
            || RoomID < 0
            || layer < 0
            || goldbesidefallen is not (>= 0 and < int.MaxValue)
            || coins.Exists(static worth => worth < 0)
            || reborn_ui_count < 0
            || levelupstaken < 0
            || kills is < 0 or > MostKills
            || new[] { hits, monsterkills, bosskills, monstersbesidefallen, bossesbesidefallen }.Any(static counts =>
                counts.Values.Any(static count => count is < 0 or > MostKills)
            )
            || exp is not (>= 0 and < int.MaxValue)
            || gold is not (>= 0 and < int.MaxValue);

        /// <summary>Whether it says which chapter, hero and mode it is. Else they are what the menu and the save have chosen.</summary>
        public bool IsIdentified =>
            Heroes.Has(hero)
            && CanGoOn(mode)
            && stage >= 1
            && stage <= LocalModelManager.Instance.Stage_Level_stagechapter.GetMaxChapter();

        /// <summary>Its result would bring the player something: finds, or rooms and their experience.</summary>
        public bool HasGains => layer > 0 || gold > 0 || equips.Count > 0 || treasures.Count > 0;

        /// <summary>The coins beside the finds of each dead monster of this kind in the room.</summary>
        public List<int> CoinsOf(int monster, int room)
        {
            if (findsroom != room)
            {
                looted = [];
                findscount = 0;
            }
            findsroom = room;
            looted.TryAdd(monster, []);
            return looted[monster];
        }

        /// <summary>Whether its room, skills and finds exist in the tables.</summary>
        public bool FitsTables()
        {
            var tables = LocalModelManager.Instance;
            var chapters = tables.Stage_Level_stagechapter;
            return RoomID <= Enumerable.Range(1, chapters.GetMaxChapter()).Max(chapters.GetCurrentMaxLevel)
                && skillids.Concat(levelupskills ?? []).All(id => tables.Skill_skill.GetBeanById(id) != null)
                && equips.TrueForAll(static found => found is { data: not null, Count: > 0 })
                && treasures.TrueForAll(static found => found is { data: not null, num: >= 0 })
                && events.TrueForAll(static waiting => waiting != null);
        }

        public void AddSkill(List<int> kind, int id)
        {
            kind.Add(id);
            skillorder.Add(id);
        }

        /// <summary>It stays in the lists: some skills leave something behind, which only a resumed hero who learns them has too.</summary>
        public void RemoveSkill(int id)
        {
            skillorder = GetSkillOrder();
            if (skillorder.Contains(id))
                skillorder.Add(-id);
        }

        /// <summary>All skills that came and went. Those of an older record follow behind.</summary>
        public List<int> GetSkillOrder() => [.. skillorder, .. skillids.Concat(learnskills).Except(skillorder)];

        public bool GetHaveBattle() => bHaveBattle && serveruserid == Instance.GetServerUserID();

        public void CheckDifferentID()
        {
            if (serveruserid != Instance.GetServerUserID())
                DeInit();
        }

        public void SetHaveBattle(bool value)
        {
            bHaveBattle = value;
            Refresh();
        }

        public void LevelInit()
        {
            if (firstshopbuy is not { Count: >= 2 })
                firstshopbuy = [false, false];
            potions ??= [];
        }

        /// <summary>What stays when a run is over: its result still asks for some, and the next run sets all of them first.</summary>
        static readonly string[] lasting =
        [
            nameof(serveruserid),
            nameof(gold),
            nameof(WaveId),
            nameof(useTime),
            nameof(leveluptype),
            nameof(stage),
        ];

        static readonly FieldInfo[] passing =
        [
            .. typeof(BattleInBase)
                .GetFields(BindingFlags.Public | BindingFlags.Instance)
                .Where(static field => !lasting.Contains(field.Name)),
        ];

        /// <summary>Clears the record when a run is over.</summary>
        public void DeInit()
        {
            var empty = new BattleInBase
            {
                level = 1,
                ResourcesID = 1,
                TmxID = "",
                eventseed = GameLogic.Random(0, int.MaxValue),
                openingdue = true,
            };
            empty.LevelInit();
            foreach (var field in passing)
                field.SetValue(this, field.GetValue(empty));
            OnDeInit();
            Refresh();
        }

        public virtual void OnDeInit() { }

        public void AddRebornSkill()
        {
            reborn_skill_count++;
            Refresh();
        }

        public void AddRebornUI()
        {
            reborn_ui_count++;
            Refresh();
        }

        /// <summary>The run goes on changing its own object, so the record keeps a copy.</summary>
        public static EquipOne CopyOf(EquipOne one)
        {
            var copy = FileUtils.DeserializeObject<EquipOne>(FileUtils.SerializeObject(one))!;
            copy.UniqueID = one.UniqueID;
            return copy;
        }

        public static TreasureCurrencyOne CopyOf(TreasureCurrencyOne one) => new() { Id = one.Id, num = one.num };

        public void AddEquip(EquipOne one)
        {
            equips.Add(CopyOf(one));
            Refresh();
        }

        public void AddTreasureOne(TreasureCurrencyOne one)
        {
            treasures.Add(CopyOf(one));
            Refresh();
        }

        public void AddTreasureNum(TreasureCurrencyOne one, bool isAdd)
        {
            if (treasures.Find(known => known.Id == one.Id) is not { } known)
                return;
            known.num = Math.Max(0, known.num + (isAdd ? one.num : -one.num));
            Refresh();
        }

        public void AddPotion(int id) => (potions ??= []).Add(id);

        public override string ToString() =>
            GetHaveBattle()
                ? Utils.FormatString("Level:{0}, Exp:{1}, HP:{2}", level, exp, hp)
                : "BattleInData don't in battle.";

        /// <summary>Written soon after the last change, also during a pause.</summary>
        public override void OnRefresh() => Instance.SaveRunSoon();
    }
}
