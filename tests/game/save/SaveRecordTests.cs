using Engine.Files;
using GameProtocol;
using Kilnheart;
using TableTool;

namespace Tests;

public sealed class SaveRecordTests : Player
{
    const string Equipment = """
        Id  Overlying  PropType  Position  Quality  Stage  BreakNeed  EquipIcon  UpgradeNeed  attributes  attributesUp
        1010101  0  0  1  1  1  3  1010101  30101  Attack + 10  2.5
        1010102  0  0  1  2  1  3  1010101  30101  Attack + 20  2.5
        1010201  0  0  1  1  1  3  1010201  30101  Attack + 10  2.5
        1010301  0  0  1  1  1  3  1010301  30101  Attack + 10  2.5
        1010401  0  0  1  1  1  3  1010401  30101  Attack + 10  2.5
        1020101  0  0  2  3  2  3  1020101  30102  HPMax + 10  1
        1050101  0  0  6  6  1  3  1050101  0  EquipBaby:Attack + 7  1
        30101  1  1  0  1  0  0  30101  0  empty  empty
        """;

    public SaveRecordTests()
    {
        Table("Equip_equip", Equipment);
        Table("Equip_Upgrade", "LevelId  UpMaterials  UpCoins\n1  2  100\n2  3  150");
        Table("EquipAttr_equipattr", "Id  RandomNum  randomAttr  haveAttr\n1010102  2  Attack + 5,HPMax + 6  1021");
        Table("Suit_suit", "Id  Stage  Name  suitNum  suitAttr\n1  2  fox  2,4  Attack + 1,Attack + 2");
        Table(
            "Gem_gem",
            "Id  Stage  Name  Attribution\n4  2  ruby  Attack + 5\n5  3  ruby  Attack + 9\n9  6  ruby  Attack + 99"
        );
        Table("Config_config", "ID  Value\n1001  20\n1002  720\n1033  3600\n1036  3600\n150  5\n120  3\n3001  9");
        Start();
    }

    [Theory]
    [InlineData(2, 99, false)] // its chapter is still being played
    [InlineData(3, 5, false)]
    [InlineData(3, 6, true)]
    public void A_camp_opens_behind_its_chapter_and_from_its_level_on(int chapterReached, int level, bool open)
    {
        Table("Camp_camp", "Id  UnLock\n1  2_6");
        Save.mStage.CurrentStage = chapterReached;
        Save.SetLevel(level);
        Assert.Equal(open, new LocalSave.CampOne { Id = 1 }.isUnLock);
    }

    [Fact]
    public void A_pack_of_gold_is_worth_its_idle_hours_and_half_as_much_again()
    {
        Table("Drop_harvest", "ID  GoldDrop\n1  10");
        Assert.Equal([7_200, 21_600, 64_800, 0], Enumerable.Range(0, 4).Select(Save.mShop.get_buy_golds));
    }

    [Fact]
    public void Each_chapter_begins_its_script_of_finds_anew()
    {
        Table("Stage_Level_stagechapter", "ID  EquipDropID\n101  1\n102  11");
        Table("Drop_FakeDrop", "ID  DropID  RandNum  JumpDrop\n1  1  3  1\n11  11  2  12\n12  12  9  12");
        Table("Drop_Drop", "DropID  DropType  Fixed\n1  2  3,1,1\n11  2  3,11,1\n12  2  3,12,1");
        Assert.Equal([1, 11, 11, 12], new[] { 1, 2, 2, 2 }.Select(Find));

        static int Find(int chapter)
        {
            Save.mStage.CurrentStage = chapter;
            BattleModuleData.Level_CurrentStage = chapter;
            return Save.mFakeStageDrop.GetDropList()!.Single().id;
        }
    }

    [Fact]
    public void What_a_hero_has_turned_into_shares_his_treasure()
    {
        const int Own = Heroes.Archer;
        Save.SetRoleTransfer((RoleIds)Own, 1);
        Assert.Equal(
            [false, false, false, true],
            new[] { 0, Own, Save.GetRoleTransfer(Own), Heroes.Mage }.Select(hero =>
                Save.IsOfAnotherHero(new() { roleId = hero }, Own)
            )
        );
    }

