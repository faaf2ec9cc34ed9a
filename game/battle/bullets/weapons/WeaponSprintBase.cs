namespace Kilnheart;

/// <summary>The owner dashes straight ahead during every wind-up. The shot ends the dash, finished or not.</summary>
/// <param name="distance">Length of the dash in units.</param>
/// <param name="delaytime">Seconds from the start of the wind-up to the start of the dash.</param>
/// <param name="updatetime">Seconds that the dash lasts.</param>
public class WeaponSprintBase(float distance = 2, float delaytime = .4f, float updatetime = .1f) : WeaponBase
{
    /// <summary>The warning reaches this far beyond the dash, as the blow does.</summary>
    const float BlowReach = 1.2f;

    BulletRedLineCtrl? warning;
    bool bStart;
    double starttime;
    Vector3 way;

    /// <summary>How much of the dash is done, from 0 to 1.</summary>
    protected float Progress { get; private set; }

    protected virtual float DashLength => distance;

    /// <summary>After each step of the dash, with its length.</summary>
    protected virtual void OnUpdateMove(float currentdis) { }

    protected override void OnInstall()
    {
        bStart = false;
        OnAttackStartStartAction += Arm;
        OnAttackStartEndAction += Disarm;
    }

    protected override void OnUnInstall() => Disarm();

    void Arm()
    {
        bStart = true;
        Progress = 0;
        starttime = Age + delaytime;
        way = Utils.GetDirection(Facing) * DashLength;
        ShowWarning();
    }

    protected virtual void Disarm()
    {
        bStart = false;
        HideWarning();
    }

    void ShowWarning()
    {
        warning ??= BulletRedLineCtrl.Take();
        warning.Place(m_Entity.position, Facing);
        warning.SetLine(true, MathF.Min(DashLength + BlowReach, warning.DistanceToWall(false, 0)));
    }

    void HideWarning()
    {
        GameLogic.EffectCache(warning?.Node);
        warning = null;
    }

    protected override void OnUpdate()
    {
        if (!bStart || Age <= starttime)
            return;
        HideWarning();
        float percentbefore = Progress;
        Progress = MathQel.Clamp01((float)(Age - starttime) / updatetime);
        bStart = Progress < 1;
        var step = way * (Progress - percentbefore);
        m_Entity.SetPositionBy(step);
        OnUpdateMove(step.Length());
    }
}

/// <summary>Bread oven: a short dash, twice as long for an elite.</summary>
public class Weapon1014 : WeaponSprintBase
{
    protected override float DashLength => m_Entity.IsElite ? 4 : 2;
}

/// <summary>Angry stockpot: a short dash, twice as long for an elite.</summary>
public sealed class Weapon1015 : Weapon1014;

/// <summary>Nutcracker: a dash of 4 units, 0.4 s after the wind-up has begun.</summary>
public sealed class Weapon1044() : WeaponSprintBase(distance: 4);

/// <summary>Sir Cockerel: a dash of 7 units, 0.8 s after the wind-up has begun.</summary>
public sealed class Weapon1091() : WeaponSprintBase(distance: 7, delaytime: .8f, updatetime: .2f);

/// <summary>The Great Kiln: a dash of 10 units, 0.4 s after the wind-up has begun.</summary>
public sealed class Weapon5032() : WeaponSprintBase(distance: 10);

/// <summary>The Great Kiln: a dash of 8 units, 0.2 s after the wind-up has begun.</summary>
public sealed class Weapon5033() : WeaponSprintBase(distance: 8, delaytime: .2f);

/// <summary>The Smith: a dash of 3.5 units, 0.2 s after the wind-up has begun.</summary>
public sealed class Weapon5041() : WeaponSprintBase(distance: 3.5f, delaytime: .2f);

/// <summary>The Smith: a dash of 5 units, 0.2 s after the wind-up has begun.</summary>
public sealed class Weapon5042() : WeaponSprintBase(distance: 5, delaytime: .2f);

/// <summary>The Borer: a dash of 7 units, 0.5 s after the wind-up has begun.</summary>
public sealed class Weapon5070() : WeaponSprintBase(distance: 7, delaytime: .5f);

/// <summary>Sir Xiphias: a dash of 7 units, 0.3 s after the wind-up has begun.</summary>
public sealed class Weapon5097() : WeaponSprintBase(distance: 7, delaytime: .3f, updatetime: .25f);

/// <summary>Sir Xiphias: a dash of 8 units, 0.55 s after the wind-up has begun.</summary>
public sealed class Weapon5098() : WeaponSprintBase(distance: 8, delaytime: .55f);

/// <summary>Sir Xiphias: a dash of 10 units, 0.7 s after the wind-up has begun.</summary>
public sealed class Weapon5099() : WeaponSprintBase(distance: 10, delaytime: .7f, updatetime: .15f);
