using System.Numerics;
using Engine.Animation;
using Engine.App;
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using Qel.UI;

namespace Tests;

public sealed class ScreenComponentTests : IDisposable
{
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);
    readonly int height = GameLogic.Height;

    public void Dispose()
    {
        GameLogic.Height = height;
        game.Dispose();
    }

    static Node Make(string template) => Template.Parse(template).Make(GameNode.m_UIMain);

    [Fact]
    public void A_ground_grows_soft_each_time_it_is_shown()
    {
        var ground = Make("G at=fill +Backdrop +UIBlur").Get<Backdrop>()!;
        for (int showing = 0; showing < 2; showing++)
        {
            Assert.Equal(0, ground.Strength);
            game.Play(.06f);
            Assert.InRange(ground.Strength, 1.2f, 2.8f);
            game.Play(.1f);
            Assert.Equal(4, ground.Strength);
            ground.Node.Active = false;
            ground.Node.Active = true;
        }
    }

    [Fact]
    public void A_picture_is_grey_while_its_grey_is_on()
    {
        var picture = Make("P size=10x10 +Image +GrayColor");
        Assert.True(picture.Get<Image>()!.Grey);
        picture.Get<GrayColor>()!.On = false;
        Assert.False(picture.Get<Image>()!.Grey);
    }

    [Fact]
    public void A_tiled_texture_repeats_at_its_own_size_and_is_cut_at_the_edges()
    {
        var strip = Make("S size=225x100 +TiledImage").Get<TiledImage>()!;
        strip.texture = Texture.Of(50, 50, []);
        game.Step();

        var corners = strip.Current(new(225, 100)).Corners;

        Assert.Equal(5 * 2 * 4, corners.Count);
        Assert.Equal(.5f, corners.Where(corner => corner.At.X == strip.Rect.High.X).Max(corner => corner.Uv.X));
    }

    [Theory]
    [InlineData(1280, 1)]
    [InlineData(1600, .8f)]
    public void What_was_made_for_the_design_shrinks_on_slimmer_screens(int screenHeight, float scale)
    {
        GameLogic.Height = screenHeight;
        var page = Make("P at=fill +UIWidthScaler");
        game.Step();
        Assert.Equal(scale, page.LocalScale.X, .001f);
    }

    [Fact]
    public void The_pages_camera_sees_the_whole_page()
    {
        GameLogic.Height = 1600;
        var camera = new Node("camera").Add<Camera>();
        camera.Node.Add<UICameraCtrl>(fit => fit.mCamera = camera);
        game.Step();
        Assert.Equal(800, camera.Size);
        Assert.Equal(new Vector3(360, 800, -100), camera.Node.LocalPosition);
        Assert.Null(camera.Node.Get<UICameraCtrl>());
    }

    [Fact]
    public void A_page_stays_where_it_is_on_a_screen_without_a_notch()
    {
        var page = Make("P size=10x10 place=3,7 +LiuHaiUIPos");
        game.Step();
        Assert.Equal(new Vector2(3, 7), page.Rect!.Place);
    }

    [Fact]
    public void A_clip_shows_and_hides_effects_and_none_is_left_at_the_next_showing()
    {
        var hero = Make(
            "H size=10x10 +UIAnimationEffectCtrl obj_Effects=@Dust,@Star\n  Dust size=1x1\n  Star size=1x1"
        );
        hero.Add<ClipPlayer>(player =>
            player.Add(
                ClipSet.Parse(
                    "clip Show length=1\n  event at=.2 call=PlayEffect with=1\n  event at=.6 call=CloseCurrentEffect with=1"
                )
            )
        );
        var star = hero.Find("Star")!;
        Assert.False(star.Active);
        hero.Get<ClipPlayer>()!.Play("Show");
        game.Play(.4f);
        Assert.True(star.Active);
        game.Play(.4f);
        Assert.False(star.Active);

        hero.Get<UIAnimationEffectCtrl>()!.PlayEffect(0);
        hero.Active = false;
        hero.Active = true;
        Assert.False(hero.Find("Dust")!.Active);
    }
}
