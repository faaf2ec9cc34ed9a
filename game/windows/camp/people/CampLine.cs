using Engine.Drawing;

namespace Kilnheart;

/// <summary>A line of chat in the player's language.</summary>
/// <param name="Name">Of whoever says it; empty for a line that tells what happened.</param>
public sealed record CampLine(LocalSave.CampRoleOne? Person, string Name, string Text)
{
    /// <summary>From a camp's log, where a line is the ids of a name and of a text with a colon between them.</summary>
    public static CampLine Parse(string stored)
    {
        if (stored.Split(':', 2) is not [var name, var text])
            return new CampLine(null, "", stored);
        var person = LocalSave.Instance.mCampRoleData.mList.Values.FirstOrDefault(one => one.Name == name);
        return new CampLine(person, Camps.Say(name), Camps.Say(text));
    }

    public static Sprite? FaceOf(LocalSave.CampRoleOne person) => SpriteManager.GetCharUI($"Camp_{person.IconName[0]}");
}
