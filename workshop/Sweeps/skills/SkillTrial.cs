using System.Numerics;
using Engine.Input;
using Kilnheart;
using Qel.Util;
using TableTool;

namespace Workshop;

/// <summary>
/// Situations in which a skill can show what it is good for. Each answers a number, and more is better for the hero. It
/// begins with a wounded hero who has just come through a door and stopped.
/// </summary>
public sealed class SkillTrial : IDisposable
{
    const int PlainPetSkill = 1060101;
    const int Victim = 3001;
    const int FoeBullet = 1201;
    const int BladeThatReturns = 8001;
    const int Blow = 40;

    /// <summary>To look at everything in every frame would take as long as the fight.</summary>
    const int FramesPerNote = 3;

    /// <summary>Longer than any debuff lasts.</summary>
    const float FadeSeconds = 7;

    static readonly int[] petEffects = [1001, 1030, 1060, 1062];

    /// <summary>Seen from the hero: a row ahead, its neighbours, and one in every other direction.</summary>
    static readonly Vector2[] crowd =
    [
        new(0, 2.5f),
        new(0, 4),
        new(0, 6),
        new(1.5f, 2.5f),
        new(-1.5f, 2.5f),
        new(1, 4),
        new(-1, 4),
        new(3, 3),
        new(-3, 3),
        new(3.5f, 0),
        new(-3.5f, 0),
        new(0, -3.5f),
    ];

    readonly Arena arena;
    readonly List<EntityBase> dummies = [];
    long debuffedFrames;
    long healed;

    public SkillTrial(bool withPet, int hero = Heroes.Archer, int treasure = 0)
    {
        arena = new(new ArenaSetup { Hero = hero, Treasure = treasure });
        Data.ExcuteAttributes("HPMax", 10000);
        Hero.OnChangeHPAction += (_, _, _, change) => healed += Math.Max(0, change);
        Record = new(this);
        if (!withPet)
            return;
        Hero.AddSkillOverLying(PlainPetSkill);
        Pet.m_EntityData.ExcuteAttributes("Attack", 100);
        Wait(.1f); // it takes up its weapon
    }

    public FightRecord Record { get; }

    /// <summary>The hero, his pets and the dummies.</summary>
    public IEnumerable<EntityBase> Actors => [Hero, .. Data.mBabies, .. dummies];

    public EntityHero Hero => arena.Hero;
    public EntityData Data => Hero.m_EntityData;
    public EntityBase Pet => Data.mBabies[0];

    /// <summary>Damage to the dummies, and a point for every frame that one of them has carried a debuff.</summary>
    double Harm => dummies.Sum(dummy => dummy.m_EntityData.MaxHP - dummy.m_EntityData.CurrentHP) + debuffedFrames;

    public static bool NeedsPet(Skill_skill skill) => IsForPets(skill) || skill.Effects.Any(petEffects.Contains);

    public EntityBase HolderOf(Skill_skill skill) => IsForPets(skill) ? Pet : Hero;

    public SkillBase? Begin(Skill_skill? skill)
    {
        Record.Begin();
        Data.CurrentHP = Data.MaxHP / 4;
        var installed = skill == null ? null : HolderOf(skill).AddSkillAttribute(skill.SkillID);
        Hero.ChangeHP(null, -1);
        PassDoor();
        Hold(Keys.W, seconds: .1f);
        Hero.SetPosition(Arena.HeroPlace);
        return installed;
    }

