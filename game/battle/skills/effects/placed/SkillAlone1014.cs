namespace Kilnheart;

/// <summary>
/// Hot soles: a trail of patches that debuff, made of the objects of this class's name. Args: distance between two,
/// their life.
/// </summary>
public class SkillAlone1014 : SkillAloneBase
{
    const float FollowerLingerSeconds = 5;

    readonly List<SkillAloneGoodCtrlBase> mList = [];
    Action<SkillAloneGoodCtrlBase> forget = null!;

    /// <summary>The dust at the actor's heels.</summary>
    Node good = null!;
    float createdis;
    float currentdis;
    float patchSeconds;

    protected override void OnInstall()
    {
        createdis = IntervalArg(0);
        patchSeconds = IntervalArg(1);
        forget = patch => mList.Remove(patch);
        good = SkillObjects.Take(ClassID + "Effect");
        good.Get<AutoDespawn>()!.On = false;
        good.Active = false;
        m_Entity.Event_PositionBy += OnPositionBy;
        AtEveryDoor(OnGotoNextRoom);
    }

    protected override void OnUninstall()
    {
        m_Entity.Event_PositionBy -= OnPositionBy;
        if (!good.Exists())
            return;
        good.Active = true;
        var despawn = good.Get<AutoDespawn>()!;
        despawn.SetDespawnTime(FollowerLingerSeconds);
        despawn.On = true;
    }

    void OnPositionBy(Vector3 offset)
    {
        good.Position = m_Entity.position;
        good.Active = true;
        currentdis += offset.Length();
        if (currentdis < createdis)
            return;
        currentdis -= createdis;
        CreateOne();
    }

    void CreateOne()
    {
        if (Place(m_Entity.position)?.Get<SkillAloneGoodCtrlBase>() is not { } patch)
            return;
        patch.Init(m_Entity, this, patchSeconds);
        patch.OnGoodDeInit = forget;
        mList.Add(patch);
    }

    void OnGotoNextRoom(RoomGenerateBase.Room room)
    {
        good.Active = false;
        mList.ForEach(static patch => patch.DeInit());
        mList.Clear();
    }
}

// The same trail with other objects and debuffs.
/// <summary>Sand, which slows.</summary>
public sealed class SkillAlone1013 : SkillAlone1014;

/// <summary>Oil, which softens.</summary>
public sealed class SkillAlone1045 : SkillAlone1014;

/// <summary>Cold feet: frost.</summary>
public sealed class SkillAlone1047 : SkillAlone1014;

/// <summary>Smelly feet: poison.</summary>
public sealed class SkillAlone1048 : SkillAlone1014;

/// <summary>Carpet slippers: sparks.</summary>
public sealed class SkillAlone1055 : SkillAlone1014;

/// <summary>Honey, which slows attacks.</summary>
public sealed class SkillAlone1056 : SkillAlone1014;

/// <summary>Marbles, which stun.</summary>
public sealed class SkillAlone1075 : SkillAlone1014;

/// <summary>Flour, which makes monsters miss.</summary>
public sealed class SkillAlone1077 : SkillAlone1014;

/// <summary>Tacks, which hurt.</summary>
public sealed class SkillAlone1080 : SkillAlone1014;
