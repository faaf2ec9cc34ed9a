using System.Numerics;
using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Text;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>What a player would find wrong with an open window. The tests fail on it, and "./kiln show" prints it.</summary>
public static partial class WindowFindings
{
    /// <summary>Letters that have shrunk below this size, in layout units, can't be read on a small window.</summary>
    const float SmallestLetters = 16;

    /// <summary>Layout units by which things may touch or stand out.</summary>
    const float Slack = 4;

    /// <summary>Layout units that a text keeps from the sides of the screen.</summary>
    const float LeastMargin = 16;

    /// <summary>Layout units that a text keeps from the ends of the plate it lies on.</summary>
    const float LeastRim = 7;

    /// <summary>The faces of buttons that don't cost diamonds.</summary>
    static readonly List<Sprite?> otherPlates =
    [
        .. new[] { "green", "yellow", "purple" }.SelectMany(static colour =>
            new[] { Resources.Load<Sprite>($"UI/button-{colour}"), Resources.Load<Sprite>($"UI/small-button-{colour}") }
        ),
    ];

    static readonly string[] namesThatDecline = ["Refuse", "Cancel", "Quit", "Close"];

    /// <summary>Texts of buttons by which a player declines.</summary>
    static readonly string[] wordsThatDecline =
    [
        "恢复战斗取消",
        "popwindow_cancel",
        "拒绝",
        "返回",
        "点赞拒绝",
        "神秘商店关闭",
        "Save_Quit",
    ];

    readonly record struct Box(Vector2 Low, Vector2 High)
    {
        public bool Overlaps(Box other)
        {
            var shared = Vector2.Min(High, other.High) - Vector2.Max(Low, other.Low);
            return shared.X > Slack && shared.Y > Slack;
        }

        /// <summary>One stands so closely above the other that its tails reach the other's outline.</summary>
        public bool Touches(Box other)
        {
            const float LeastDistance = 5;
            var shared = Vector2.Min(High, other.High) - Vector2.Max(Low, other.Low);
            return shared.X > Slack && shared.Y > -LeastDistance;
        }

        public bool Holds(Box other) =>
            Low.X <= other.Low.X && Low.Y <= other.Low.Y && High.X >= other.High.X && High.Y >= other.High.Y;

        public bool IsOnScreen =>
            Low.X >= -Slack
            && Low.Y >= -Slack
            && High.X <= Canvas.Screen.X + Slack
            && High.Y <= Canvas.Screen.Y + Slack;
    }

    public static List<string> Of(Node window)
    {
        var labels = window.GetAllBelow<Label>().FindAll(label => label.Text != "" && IsSeen(label.Node));
        return
        [
            .. labels.SelectMany(OfLabel),
            .. Overlaps(labels),
            .. CoveredByMarks(window),
            .. window.GetAllBelow<RedNodeOneCtrl>().SelectMany(badge => OfBadge(badge, labels)),
            .. window.GetAllBelow<TapToCloseCtrl>().SelectMany(hint => UnderHint(hint, labels)),
            .. labels
                .FindAll(HidesDot)
                .Select(static label => $"{Name(label)} touches the dot of a bar that has just begun"),
            .. window.GetAllBelow<ButtonCtrl>().SelectMany(OfButton),
            .. window
                .GetAllBelow<ButtonCtrl>()
                .FindAll(IsLeftAtEdge)
                .Select(static button => $"The button {button.Node.Path} stands alone at an edge"),
            .. SwappedWords(window.GetAllBelow<ButtonCtrl>().FindAll(static button => button.Running)),
            .. window
                .GetAllBelow<ScrollView>()
                .FindAll(IsStuck)
                .Select(static list => $"{list.Node.Path} can't be scrolled"),
        ];
    }

