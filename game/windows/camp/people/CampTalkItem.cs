using Engine.Interface;

namespace Kilnheart;

/// <summary>A line of chat beside the face of whoever said it. It grows with its text.</summary>
public sealed class CampTalkItem : Component
{
    const char NoBreakSpace = '\u00a0';
    const float LeastHeight = 60;

    public Image Face = null!;
    public Label Text = null!;

    CampLine? shown;

    public void Init(CampLine line)
    {
        shown = line;
        Face.Node.Active = line.Person != null;
        if (line.Person != null)
            Face.Sprite = CampLine.FaceOf(line.Person);
        ShowText(line.Name == "" ? line.Text : Spoken(line));
    }

    /// <summary>In the language of now. A line that nobody says is taken for the id of a text.</summary>
    public void RefreshTxt()
    {
        if (shown != null)
            ShowText(shown.Name == "" ? Say(shown.Text) : Spoken(shown));
    }

    string Spoken(CampLine line) => JoinWords(WithValue($"<color=#2976c9>{Say(line.Name)}</color>"), Say(line.Text));

    void ShowText(string text)
    {
        Text.Text = text;
        Node.Rect!.Size = Node.Rect.Size with { Y = Math.Max(LeastHeight, Text.PreferredHeight) };
    }

    /// <summary>
    /// No space of the result breaks, so that a script without spaces begins right behind the name. Where a word
    /// would be cut in two, a new row begins before it.
    /// </summary>
    string JoinWords(string speaker, string said)
    {
        string rows = "";
        string row = speaker.Replace(' ', NoBreakSpace);
        foreach (string word in said.Split(' '))
        {
            string longer = row + NoBreakSpace + word;
            if (Fits(longer) || !Fits(word))
            {
                row = longer;
                continue;
            }
            rows += row + "\n";
            row = word;
        }
        return rows + row;
    }

    bool Fits(string row)
    {
        Text.Text = row;
        return Text.PreferredWidth <= Text.Rect.Width;
    }
}
