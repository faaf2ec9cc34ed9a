using Engine.Animation;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>The hero on its stage, with the weapon that it wears and its pets. Now and then it shows off.</summary>
public sealed class CharUIHeroCtrl : Component
{
    const string Idle = "UI_idle";
    const string Entrance = "UI_SHOW1";
    const float SecondsBetweenShows = 7;

    static readonly string[] shows = ["UI_zhanshi2", "UI_zhanshi3", "UI_zhanshi4"];
    static readonly Colour notOwned = Colour.Parse("#8478b8");

    public HeroFigure Hero = null!;
    public Node[] Pet = [];

    readonly int[] petsid = new int[2];
    int shownHero;
    int showsGiven;

    /// <summary>Seconds until the clip changes: from a show to standing idle, or back.</summary>
    float clipLeft = SecondsBetweenShows;

    /// <param name="isOwned">False: it stands in the shade, without pets.</param>
    public void Show(int hero, bool isOwned)
    {
        var save = LocalSave.Instance;
        Hero.Show(hero, save.Equip_GetWeapon(hero));
        foreach (var body in Hero.Node.GetAllBelow<Body>())
            body.Colour = isOwned ? Colour.White : notOwned;
        for (int i = 0; i < petsid.Length; i++)
            InitPet(i, isOwned ? save.Equip_GetPet(i) : 0);
        if (hero != shownHero)
            Enter();
        shownHero = hero;
    }

    /// <summary>It hops onto the stage.</summary>
    public void Enter() => Perform(Entrance);

    public void Cheer() => Perform(shows[showsGiven++ % shows.Length]);

    protected override void Frame()
    {
        clipLeft -= Clock.Delta;
        if (clipLeft > 0 || Hero.Clips is not { } clips)
            return;
        if (clips.Current == Idle)
        {
            Cheer();
            return;
        }
        clips.CrossFade(Idle);
        clipLeft = SecondsBetweenShows;
    }

    void Perform(string clip)
    {
        Hero.Clips?.PlayAnew(clip);
        clipLeft = Hero.Clips?.LengthOf(clip) ?? 0;
    }

    /// <param name="id">The pet's skill. Any other number shows nothing.</param>
    void InitPet(int index, int id)
    {
        if (id == petsid[index] || !Node.ActiveInTree) // a page that was left shows its pets when it opens again
            return;
        petsid[index] = id;
        Pet[index].Find("Body")?.DestroyNow();
        if (CharacterOf(id) is not { } pet)
            return;
        var node = new Node("Body", Pet[index]);
        var body = node.Add<Body>(body =>
        {
            body.Model = $"creatures/{pet.ModelID}";
            body.CastsShadow = false;
            BodyMask.SetTextureWithoutInit(body, pet.TextureID);
        });
        body.Root!.Add<ClipPlayer>(static clips => clips.First = "Idle");
        node.LocalScale = Vector3.Zero;
        node.ScaleTo(pet.BodyScale, .3f).Ease(Ease.BackOut);
    }

    static Character_Char? CharacterOf(int skill)
    {
        var tables = LocalModelManager.Instance;
        return tables.Skill_skill.GetBeanById(skill)?.Args is [var first, ..] && int.TryParse(first, out int id)
            ? tables.Character_Char.GetBeanById(id)
            : null;
    }
}
