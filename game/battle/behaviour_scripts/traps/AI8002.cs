namespace Kilnheart;

/// <summary>A stone face that spits three shots to the left whenever the hero steps on a button.</summary>
public class AI8002 : AIBase
{
    const int Bullet = 4003;
    const int Shots = 3;
    const float ShotSeconds = .2f;

    readonly ActionBasic action = new();

    protected virtual float BulletAngle => 270;

    protected override void OnInit()
    {
        action.Init();
        GameLogic.Map.Event_Button1101 += OnAttack;
    }

    protected override void OnAIDeInit()
    {
        action.DeInit();
        GameLogic.Map.Event_Button1101 -= OnAttack;
    }

    void OnAttack()
    {
        m_Entity.m_AttackCtrl.SetRotate(BulletAngle);
        CreateBullet();
        for (int i = 1; i < Shots; i++)
            action.AddActionWaitDelegate(ShotSeconds, CreateBullet);
    }

    void CreateBullet() => m_Entity.Shoot(Bullet, m_Entity.m_Body.LeftBullet.Position, BulletAngle);
}