    static IEnumerable<string> OfLabel(Label label)
    {
        var text = label.Laid;
        var room = label.Rect.Size;
        if (text.Size.X > room.X + 2 || text.Lines > 1 && text.Size.Y > room.Y + Slack)
            yield return $"{Name(label)} takes {text.Size}, and has {room}";
        if (!Scrolls(label.Node) && !LettersOf(label).IsOnScreen)
            yield return $"{Name(label)} leaves the screen";
        if (!Scrolls(label.Node) && MarginOf(label) < LeastMargin)
            yield return $"{Name(label)} stands {MarginOf(label):0} from the side of the screen";
        if (RimOf(label) < LeastRim)
            yield return $"{Name(label)} stands {RimOf(label):0} from the end of its plate";
        if (label.Node.Parent?.Get<Engine.Interface.Column>() is { } column && !Holds(column.Node, label))
            yield return $"{Name(label)} stands out of {column.Node.Path}";
        if (text.LetterSize * label.Node.WorldScale.Y < SmallestLetters && !IsCutOff(label))
            yield return $"{Name(label)} is too small to read: {text.LetterSize * label.Node.WorldScale.Y:0}";
        if (BreaksWord(label))
            yield return $"{Name(label)} is broken within a word";
        if (IsTextId(label.Text))
            yield return $"{Name(label)} is the id of a text, not the text";
        if (!label.Plain)
            foreach (string rule in Figures.Faults(label.Text, GameLogic.Hold!.Language.GetLanguageString()))
                yield return $"{Name(label)}: {rule}";
    }

    // The same text twice is a shadow or a highlight. A canvas of its own is a pop-up, which may cover the page, and a
    // list slides beneath what stands around it.
    static IEnumerable<string> Overlaps(List<Label> labels) =>
        labels
            .GroupBy(label => (label.Node.GetAbove<Canvas>(), label.Node.GetAbove<Mask>()))
            .SelectMany(static together => OverlapsWithin([.. together.Select(label => (label, LettersOf(label)))]));

    static IEnumerable<string> OverlapsWithin(List<(Label Label, Box Letters)> texts)
    {
        for (int i = 0; i < texts.Count; i++)
        for (int j = 0; j < i; j++)
            if (texts[i].Label.Text != texts[j].Label.Text && texts[i].Letters.Overlaps(texts[j].Letters))
                yield return $"{Name(texts[i].Label)} lies over {Name(texts[j].Label)}";
            else if (texts[i].Label.Text != texts[j].Label.Text && texts[i].Letters.Touches(texts[j].Letters))
                yield return $"{Name(texts[i].Label)} touches {Name(texts[j].Label)}";
    }

    /// <summary>The hint that closes a window stands free of what the window shows.</summary>
    static IEnumerable<string> UnderHint(TapToCloseCtrl closing, List<Label> labels)
    {
        if (!closing.child.ActiveInTree)
            yield break;
        var rect = closing.child.MakeRect();
        var hint = BoxOf(closing.child, rect.Low, rect.High);
        foreach (var label in labels)
            if (
                label != closing.Text_Content
                && PlateOf(label) is { } plate
                && plate.Overlaps(hint)
                && !plate.Holds(hint)
            )
                yield return $"{Name(label)} reaches under the hint that closes the window";
    }

    static IEnumerable<string> OfButton(ButtonCtrl button)
    {
        bool isShade = button.mType == ButtonCtrl.ButtonType.ButtonCtrl_Static;
        if (isShade || !button.Running || !IsSeen(button.Node))
            yield break;
        if (!button.HasAction)
            yield return $"The button {button.Node.Path} does nothing";
        var rect = button.Node.MakeRect();
        if (!Scrolls(button.Node) && !BoxOf(button.Node, rect.Low, rect.High).IsOnScreen)
            yield return $"The button {button.Node.Path} leaves the screen";
        if (
            otherPlates.Contains(button.Get<Image>()?.Sprite)
            && button.Node.GetAllBelow<GoldTextCtrl>().Exists(IsDiamonds)
        )
            yield return $"The button {button.Node.Path} costs diamonds, and isn't blue";
    }

