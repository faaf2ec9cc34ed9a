using Engine.Animation;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>Beside "UIPanel/ACommon/Figure": makes it the player's hero with the weapon that it wears.</summary>
public sealed class HeroFigure : Component
{
    const float WeaponScale = .8f;

    /// <summary>A weapon points where its hero looks; turned like this it shows its side.</summary>
    static readonly Quaternion broadside = Node.TurnOf(new(0, -60, 0));

    /// <summary>A clip of "ui/poses" that the hero holds; without one it stands idle.</summary>
    public string Pose = "";

    /// <summary>False: its owner says whom it shows.</summary>
    public bool IsPlayers = true;

    Node? figure;
    int shownHero;
    int shownWeapon;

    public ClipPlayer? Clips => figure?.Get<ClipPlayer>();

    protected override void Enabled()
    {
        if (IsPlayers)
            Refresh();
    }

    /// <summary>After the player has changed the hero or its weapon.</summary>
    public void Refresh()
    {
        var save = LocalSave.Instance;
        Show(save.GetRoleTransfer(save.CurRole), save.Equip_GetWeapon());
    }

    /// <param name="weapon">0 for empty hands.</param>
    public void Show(int hero, int weapon)
    {
        hero = ArabicTwins.BodyOf(hero);
        if (hero == shownHero && weapon == shownWeapon)
            return;
        shownHero = hero;
        shownWeapon = weapon;

        var before = figure ?? Node.Find("Body")!;
        figure = new Node("Body", Node) { LocalScale = before.LocalScale, LocalRotation = before.LocalRotation };
        before.Active = false;
        before.Destroy();
        var body = AddBody(figure, $"heroes/{hero}");
        if (weapon != 0)
            foreach (string hand in HandsOf(weapon))
                AddWeapon(body.Bone(hand), weapon);
        figure.Add<ClipPlayer>(clips =>
        {
            clips.Set = Pose == "" ? "bodies/hero" : "ui/poses";
            clips.First = Pose == "" ? "UI_idle" : Pose;
        });
    }

    static string[] HandsOf(int weapon) =>
        LocalModelManager.Instance.Weapon_weapon.GetBeanById(weapon)?.WeaponNode switch
        {
            1 => ["RightWeapon"],
            2 => ["LeftWeapon", "RightWeapon"],
            _ => ["LeftWeapon"],
        };

    static void AddWeapon(Node? hand, int weapon)
    {
        if (hand == null)
            return;
        var node = new Node("Weapon", hand) { LocalScale = new(WeaponScale), LocalRotation = broadside };
        AddBody(node, $"weapons/{weapon}");
    }

    static Body AddBody(Node node, string model) =>
        node.Add<Body>(body =>
        {
            body.Model = model;
            body.CastsShadow = false;
        });
}
