using Engine.Drawing;

namespace Kilnheart;

/// <summary>Short texts that rise over everything and fade: answers to what can't be done now.</summary>
public sealed class TipsUIManager : CInstance<TipsUIManager>
{
    const string Path = "Game/UI/TipsUIOne";
    readonly Dictionary<string, TipsUICtrl> mList = [];

    public TipsUICtrl? Show(string value) => Show(value, Colour.White);

    /// <summary>The text of this id, in the player's language.</summary>
    public void ShowText(string tid) => Show(Say(tid));

    public void Show(ETips type, params string[] args) => Show(type, Colour.White, args);

    public void Show(ETips type, Colour color, string[] args) => Show(Say(type.ToString(), args), color);

    /// <summary>In the colour of the potion's quality.</summary>
    public void ShowPotion(int id, int quality) => Show(Say($"药水效果描述{id}"), LocalSave.QualityColors[quality]);

    /// <summary>
    /// The answer to a refused request. type: what it would have paid with (1 gold, 2 diamonds, 3 keys).
    /// </summary>
    public void ShowCode(ushort errorcode, int type)
    {
        ETips? tip = (errorcode, type) switch
        {
            (1, 1) => ETips.Tips_MailAlreadyGot,
            (1, _) => ETips.Tips_NetError,
            (8, 1) => ETips.Tips_GoldNotEnough,
            (8, 2) => ETips.Tips_DiamondNotEnough,
            (8, 3) => ETips.Tips_KeyNotEnough,
            (8, _) => null,
            _ => Enum.IsDefined((ETips)errorcode) ? (ETips)errorcode : ETips.Tips_NetError,
        };
        if (tip is { } one)
            Show(one);
    }

    /// <summary>One that is there already with this text plays anew, as it is.</summary>
    TipsUICtrl? Show(string value, Colour color)
    {
        SoundUIType.eNotice.Play();
        if (mList.TryGetValue(value, out var there) && there.Exists())
        {
            there.Node.Active = true;
            there.Node.ToLast();
            there.Init();
            return there;
        }
        if (Take() is not { } made)
            return null;
        mList[value] = made;
        made.Init(value, color);
        return made;
    }

    /// <summary>At a height of its own, without any motion, for a second.</summary>
    public void Show(string value, float y)
    {
        if (Take() is not { } made)
            return;
        SoundUIType.eNotice.Play();
        made.Node.Position = new(GameLogic.Width / 2, y, 0);
        made.InitNotAni(value);
    }

    // A place without a run has no pool: tips are needed there too.
    static TipsUICtrl? Take()
    {
        if ((GameLogic.EffectGet(Path) ?? ResourceManager.Load<Engine.Assets.Template>(Path)?.Make()) is not { } tip)
            return null;
        GameTools.SetParentNormal(tip, GameNode.m_TipsUI);
        return tip.Get<TipsUICtrl>();
    }

    public void Cache(Node tip) => tip.Active = false;

    public void Clear() { }
}
