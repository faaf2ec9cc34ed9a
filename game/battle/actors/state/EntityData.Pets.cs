namespace Kilnheart;

public sealed partial class EntityData
{
    int mBabyResistBulletCount;

    public List<EntityBabyBase> mBabies { get; } = [];

    /// <summary>Attribute texts that every pet of this actor gets.</summary>
    public List<string> mBabyAttributes { get; } = [];

    /// <summary>Skills that every pet of this actor learns.</summary>
    public List<int> mBabySkillIds { get; } = [];

    public void AddBaby(EntityBabyBase entity) => mBabies.Add(entity);

    public void RemoveBaby(EntityBabyBase entity) => mBabies.Remove(entity);

    public EntityBabyBase? GetBaby(int index) => mBabies.ElementAtOrDefault(index);

    public void AddBabyAttribute(string text)
    {
        mBabyAttributes.Add(text);
        BabyUpdateAttributes();
    }

    public void RemoveBabyAttribute(string text)
    {
        mBabyAttributes.Remove(text);
        BabyUpdateAttributes();
    }

    public void AddBabyLearnSkillId(int skillid)
    {
        mBabySkillIds.Add(skillid);
        mBabies.ForEach(static pet => pet.UpdateSkillIds());
    }

    public bool GetBabyResistBullet() => mBabyResistBulletCount > 0;

    /// <summary>While it is asked for, pets have bodies that stop bullets.</summary>
    public void Modify_BabyResistBullet(int count)
    {
        bool before = GetBabyResistBullet();
        mBabyResistBulletCount += count;
        if (GetBabyResistBullet() != before)
            foreach (var pet in mBabies)
                pet.SetCollider(!before);
    }

    void BabyUpdateAttributes() => mBabies.ForEach(static pet => pet.UpdateAttributes());
}