    // ---- gold and diamonds

    [Fact]
    public void Gold_and_diamonds_live_in_the_item_store_and_the_last_one_spent_stays_spent()
    {
        Assert.Equal(100, Save.GetGold());
        Assert.Equal(100, UDataSupport.Instance.CoinCount);
        Assert.Equal(100, UDataSupport.Instance.DiamondCount);
        (long Total, long Change) heard = default;
        void Hear(long total, long change) => heard = (total, change);
        LocalSave.GoldUpdateEvent += Hear;
        Save.Modify_Gold(-50, false);
        LocalSave.GoldUpdateEvent -= Hear;
        Assert.Equal((50, -50), heard);
        Assert.Equal(100, Save.GetUserInfo().Show_Gold);
        Assert.Equal(50, UDataSupport.Instance.CoinCount);
        Save.UserInfo_SetDiamond(0);
        UDataSupport.Instance.AddCoin(7); // a gift from outside
        Start();
        Assert.Equal(57, Save.GetGold());
        Assert.Equal(0, Save.GetDiamond());
        Assert.True(Save.Use_Gold(50));
        Assert.False(Save.Use_Gold(50));
        Assert.Equal(7, Start().GetGold());
    }

    [Fact]
    public void More_gold_than_the_store_can_count_is_not_lost_and_neither_is_gold_whose_store_is()
    {
        Save.UserInfo_SetGold(5_000_000_000);
        Start();
        Assert.Equal(5_000_000_000, Save.GetGold());
        Save.UserInfo_SetGold(1234);
        LocalSave.Restart();
        var folder = Folder;
        File.Delete(Path.Combine(folder, Preferences.FileName));
        DataFolder.Home = Path.GetTempPath();
        Preferences.Has("x");
        DataFolder.Home = folder;
        Assert.Equal(1234, Start().GetGold());
        LocalSave.Restart();
        Directory.Delete(Path.Combine(folder, "Save"), true);
        Assert.Equal(1234, Start().GetGold());
        Assert.Equal(100, Save.GetDiamond());
    }

    [Theory]
    [InlineData("1,1,50", 50, 0, 0, 0)]
    [InlineData("1,2,10,10,1", 0, 10, 0, 0)]
    [InlineData("1,3,50", 0, 0, 50, 0)]
    [InlineData("1,4,2", 0, 0, 0, 2)]
    [InlineData("3,1010101,1", 0, 0, 0, 0)]
    [InlineData("1,99,1", 0, 0, 0, 0)]
    [InlineData(null, 0, 0, 0, 0)]
    public void A_reward_text_gives_what_it_says_or_nothing(string? text, int gold, int diamonds, int keys, int revives)
    {
        int before = Save.GetKey();
        Save.Modify_drop(text);
        Assert.Equal(100 + gold, Save.GetGold());
        Assert.Equal(100 + diamonds, Save.GetDiamond());
        Assert.Equal(before + keys, Save.GetKey());
        Assert.Equal(revives, Save.GetRebornCount());
    }

    // ---- equipment

    [Fact]
    public void Heroes_begin_with_a_weapon_each_and_never_get_a_second_one()
    {
        Start();
        Assert.Equal(
            [1010101, 1010401, 1010201, 1010301],
            Heroes.All.Select(hero => Save.mEquip.Worn(hero).Single().EquipID)
        );
        Assert.Equal(4, Save.mEquip.list.Count);
        Assert.Empty(Save.mEquip.Slots(1005));
    }

