using Engine.Assets;

namespace Kilnheart;

public partial class EntityBase
{
    const int HelperShooterId = 1801;
    const int MostHelperShooters = 10;
    const int MostPartBodiesOfAKind = 8;

    /// <summary>Where pets that walk keep themselves, seen from their owner.</summary>
    static readonly Vector3[] mBabyGroundPos =
    [
        new(-2, 0, 0),
        new(-1.5f, 0, -1.5f),
        new(0, 0, -1.5f),
        new(1.5f, 0, -1.5f),
        new(2, 0, 0),
    ];

    readonly List<(int SkillId, object[] Args)> mBabySkillIds = [];
    readonly List<long> mBabyArgs = [];
    readonly Dictionary<int, int> mPartBodyList = [];
    int mBabyGroundIndex;
    bool cloningBabies;

    /// <summary>Notes a skill that has brought a pet.</summary>
    public void AddBabySkillID(int skillId, object[] args) => mBabySkillIds.Add((skillId, args));

    public void RemoveBabySkillID(int skillId) =>
        mBabySkillIds.Remove(mBabySkillIds.Find(pet => pet.SkillId == skillId));

    /// <summary>Gives every pet a twin.</summary>
    public void BabiesClone()
    {
        // Each twin notes its skill too, and that skill may itself ask for twins: neither is cloned in turn.
        if (cloningBabies)
            return;
        cloningBabies = true;
        foreach (var (skillId, args) in mBabySkillIds.ToArray())
            AddSkillOverLying(skillId, args);
        cloningBabies = false;
    }

    public void SetBabyArgs(long value) => mBabyArgs.Add(value);

    public long GetBabyArgs(int index)
    {
        if (index >= 0 && index < mBabyArgs.Count)
            return mBabyArgs[index];
        SdkManager.Bugly_Report("EntityBase_Baby", Utils.FormatString("GetBabyArgs[{0}] is out of range.", index));
        return 0;
    }

    /// <summary>Hands out the next place on the ground.</summary>
    public int GetBabyGroundIndex() => mBabyGroundIndex++;

    public Vector3 GetBabyGroundPos(int index) => mBabyGroundPos[Math.Max(0, index) % mBabyGroundPos.Length];

    /// <summary>Calls an ally for some seconds, or with 0 for good. None while too many of its kind are about.</summary>
    public EntityPartBodyBase? CreatePartBody(int id, Vector3 pos, float time)
    {
        int alive = mPartBodyList.GetValueOrDefault(id);
        if (alive >= (id == HelperShooterId ? MostHelperShooters : MostPartBodiesOfAKind))
            return null;
        if (!IsKnown(id))
            return null;
        var node = Template.Make("Game/PartBody/PartBodyNode" + id, GameNode.m_Battle);
        if (node?.Get<EntityPartBodyBase>() is not { } ally)
            return null;
        mPartBodyList[id] = alive + 1;
        ally.Node.LocalPosition = pos;
        ally.SetParent(this);
        ally.Init(id);
        if (time > 0)
            ally.SetAliveTime(time);
        ally.OnRemoveEvent = OnPartBodyRemove;
        return ally;
    }

    void OnPartBodyRemove(int id) => mPartBodyList[id]--;
}
