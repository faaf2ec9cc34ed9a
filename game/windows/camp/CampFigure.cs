using Engine.Animation;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>One of a camp's people, alive, with the feet on this node.</summary>
public sealed class CampFigure : Component
{
    const string IdleClip = "UI_idle";

    /// <summary>Layout units to a metre.</summary>
    public float Tallness = 205;

    /// <summary>In degrees; 180 looks at the player.</summary>
    public float Heading = 165;

    ClipPlayer? clips;
    Tween? gesture;
    int shownPerson;

    public void Show(LocalSave.CampRoleOne person)
    {
        if (person.Id == shownPerson)
            return;
        shownPerson = person.Id;
        gesture?.Kill();
        clips?.Node.DestroyNow();
        var figure = new Node("Body", Node)
        {
            LocalScale = new(Tallness),
            LocalRotation = Node.TurnOf(new(0, Heading, 0)),
        };
        figure.Add<Body>(body =>
        {
            body.Model = $"people/{person.Id}";
            body.CastsShadow = false;
        });
        clips = figure.Add<ClipPlayer>(static player =>
        {
            player.Set = "bodies/hero";
            player.First = IdleClip;
        });
    }

    public void Nod() => Gesture("UI_zhanshi4");

    public void Rejoice() => Gesture("UI_zhanshi2");

    void Gesture(string clip)
    {
        if (clips is not { } player)
            return;
        gesture?.Kill();
        player.PlayAnew(clip);
        gesture = Tweens.Sequence(player).Unscaled().Wait(player.LengthOf(clip)).Call(() => player.CrossFade(IdleClip));
    }
}