    [Fact]
    public void A_weapon_is_one_heros_and_the_rest_is_worn_by_all()
    {
        LocalSave.EquipOne Add(string id, int equip)
        {
            Save.mEquip.AddEquipInternal(new() { UniqueID = id, EquipID = equip });
            return Save.GetEquipByUniqueID(id)!;
        }
        var (bow, coat, other) = (Add("bow", 1010101), Add("coat", 1020101), Add("other", 1020101));
        Assert.True(Save.Equip_GetCanWearIndex(coat, out int slot));
        Save.EquipWear(bow, 0);
        Save.EquipWear(coat, slot);
        Assert.Equal(1, slot);
        Assert.Equal("coat", Save.mEquip.Slots(1001)[1]);
        Assert.Equal("coat", Save.mEquip.Slots(1003)[1]);
        Assert.Equal(Heroes.Archer, bow.WearRole);
        Assert.Equal(-2, coat.WearRole);
        Assert.Equal(2, Save.GetHaveEquips(false).Count); // the first weapon came off, and the other coat
        Save.EquipWear(other, slot);
        Assert.False(coat.IsWear);
        Assert.True(other.IsWear);
        Save.Equip_Remove("other");
        Assert.All(Save.mEquip.wears.Values, slots => Assert.DoesNotContain("other", slots));

        // A save that another version has muddled is put right.
        Save.mEquip.wears[1001][1] = "gone";
        Save.mEquip.wears[1001][2] = "bow";
        Save.mEquip.Refresh();
        Start();
        Assert.Equal(["bow", null, null], Save.mEquip.Slots(1001).Take(3));
    }

    [Fact]
    public void Materials_stack_and_an_empty_stack_is_out_of_sight()
    {
        for (int i = 0; i < 2; i++)
            Save.AddProp(new Drop_DropModel.DropData(PropType.eEquip, 30101, 3));
        var stack = Save.GetPropByID(30101)!;
        Assert.Equal(6, stack.Count);
        Assert.Equal(5, Save.mEquip.list.Count);
        Save.Equip_Remove(stack.UniqueID);
        Assert.Empty(Save.GetProps(EquipType.eMaterial, false));
        Assert.Equal(0, Save.GetPropByID(30101)!.Count);
    }

    [Fact]
    public void Merging_needs_three_keeps_the_lines_and_gives_back_what_levels_cost()
    {
        var main = new LocalSave.EquipOne
        {
            UniqueID = "a",
            EquipID = 1010101,
            Level = 3,
        };
        foreach (
            var one in new[]
            {
                main,
                new() { UniqueID = "b", EquipID = 1010101 },
            }
        )
            Save.mEquip.AddEquipInternal(one);
        Assert.True(main.CanCombine); // the first weapon counts too
        Assert.Equal(100 + 175, main.SoldCoin);
        Save.AddProp(new Drop_DropModel.DropData(PropType.eEquip, 30101, 1));
        var back = new List<Drop_DropModel.DropData>();
        main.CombineReturn(back);
        Assert.Equal([(1, 250), (30101, 5)], back.Select(drop => (drop.id, drop.count)));

        Assert.Empty(main.AtrSring);
        main.QualityUp();
        Assert.Equal(1010102, main.EquipID);
        Assert.Equal(2, main.AtrSring.Length);
        Assert.Equal([1021], main.GetSkills());
        main._addtionSkills = ["HPMax + 1"];
        main.EquipID--;
        main.QualityUp();
        Assert.Equal(["HPMax + 6", "1021"], main.AtrSring);
    }

    [Fact]
    public void Gems_sit_in_three_places_at_most_and_free_ones_merge()
    {
        var piece = Save.mEquip.list.Values.First();
        for (int i = 0; i < 5; i++)
            Save.AddGemProp(new CGemmentItem { m_nUniqueID = "g" + i, m_nGemID = 4 });
        var gems = Save.mGem.list;
        Assert.True(gems["g0"].CanCombine);
        for (int slot = 0; slot < 4; slot++)
        {
            gems["g" + slot].mosaicIndex = slot;
            piece.WearGem(gems["g" + slot]);
        }
        Assert.Equal(3, piece.mosaicaGem.Count);
        Assert.False(gems["g4"].CanCombine);
        gems["g3"].mosaicIndex = -1;
        piece.UnWearGem(1);
        Assert.True(gems["g4"].CanCombine);
        Assert.Equal(1, Save.Gem_can_combine_count());
        gems["g4"].StageUp();
        Assert.Equal(5, gems["g4"].GemID);
        Assert.Equal(3, gems["g4"].Stage);
        Assert.False(Save.Gem_can_combine(gems["g3"]));
        Assert.Equal([5, 4, 4], Save.GetHaveGems(false).Select(gem => gem.GemID));
        piece.GemReturn();
        Assert.All(gems.Values, gem => Assert.False(gem.isMosaic));
    }