    public void Wait(float seconds)
    {
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            arena.Game.Step();
            debuffedFrames += dummies.Sum(dummy => dummy.Buffs?.Count ?? 0);
            if (frame % FramesPerNote == 0)
                Record.Note();
        }
    }

    public void Dispose() => arena.Dispose();

    public double Shooting() => ShootAt(crowd);

    /// <summary>So many that some are lucky even if that is rare.</summary>
    public double LuckyShots()
    {
        arena.HeroShoots = true;
        Place(crowd);
        Wait(60);
        return Harm;
    }

    public double ShootingFar() => ShootAt(new Vector2(0, 10));

    public double ThrowingBlades()
    {
        Hero.ChangeWeapon(BladeThatReturns);
        return ShootAt(crowd);
    }

    /// <summary>Nothing but a shot that comes back off the far wall can hit the one behind.</summary>
    public double ShootingAtWall()
    {
        Place(new Vector2(0, -3));
        GameLogic.Release.Bullet.CreateBulletInternal(Hero, 1000, Hero.position + Vector3.UnitY, 0, clear: false);
        Wait(3);
        return Harm;
    }

    /// <summary>Monsters that can be knocked back.</summary>
    public double Pushing()
    {
        Place(crowd);
        dummies.ForEach(dummy => dummy.SetSuperArmor(false));
        return ShootAt();
    }

    public double Standing()
    {
        Place([.. crowd, new(1.4f, 0)]);
        Wait(8);
        return Harm;
    }

    /// <summary>Walks up to one monster. Two more step into its footprints, and one of them soon leaves again.</summary>
    public double Walking()
    {
        Place(new Vector2(0, 4.5f));
        Hold(Keys.W, seconds: 1.5f);
        Place(new(0, 1.5f), new(0, 3.2f));
        Wait(.1f);
        dummies[1].SetPosition(Hero.position + Vector3.UnitX * 4);
        Wait(FadeSeconds);
        return Harm;
    }

    public double Killing()
    {
        Place(crowd);
        Kill(count: 15);
        Wait(FadeSeconds);
        Kill(count: 1);
        Wait(FadeSeconds);
        return Harm;
    }

    /// <summary>Often enough to see with which chance an ally comes, and slowly, for not many may be there at once.</summary>
    public double CallingAllies()
    {
        Place(crowd);
        for (int i = 0; i < 60; i++)
        {
            Kill(count: 1);
            Wait(1);
        }
        return Harm;
    }

    /// <summary>Fires a power whenever it is ready, among many monsters.</summary>
    public void Using(Func<bool> fire, float seconds)
    {
        Place(crowd);
        for (double end = Updater.AliveTime + seconds; Updater.AliveTime < end; Wait(.1f))
            if (fire())
                Record.NoteUse();
    }

    public double Revenge()
    {
        TakeBlows();
        return Harm;
    }

    public double Enduring()
    {
        TakeBlows();
        return -arena.DamageToHero;
    }

    /// <summary>Takes blows, and dodges some, while it shoots back.</summary>
    public double Trading()
    {
        Data.ExcuteAttributes("MissRate% + 30");
        arena.HeroShoots = true;
        return Revenge();
    }

    public double UnderFire()
    {
        Place(new Vector2(0, 9));
        for (int i = 0; i < 20; i++)
        {
            FoeShot()!.mBulletTransmit.SetAttack(50);
            Wait(.7f);
        }
        return -arena.DamageToHero;
    }

    /// <summary>The seconds that a shot takes to reach the hero, who has just been hit.</summary>
    public double Warning()
    {
        Place(new Vector2(0, 9));
        Wait(.5f);
        GameLogic.SendHit_Body(Hero, dummies[0], -Blow);
        var shot = FoeShot()!;
        double start = Updater.AliveTime;
        while (shot.bInit && !shot.Ended && Updater.AliveTime - start < 5)
            Wait(1 / 60f);
        double seconds = Updater.AliveTime - start;
        Wait(FadeSeconds);
        GameLogic.SendHit_Body(Hero, dummies[0], -Blow);
        for (int i = 0; i < 20; i++)
        {
            FoeShot(heading: 0);
            Wait(.3f);
        }
        return seconds;
    }

    public double Healing()
    {
        for (int i = 0; i < 6; i++)
        {
            PassDoor();
            Wait(1.1f);
        }
        Hero.SetPosition(Arena.HeroPlace);
        ShootAt(crowd);
        Kill(count: 1);
        arena.HeroShoots = true;
        if (Data.mBabies.Count > 0)
            Wait(30);
        Data.ExcuteAttributes("HPRecover", 100);
        return healed;
    }

    public double Hearts()
    {
        Wait(61);
        return GameNode.m_Battle.GetAllBelow<FoodBase>().Count + healed;
    }

    public double Surviving()
    {
        arena.HeroSurvives = false;
        Hero.ChangeHP(null, -Data.MaxHP * 2);
        return Data.CurrentHP;
    }

    public double InstantKills()
    {
        Place([.. Enumerable.Repeat(new Vector2(0, 2), 300)]);
        foreach (var dummy in dummies.Where(dummy => dummy.m_EntityData.GetHeadShot()))
            Record.NoteHit(dummy, dummy.m_EntityData.CurrentHP);
        Record.Kills = dummies.Count;
        return Record.Hits.Count;
    }

    /// <summary>Skills from 1600000 on, and the lantern fish's own.</summary>
    static bool IsForPets(Skill_skill skill) => skill.SkillID is >= 1600000 or 1100012;

    /// <summary>After a pause, one more shot: what it leaves behind lasts as long as it should.</summary>
    double ShootAt(params Vector2[] places)
    {
        Place(places);
        arena.HeroShoots = true;
        Wait(14);
        arena.HeroShoots = false;
        Wait(FadeSeconds);
        arena.HeroShoots = true;
        int attacks = Record.Attacks;
        for (double end = Updater.AliveTime + FadeSeconds; Record.Attacks == attacks && Updater.AliveTime < end; )
            Wait(1 / 60f);
        arena.HeroShoots = false;
        Wait(FadeSeconds);
        PassBy();
        return Harm;
    }

    /// <summary>A monster that stands near the hero for a moment only.</summary>
    void PassBy()
    {
        Place(new Vector2(1, 1));
        Wait(.6f);
        dummies[^1].SetPosition(Hero.position + Vector3.UnitZ * 9);
        Wait(FadeSeconds);
    }

    void Place(params Vector2[] offsets)
    {
        foreach (var offset in offsets)
        {
            var dummy = arena.SpawnDummy(offset.X, Arena.HeroPlace.Z + offset.Y);
            dummy.OnChangeHPAction += (_, _, _, change) => Record.NoteHit(dummy, -change);
            dummies.Add(dummy);
        }
        Record.Note();
    }

    void Kill(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var victim = arena.Spawn(Victim, x: .7f, z: 0);
            victim.bCall = true; // it drops nothing, so no level-up interrupts
            arena.Kill(victim);
            Record.Kills++;
            Wait(.3f);
        }
    }

    void TakeBlows()
    {
        Place(crowd);
        for (int i = 0; i < 30; i++)
        {
            Wait(.55f);
            GameLogic.SendHit_Body(Hero, dummies[0], -Blow);
        }
        Wait(FadeSeconds);
        GameLogic.SendHit_Body(Hero, dummies[0], -Blow);
        Wait(FadeSeconds);
    }

    BulletBase? FoeShot(float heading = 180) =>
        GameLogic.Release.Bullet.CreateBullet(dummies[0], FoeBullet, Hero.position + new Vector3(0, 1, 4), heading);

    void PassDoor() => GameLogic.Room!.GoToSelectDoor(1, ArenaSetup.BareRoom);

    void Hold(Keys key, float seconds)
    {
        Controls.PressKey(key);
        Wait(seconds);
        Controls.ReleaseKey(key);
        arena.Game.Step(3);
    }
}
