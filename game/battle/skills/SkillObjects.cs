namespace Kilnheart;

/// <summary>The pooled objects that skills and buffs put into the room.</summary>
public static class SkillObjects
{
    public const string Folder = "Game/SkillPrefab/";

    /// <summary>The object "SkillAlone" + name. A missing template ends the install of the effect that asks.</summary>
    public static Node Take(string name) =>
        GameLogic.EffectGet(Folder + "SkillAlone" + name)
        ?? throw new FormatException($"There is no skill object {name}.");

    /// <summary>Sends a buff to the sender's opponents among the monsters around an actor.</summary>
    public static void BuffAround(EntityBase centre, float range, EntityBase sender, int buffId)
    {
        // From the last to the first: a buff's first hit may take its victim, and others, off the list.
        var monsters = GameLogic.Entities.GetEntities();
        for (int i = monsters.Count - 1; i >= 0; i = Math.Min(i, monsters.Count) - 1)
        {
            var monster = monsters[i];
            bool isNear = monster != centre && Vector3.Distance(centre.position, monster.position) < range;
            if (isNear && monster.Node.ActiveInTree && !monster.GetIsDead() && !GameLogic.IsSameTeam(sender, monster))
                GameLogic.SendBuff(monster, sender, buffId);
        }
    }

    /// <summary>The opponent of the owner to whom a collider belongs, if there is one.</summary>
    public static EntityBase? OpponentOf(EntityBase? owner, Engine.Physics.Collider other)
    {
        if (!owner.Exists() || other.Node.Layer != LayerManager.Player)
            return null;
        var actor = EntityManager.GetEntityByChild(other.Node);
        return actor != null && !GameLogic.IsSameTeam(owner, actor) ? actor : null;
    }
}