    [Fact]
    public void A_pets_own_lines_reach_it()
    {
        var pet = new LocalSave.EquipOne
        {
            UniqueID = "pet",
            EquipID = 1050101,
            Level = 3,
            _addtionSkills = ["EquipBaby:Attack + 4", "1021", "HPMax + 5"],
        };
        Save.mEquip.AddEquipInternal(pet);
        Assert.Equal(
            [("Attack", 9), ("Attack", 4)],
            pet.GetBabyAttributes().Select(good => (good.goodType, (int)good.value))
        );
        Assert.Equal([1021], pet.GetBabySkills());
        Save.EquipWear(pet, 5);
        Assert.Equal(4 * 13, Save.GetPetPower());
    }

    [Theory]
    [InlineData(false, 1, 8, 2, false)]
    [InlineData(true, 1, 0, 0, true)]
    [InlineData(false, 2, 0, 0, true)]
    [InlineData(false, 1, 9, 0, true)]
    [InlineData(false, 1, 0, 3, true)]
    public void Enemies_drop_equipment_from_the_first_progress_on(
        bool hasSecondPiece,
        int chapter,
        int talents,
        int rooms,
        bool drops
    )
    {
        if (hasSecondPiece)
            Save.AddProp(new Drop_DropModel.DropData(PropType.eEquip, 1020101, 1));
        Save.Stage_SetStage(chapter);
        Save.mSaveData.mFakeCardCost.count = talents;
        for (int room = 0; room < rooms; room++)
            Save.SaveExtra.AddEquipAllLayer();
        Assert.Equal(drops, Save.SaveExtra.Get_Equip_Drop());
    }

    // ---- chapters and talents

    [Fact]
    public void The_best_level_opens_chapters()
    {
        Table("Stage_Level_stagechapter", "ID  ArgsOpen\n101  0\n102  5\n103  5");
        Table("Stage_Level_chapter1", "RoomID\n" + string.Join('\n', Enumerable.Range(1, 5)));
        Table("Stage_Level_chapter2", "RoomID\n" + string.Join('\n', Enumerable.Range(1, 5)));
        Table("Stage_Level_chapter3", "RoomID\n1");
        var stage = Save.mStage;
        stage.UpdateMaxLevel(4);
        Assert.Equal(1, stage.CurrentStage);
        stage.UpdateMaxLevel(5);
        Assert.Equal(2, stage.CurrentStage);
        Assert.True(stage.bNewBestLevel);
        stage.UpdateMaxLevel(4);
        Assert.Equal(5, stage.MaxLevel);
        Assert.Equal((2, 0), stage.GetStageLayer(5));
        Assert.Equal((1, 5), stage.GetLayerBoxStageLayer(5));
        Assert.Equal((3, 1), stage.GetStageLayer(99));
    }

    [Fact]
    public void The_first_rooms_bring_the_warrior_the_harvest_and_the_mage()
    {
        const int Rooms = 99;
        Table("Stage_Level_chapter1", "RoomID\n" + string.Join('\n', Enumerable.Range(1, Rooms)));
        Dictionary<string, int> opened = [];
        for (int room = 1; room < Rooms; room++)
        {
            Save.mStage.UpdateMaxLevel(room);
            MenuUnlocks.Grant();
            if (Save.GetHaveRole().Contains(Heroes.Warrior))
                opened.TryAdd("warrior", room);
            if (Save.Card_GetHarvestLevel() > 0)
                opened.TryAdd("harvest", room);
            if (Save.GetHaveRole().Contains(Heroes.Mage))
                opened.TryAdd("mage", room);
        }
        Assert.Equal((10, 20, 50), (opened["warrior"], opened["harvest"], opened["mage"]));
    }