    /// <summary>One button declines, and another one says so.</summary>
    static IEnumerable<string> SwappedWords(List<ButtonCtrl> buttons)
    {
        var liars = buttons.FindAll(static button =>
            button.Node.GetBelow<Label>() is { Text.Length: > 0 } words && Declines(button) != SaysNo(words)
        );
        if (liars.Exists(Declines) && !liars.TrueForAll(Declines))
            yield return $"The words of {string.Join(" and ", liars.Select(static button => button.Node.Path))} are swapped";
    }

    static bool Declines(ButtonCtrl button) =>
        namesThatDecline.Any(name => button.Node.Name.Contains(name, StringComparison.OrdinalIgnoreCase));

    static bool SaysNo(Label words) =>
        wordsThatDecline.Any(id => GameLogic.Hold!.Language.GetLanguageByTID(id) == words.Text);

    /// <summary>The others of its group are hidden, and it still stands where it made room for them.</summary>
    static bool IsLeftAtEdge(ButtonCtrl button)
    {
        var group = button.Node.Parent!;
        bool isPage = group.Get<MediatorCtrlBase>() != null;
        bool isCell = button.Node.GetAbove<ScrollRectBase>() != null; // a list begins at its edge
        bool hadNeighbours = group.Children.Count(static child => child.Get<ButtonCtrl>() != null) > 1;
        if (
            isPage
            || isCell
            || !hadNeighbours
            || !button.Running
            || group.Children.Any(child => child != button.Node && child.Active)
        )
            return false;
        var room = group.MakeRect();
        var rect = button.Node.MakeRect();
        var place = BoxOf(button.Node, rect.Low, rect.High);
        var whole = BoxOf(group, room.Low, room.High);
        return MathF.Abs(place.Low.X + place.High.X - whole.Low.X - whole.High.X) > Slack * 2;
    }

    /// <summary>Whether a text on a bar begins where the bar does: its fill begins there as a dot as wide as it is high.</summary>
    static bool HidesDot(Label label)
    {
        if (label.Node.Parent?.Get<Progress>() is not { } bar)
            return false;
        var rect = bar.Node.MakeRect();
        var start = BoxOf(bar.Node, rect.Low, rect.Low + new Vector2(rect.Height));
        return LettersOf(label).Overlaps(start);
    }

    static bool IsDiamonds(GoldTextCtrl price) =>
        price.Running && price.Image.Sprite == SpriteManager.GetUICommon("Currency_Diamond");

    /// <summary>There is more than the list shows, but the wheel and drags over it go elsewhere.</summary>
    static bool IsStuck(ScrollView list)
    {
        if (!list.Running || !list.Content.Exists() || !IsSeen(list.Node))
            return false;
        var view = list.Viewport!.MakeRect();
        var (low, high) = list.Content.MakeRect().BoundsIn(list.Viewport!);
        var hidden = high - low - view.Size;
        bool hasMore = list.Upright && hidden.Y > Slack || list.Across && hidden.X > Slack;
        var middle = list.Viewport!.ToWorldPoint(new Vector3(view.Low + view.Size / 2, 0)).AsVector2();
        return hasMore && Pointers.At(middle)?.IsInside(list.Node) != true;
    }

    // Some ids are words of a language themselves; nobody's language joins words with an underscore.
    static bool IsTextId(string text)
    {
        bool isKnownId = LocalModelManager.Instance.Language_lauguage.GetBeanById(text) != null;
        return isKnownId
            ? GameLogic.Hold!.Language.GetLanguageByTID(text) != text && !text.All(char.IsAsciiLetter) && !IsChinese
            : text.Contains('_') && !text.Contains(' ');
    }

    static bool IsChinese =>
        GameLogic.Hold!.Language.GetLanguage()
            is Engine.App.SystemLanguage.ChineseSimplified
                or Engine.App.SystemLanguage.ChineseTraditional
                or Engine.App.SystemLanguage.Japanese;

