namespace Kilnheart;

/// <summary>Matryona the Great takes four steps and shoots. She splits in two.</summary>
public sealed class AI5018 : AIBase
{
    protected override void OnInit() =>
        Add(Times(4, () => new AIMove1034(m_Entity)), GetActionWait(500), GetActionAttackSpecial(5038, rotate: false));

    protected override void OnDeadBefore() => Divide(3061, 2);
}