    [Fact]
    public void Talents_follow_their_script_and_a_draw_ends_when_all_it_can_give_is_full()
    {
        Table(
            "Skill_slotout",
            "GroupID  LevelLimit  BaseAttributes  AddAttributes\n5  1  a  0\n101  2  CritRate% + 5  1.5\n102  9  Attack + 1  1"
        );
        Table("Drop_FakeDrop", "ID  DropID  RandNum  JumpDrop\n1001  1  3  1002\n1002  1  4  1001");
        Table("Drop_Drop", "DropID  DropType  Fixed\n1  2  1,101,1");
        Table("Skill_slotoutcost", "Id  LowerLimit  CoinCost  NeedLevel\n1  2  10  1\n2  9  20  3");
        Save.mSaveData.mCardData.Clear();
        var costs = new List<int>();
        for (int i = 0; i < 4; i++)
        {
            costs.Add(Save.Card_GetRandomGold());
            Save.Card_ReceiveCard(Save.Card_GetRandomOnly()!);
            Save.GetCardSucceed();
        }
        Assert.Equal([10, 10, 20, 20], costs);
        Assert.Equal(2, Save.GetCardByID(101)!.level);
        Assert.Equal(2, Save.GetCardByID(102)!.level);
        Assert.Equal(1002, Save.mSaveData.mDropCard.dropid);
        Assert.Equal(1, Save.mSaveData.mDropCard.count);
        Assert.Equal("5%", Save.GetCardByID(101)!.GetCurrentAttribute(0));
        Assert.Equal("6.5%", Save.GetCardByID(101)!.GetNextAttribute(0));
        Save.DropCard_Init(5);
        Assert.Equal(1002, Save.mSaveData.mDropCard.dropid);
        Assert.Equal(2, Save.mSaveData.mDropCard.count);
    }

    // ---- rewards, requests, a server's word

    [Fact]
    public void A_list_of_rewards_comes_as_pieces_stacks_and_currencies()
    {
        Save.GetTreasureCurrencyInfo().mList[10] = 1;
        List<Drop_DropModel.DropData> list =
        [
            new(PropType.eCurrency, 1, 100),
            new(PropType.eCurrency, 1, 50),
            new(PropType.eCurrency, 2, 5),
            new(PropType.eEquip, 1020101, 3),
            new(PropType.eEquip, 30101, 4),
            new(PropType.eGem, 4, 2),
            new(PropType.eCamp, 10, 6),
        ];
        var packet = NetManager.GetItemPacket(list, true);
        packet.AddCurrency(true);
        Assert.Equal(250, Save.GetGold());
        Assert.Equal(105, Save.GetDiamond());
        Assert.Equal([3, 1, 1], Save.mEquip.list.Values.Where(one => one.EquipID == 1020101).Select(one => one.Count));
        Assert.Equal(3, Save.GetEquipByUniqueID(packet.arrayEquipItems[0].m_nUniqueID)?.Count); // the request's own
        Assert.Equal(4, Save.GetPropByID(30101)!.Count);
        Assert.Equal(2, Save.mGem.list.Count);
        Assert.Equal(7, Save.GetTreasureCurrencyInfo().GetCurrencyNum(10));
        Assert.Equal(packet.m_nTransID + 1, NetManager.GetItemPacket(null).m_nTransID);
    }

    [Fact]
    public void Messages_read_back_as_they_were_written()
    {
        var login = new CUserLoginPacket
        {
            m_strUserID = "u1",
            m_strDeviceID = "d1",
            m_strAccessToken = "ab",
        };
        Assert.Equal(
            [13, 8, 0, 14, 0, 2, 0, (byte)'u', (byte)'1', 2, 0, 2, 0, (byte)'d', (byte)'1', 2, 0, (byte)'a', (byte)'b'],
            login.buildPacket()
        );
        var sent = new CReqItemPacket
        {
            m_nExtraInfo = 1UL << 40,
            m_nCoinAmount = 70000,
            arrayEquipItems = [new() { m_nUniqueID = new('é', 40), m_nEquipID = 3 }],
        };
        var read = new CReqItemPacket();
        read.ReadFromStream(new CustomBinaryReader(new MemoryStream(sent.buildPacket()[5..])));
        Assert.Equal(1UL << 40, read.m_nExtraInfo);
        Assert.Equal(70000u, read.m_nCoinAmount);
        Assert.Equal(3u, read.arrayEquipItems[0].m_nEquipID);
        Assert.Equal(new string('é', 37), read.arrayEquipItems[0].m_nUniqueID);
        Assert.Throws<EndOfStreamException>(() =>
            read.ReadFromStream(new CustomBinaryReader(new MemoryStream(sent.buildPacket()[5..^9])))
        );
        Assert.Equal(new byte[9000], GZipHelper.Depress(GZipHelper.Press(new byte[9000])));
    }