    static bool Scrolls(Node node) => node.GetAbove<Mask>() != null;

    /// <summary>Its mask leaves nothing of it, as of the small page beside the open one of a carousel.</summary>
    static bool IsCutOff(Label label)
    {
        if (label.Node.GetAbove<Mask>() is not { } mask)
            return false;
        var rect = mask.Node.MakeRect();
        return !LettersOf(label).Overlaps(BoxOf(mask.Node, rect.Low, rect.High));
    }

    /// <summary>A word is wider than its label. Languages without blanks break anywhere.</summary>
    static bool BreaksWord(Label label)
    {
        const char FirstAsianLetter = '\u2e80';
        if (label.Laid.Lines < 2 || !label.Look.Wrap)
            return false;
        float shrunk = label.Laid.LetterSize / label.Look.Size;
        return Tag()
            .Replace(label.Text, "")
            .Split(' ', '\n', '-', '/', '\\', '\u00ad')
            .Any(word => !word.Any(static letter => letter >= FirstAsianLetter) && WidthOf(word) > label.Rect.Width);

        float WidthOf(string word)
        {
            var alone = new Paragraph();
            alone.Set(word, label.Look);
            return alone.PreferredWidth * shrunk;
        }
    }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    /// <summary>What is left of the screen beside the text, at the narrower side.</summary>
    static float MarginOf(Label label)
    {
        var letters = LettersOf(label);
        return MathF.Min(letters.Low.X, Canvas.Screen.X - letters.High.X);
    }

    /// <summary>What is left of the plate beside the text, at the narrower end.</summary>
    static float RimOf(Label label)
    {
        if (label.Node.GetAbove<RedNodeOneCtrl>() != null) // a badge has a dot of its own, and lies over an edge
            return float.MaxValue;
        var letters = LettersOf(label);
        return PlateOf(label) is { } plate && plate.Overlaps(letters)
            ? MathF.Min(letters.Low.X - plate.Low.X, plate.High.X - letters.High.X)
            : float.MaxValue;
    }

    /// <summary>The nearest picture on which a text lies.</summary>
    static Box? PlateOf(Label label)
    {
        var plate = label.Node;
        while (plate != null && plate.Get<Image>() is not { Running: true, Sprite: not null })
            plate = plate.Parent;
        if (plate == null || plate.Get<Mask>() != null) // a list slides past its ends
            return null;
        var rect = plate.MakeRect();
        return BoxOf(plate, rect.Low, rect.High);
    }

    /// <summary>Whether a text stays between the head and the foot of its column. Beyond them it lies on the neighbours.</summary>
    static bool Holds(Node column, Label label)
    {
        var rect = column.MakeRect();
        var room = BoxOf(column, rect.Low, rect.High);
        var letters = LettersOf(label);
        return letters.Low.Y >= room.Low.Y - Slack && letters.High.Y <= room.High.Y + Slack;
    }

    static bool IsSeen(Node node)
    {
        if (node.WorldScale.Y == 0) // about to pop in
            return false;
        for (var above = node; above != null; above = above.Parent)
            if (above.Get<Engine.Interface.Group>() is { Opacity: < .1f })
                return false;
        return true;
    }

    static Box LettersOf(Label label)
    {
        var (low, high) = label.Laid.Bounds;
        return BoxOf(label.Node, label.Rect.Low + low, label.Rect.Low + high);
    }

    static Box BoxOf(Node node, Vector2 low, Vector2 high)
    {
        var from = node.ToWorldPoint(new Vector3(low, 0)).AsVector2();
        var to = node.ToWorldPoint(new Vector3(high, 0)).AsVector2();
        return new Box(Vector2.Min(from, to), Vector2.Max(from, to));
    }

    static string Name(Label label) => $"\"{label.Text}\" on {label.Node.Path}";
}
