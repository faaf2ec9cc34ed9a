using Engine.Drawing;

namespace Kilnheart;

/// <summary>A line of chat: the ids of a name and of what is said.</summary>
/// <param name="Name">Empty for a line that tells what happened; its text is then shown as it is.</param>
public sealed record CampLine(LocalSave.CampRoleOne? Person, string Name, string Text)
{
    /// <summary>From a camp's log, where a line is the ids of a name and of a text with a colon between them.</summary>
    public static CampLine Parse(string stored)
    {
        if (stored.Split(':', 2) is not [var name, var text])
            return new CampLine(null, "", stored);
        var person = LocalSave.Instance.mCampRoleData.mList.Values.FirstOrDefault(one => one.Name == name);
        return new CampLine(person, name, text);
    }

    public static Sprite? FaceOf(LocalSave.CampRoleOne person) => SpriteManager.GetCharUI($"Camp_{person.IconName[0]}");
}
