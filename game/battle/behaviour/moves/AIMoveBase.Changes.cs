namespace Kilnheart;

// What a move may change on its actor. Each change is noted, and taken back at the end of the run.
public abstract partial class AIMoveBase
{
    readonly List<(string State, string Clip)> replacedClips = [];
    readonly List<(string State, float Speed)> addedSpeeds = [];
    bool placed;

    /// <summary>Hits neither push nor interrupt it.</summary>
    protected bool SuperArmor
    {
        get;
        set
        {
            if (Changes(ref field, value))
                m_Entity.SetSuperArmor(value);
        }
    }

    protected bool ColliderOff
    {
        get;
        set
        {
            if (Changes(ref field, value))
                m_Entity.SetCollider(!value);
        }
    }

    protected bool BarHidden
    {
        get;
        set
        {
            if (Changes(ref field, value))
                m_Entity.ShowHP(!value);
        }
    }

    /// <summary>Also needed under the ground, since the floor hides nothing.</summary>
    protected bool BodyHidden
    {
        get;
        set
        {
            if (Changes(ref field, value))
                m_Entity.ShowMesh(!value);
        }
    }

    protected bool CrossesObstacles
    {
        get;
        set
        {
            if (Changes(ref field, value))
                m_Entity.SetObstacleCollider(!value);
        }
    }

    protected bool PassesActors
    {
        get;
        set
        {
            if (Changes(ref field, value))
                m_Entity.SetTrigger(value);
        }
    }

    protected bool SkillReversed
    {
        get;
        set
        {
            if (Changes(ref field, value))
                m_Entity.mAniCtrlBase.SetAnimationRevert(Skill, value);
        }
    }

    /// <summary>Lets a state play another clip; the empty name stands for its own.</summary>
    protected void UseClip(string state, string clip)
    {
        replacedClips.Add((state, m_Entity.m_AniCtrl.GetString(state)));
        m_Entity.m_AniCtrl.SetString(state, clip);
    }

    protected void AddClipSpeed(string state, float speed)
    {
        addedSpeeds.Add((state, speed));
        m_Entity.mAniCtrlBase.UpdateAnimationSpeed(state, speed);
    }

    /// <summary>Plays the skill state from its start, with this clip if one is named. Answers its length in seconds.</summary>
    protected float PlaySkill(string? clip = null)
    {
        if (clip != null)
            UseClip(Skill, clip);
        m_Entity.m_AniCtrl.SendEvent(Skill, force: true);
        return m_Entity.m_AniCtrl.GetAnimationTime(Skill);
    }

    /// <summary>Puts the actor anywhere, through all obstacles and at any height.</summary>
    protected void Place(Vector3 point)
    {
        placed = true;
        m_Entity.SetPosition(point);
    }

    protected void SetOnGround()
    {
        if (placed)
            m_Entity.SetPosition(Position.AtHeight(0));
        placed = false;
    }

    static bool Changes(ref bool state, bool value)
    {
        bool changes = state != value;
        state = value;
        return changes;
    }

    void RestoreActor()
    {
        SetOnGround();
        SuperArmor = false;
        ColliderOff = false;
        BarHidden = false;
        BodyHidden = false;
        CrossesObstacles = false;
        PassesActors = false;
        SkillReversed = false;
        for (int i = replacedClips.Count - 1; i >= 0; i--)
            m_Entity.m_AniCtrl.SetString(replacedClips[i].State, replacedClips[i].Clip);
        foreach (var (state, speed) in addedSpeeds)
            m_Entity.mAniCtrlBase.UpdateAnimationSpeed(state, -speed);
        replacedClips.Clear();
        addedSpeeds.Clear();
    }
}
