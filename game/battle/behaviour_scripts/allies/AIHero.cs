namespace Kilnheart;

/// <summary>An opponent that plays like a hero: twice in three times it moves, otherwise it shoots.</summary>
public sealed class AIHero : AIBase
{
    const int BowWeapon = 1001;

    protected override void OnInit() =>
        Add(OneOf((20, new AIMoveHeroChallenge(m_Entity)), (10, GetActionAttack(BowWeapon))));
}
