namespace Kilnheart;

/// <summary>Stands until it is ended from outside.</summary>
public sealed class AIMove1020(EntityBase entity) : AIMoveBase(entity)
{
    protected override void OnInitBase() { }
}