    [Fact]
    public void What_a_server_says_counts_as_a_whole_or_not_at_all()
    {
        Table("Skill_slotout", "GroupID  LevelLimit\n101  9");
        Save.mSaveData.mCardData.Clear();
        int answers = 0;
        Save.DoLogin_Start(() => answers++);
        var reply = new CRespUserLoginPacket
        {
            m_nUserRawId = 77,
            m_nCoins = 900,
            m_nDiamonds = 8,
            m_nLevel = 3,
            m_arrayRestoreData = [new()],
            m_arrayEquipData =
            [
                new() { m_nEquipID = 101, m_nLevel = 4 },
                new()
                {
                    m_nEquipID = 1020101,
                    m_nRowID = 5,
                    m_nLevel = 1,
                },
                new() { m_nEquipID = 555 },
            ],
        };
        Save.DoLoginCallBack(reply, () => answers++);
        Assert.Equal(2, answers);
        Assert.Equal(100, Save.GetGold());
        Assert.Equal(0ul, Save.GetServerUserID());
        reply.m_arrayRestoreData = [new() { m_nMin = 70 }, new() { m_nMin = 1 }, new(), new() { m_nMin = 4 }, new()];
        Save.DoLoginCallBack(reply, null);
        Assert.Equal(900, Save.GetGold());
        Assert.Equal(70, Save.GetKey());
        Assert.Equal(3, Save.GetLevel());
        Assert.Equal(77ul, Save.GetServerUserID());
        Assert.Equal(4, Save.UserInfo_GetAdKeyCount());
        Assert.Equal(4, Save.GetCardByID(101)!.level);
        Assert.Equal(1020101, Assert.Single(Save.mEquip.list.Values).EquipID);
        Start();
        Assert.Equal(900, Save.GetGold());
        Assert.Equal(8, Save.GetDiamond());
    }

    // ---- a run that goes on

    [Fact]
    public void A_run_goes_on_after_a_kill_with_all_it_had_and_only_for_its_player()
    {
        GameLogic.BattleData.SetMode(GameMode.eLevel, BattleSource.eWorld);
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        Save.BattleIn_Init();
        Save.BattleIn_UpdateTmxID("Main_N01");
        Save.BattleIn_UpdateRoomID(4);
        Save.BattleIn_UpdateHP(55);
        Save.BattleIn_UpdateSkill(1001);
        Save.BattleIn_UpdateLevelUpSkills(2, [7, 8]);
        Save.BattleIn_AddEquip(new() { EquipID = 1010101, Count = 1 });
        Save.SetSkillRefreshCount();
        Settle();
        GameLauncher.Instance.curLevelModel = LevelModel.Normal;

        Start(killed: true);
        Assert.True(Save.BattleIn_GetIn());
        Assert.Equal(4, Save.BattleIn_GetRoomID());
        Assert.Equal(55, Save.BattleIn_GetHP());
        Assert.Equal(1010101, Save.BattleIn!.equips.Single().EquipID);
        Assert.Equal([7, 8], Save.BattleIn_GetLevelUpSkills()!);
        Save.BattleIn_Check();
        Assert.Equal(LevelModel.Hero, GameLauncher.Instance.curLevelModel);
        Save.BattleIn_Init();
        Assert.Equal(1, Save.GetSkillRefreshCount());

        Save.BattleIn!.serveruserid = 5;
        Save.BattleIn!.Refresh();
        Settle();
        Assert.False(Start(killed: true).BattleIn_GetIn());
        Assert.Equal(1, Save.BattleIn_GetLevel());
        Assert.Equal("", Save.BattleIn_GetTmxID());
        Assert.Null(Save.BattleIn_GetLevelUpSkills());
        Save.BattleIn_Init();
        Assert.Equal(0, Save.GetSkillRefreshCount());
    }

