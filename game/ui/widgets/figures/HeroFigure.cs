using Engine.Animation;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>Beside "UIPanel/ACommon/Figure": makes it the player's hero with the weapon that it wears.</summary>
public sealed class HeroFigure : Component
{
    /// <summary>A clip of "ui/poses" that the hero holds; without one it stands idle.</summary>
    public string Pose = "";

    Node? figure;
    int shownHero;
    int shownWeapon;

    protected override void Enabled() => Refresh();

    /// <summary>After the player has changed the hero or its weapon.</summary>
    public void Refresh()
    {
        var save = LocalSave.Instance;
        int hero = save.GetRoleTransfer(save.CurRole);
        int weapon = save.Equip_GetWeapon();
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
            AddBody(new Node("Weapon", body.Bone("LeftWeapon")), $"weapons/{weapon}");
        figure.Add<ClipPlayer>(clips =>
        {
            clips.Set = Pose == "" ? "bodies/hero" : "ui/poses";
            clips.First = Pose == "" ? "UI_idle" : Pose;
        });
    }

    static Body AddBody(Node node, string model) =>
        node.Add<Body>(body =>
        {
            body.Model = model;
            body.CastsShadow = false;
        });
}