    // ---- camp, corps, mail

    [Fact]
    public void The_corps_rises_a_level_at_a_time_and_breaks_through_every_tenth()
    {
        Table("Mercenary_Mercenary", "id  needExp\n9  100\n10  100\n11  100");
        Facade.Instance.RegisterMediator(new Mediator(nameof(MercenaryLevelUpMediator))); // this player has no panels
        Save.SetMercenaryLevel(9);
        Save.AddUserMercenaryExp(350);
        var user = Save.GetUserInfo();
        Assert.Equal(10, user.MercenaryLevel);
        Assert.Equal(250, user.MercenaryExp);
        Save.AddUserMercenaryExp(0);
        Assert.Equal(10, user.MercenaryLevel);
        Assert.True(Save.CheckNeedBreak());
        Save.MercenaryBreak();
        Assert.Equal(11, user.MercenaryLevel);
        Assert.Equal(150, user.MercenaryExp);
    }

    [Fact]
    public void Mail_comes_once_stands_in_order_and_never_turns_into_coins()
    {
        var box = Save.Mail;
        void Add(string id, ulong at, bool read) =>
            box.AddMail(
                new()
                {
                    m_nMailID = id,
                    m_i64PubTime = at,
                    IsReaded = read,
                }
            );
        Add("12", 100, false);
        Add("9", 300, true);
        Add("30", 200, false);
        Add("9", 1, false);
        Assert.Equal(["30", "12", "9"], box.list.Select(mail => mail.m_nMailID));
        Assert.Equal(30ul, box.mLastMailID);
        Assert.Equal(2, box.GetRedCount());

        const string answer =
            """{"data":[{"id":"40","title":"Hi_there","content":"a_2_5_9999_9999","value":"{\"data\":[\"1_1_5\"]}"},{"id":"41","content":"no value"},5]}""";
        box.GetMailInfo(answer);
        var mail = box.list.Find(one => one.m_nMailID == "40")!;
        Assert.Equal("Hi", mail.m_strTitle);
        Assert.Equal("a_2_5_9999_9999", mail.m_strContent);
        Assert.Equal(0, mail.m_nCoins);
        Assert.Equal("1_1_5,", mail.m_strReward);
        Assert.Equal(4, box.list.Count);
        box.MailGot(mail);
        box.GetMailInfo(answer);
        box.GetMailInfo("no json");
        box.GetMailInfo("");
        box.NPCAndServerSendMail("50_t_c_2_0_99999_0_", "");
        Assert.Equal(3, box.list.Count);
    }

    [Fact]
    public void Videos_give_their_reward_or_say_why_not()
    {
        var heard = new List<string>();
        void Ask(AdPlayResultCode code, PushType type = PushType.Video)
        {
            VyrSDK.push = new AnsweringPush(type, code);
            Save.ShowAdAndVideo(-1, () => heard.Add("yes"), () => heard.Add("no"));
        }
        Save.ShowAdAndVideo(-1, () => heard.Add("desktop"));
        using (new LocalLibrary().Register())
        {
            Ask(AdPlayResultCode.Success);
            Ask(AdPlayResultCode.SkippedForVip);
            Ask(AdPlayResultCode.LimitReached);
            Ask(AdPlayResultCode.Unknown);
            Ask(AdPlayResultCode.Success, PushType.AD);
            Save.GetBuyVipTime = Save.GetSeverTime();
            Ask(AdPlayResultCode.LimitReached);
        }
        Assert.Equal(["desktop", "yes", "yes", "no", "no", "yes"], heard);
    }

    sealed class AnsweringPush(PushType type, AdPlayResultCode code) : Push
    {
        public override void ShowAdAndVideo(int position, AdResultCallback? callback) =>
            callback!(false, type, code, 0);
    }
}
