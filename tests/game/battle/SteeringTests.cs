/*
 * Drives the real hero through simulated keys, fingers and taps, and checks how it moves, aims,
 * shoots and reports double taps. The tests share one pattern: give input through Controls, let
 * the arena advance by steps or seconds, then read Pace, the animation state or a counter hooked
 * to an event. Input shows its effect after the game has advanced, so the order matters. The test
 * framework builds a new instance for each case, which gives each its own arena, and Dispose
 * closes it.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Input;
using Engine.Objects;
using Kilnheart;
using Workshop;

namespace Tests;

/// <summary>Stick, keys, aiming and the animation machine, on the real hero.</summary>
public sealed class SteeringTests : IDisposable
{
    /// <summary>
    /// Where the finger goes down on the stick; pushes are measured from here.
    /// </summary>
    static readonly Vector2 thumb = new(360, 400);

    readonly Arena arena = new();

    EntityHero Hero => arena.Hero;
    AnimationCtrlBase Machine => Hero.mAniCtrlBase;

    /// <summary>The hero's velocity in shares of its speed.</summary>
    Vector3 Pace => Hero.m_MoveCtrl.MoveDirection / Hero.m_EntityData.GetSpeed();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// The stick's forward axis is stretched by 1.23, so a diagonal gives 0.707 sideways and 0.707
    /// * 1.23 = 0.87 ahead. Opposite keys cancel out and the hero counts as standing.
    /// </summary>
    [Theory]
    [InlineData(new[] { Keys.W }, 0, 1.23f)]
    [InlineData(new[] { Keys.Right }, 1, 0)]
    [InlineData(new[] { Keys.A, Keys.S }, -.707f, -.87f)]
    [InlineData(new[] { Keys.A, Keys.D }, 0, 0)]
    public void Keys_add_up_like_a_stick_and_answer_in_the_same_step(Keys[] keys, float sideways, float ahead)
    {
        Array.ForEach(keys, Controls.PressKey);
        arena.Game.Step();
        Assert.Equal(sideways, Pace.X, tolerance: .01);
        Assert.Equal(ahead, Pace.Z, tolerance: .01);
        Assert.Equal(Pace != Vector3.Zero, Hero.m_MoveCtrl.GetMoving());
    }

    [Fact]
    public void Letting_go_of_one_of_two_keys_keeps_the_hero_running()
    {
        Controls.PressKey(Keys.W);
        Controls.PressKey(Keys.D);
        arena.Game.Step(3);
        Controls.ReleaseKey(Keys.W);
        arena.Game.Step();
        // An exact comparison: nothing of the released key may linger in the direction.
        Assert.Equal(Vector3.UnitX, Pace);

        Controls.ReleaseKey(Keys.D);
        arena.Game.Step();
        Assert.False(Hero.m_MoveCtrl.GetMoving());
    }

    /// <summary>
    /// The push goes right at full strength, so 1 is the usual answer, -1 the reversed one and 0 a
    /// hero that can't leave its place.
    /// </summary>
    [Theory]
    [InlineData(EElementType.eNone, 1)]
    [InlineData(EElementType.eChaos, -1)]
    [InlineData(EElementType.eFootban, 0)]
    public void Confusion_turns_the_stick_round_and_roots_hold_the_hero(EElementType debuff, float sideways)
    {
        Hero.m_EntityData.AddElement(debuff);
        Controls.Drag(thumb, thumb + Vector2.UnitX * 300);
        arena.Game.Step(9);
        Assert.Equal(sideways, Pace.X, tolerance: .01);

        // No release is sent here: the drag lets go by itself, and the hero has to stand by the
        // end of these steps.
        arena.Game.Step(10);
        Assert.False(Hero.m_MoveCtrl.GetMoving());
    }

    [Fact]
    public void A_second_finger_leaves_the_stick_to_the_first()
    {
        Push(thumb, Vector2.UnitX, finger: 0);
        // Pushes at a right angle to the first finger. Had it taken over the stick, the sideways
        // pace would drop from 1 towards 0.
        Push(thumb + new Vector2(-150, 300), -Vector2.UnitY, finger: 1);
        Assert.Equal(1, Pace.X, tolerance: .01);

        // Lifting the second finger must not end the push of the first, which is still down.
        Controls.Release(id: 1);
        arena.Game.Step(3);
        Assert.Equal(1, Pace.X, tolerance: .01);

        // Moves the finger 100 in five strides with a wait between them, and leaves it down so
        // that the caller can look at a held stick.
        void Push(Vector2 from, Vector2 way, int finger)
        {
            Controls.Press(from, finger);
            for (int distance = 20; distance <= 100; distance += 20)
            {
                Controls.Wait();
                Controls.Move(from + way * distance, finger);
            }
            arena.Game.Step(8);
        }
    }

    [Theory]
    [InlineData(.2f, true)]
    [InlineData(.5f, false)]
    public void Only_a_quick_second_tap_counts_as_double(float secondsBetween, bool fires)
    {
        int doubles = 0;
        ScrollCircle.OnDoubleClick = () => doubles++;
        Controls.Tap(thumb);
        arena.Play(secondsBetween);
        Controls.Tap(thumb);
        arena.Play(.1f);
        Assert.Equal(fires ? 1 : 0, doubles);
    }

    [Theory]
    [InlineData(false, 3, 0)]
    [InlineData(true, 3, 0)]
    [InlineData(false, 12, 1)]
    [InlineData(true, 12, 1)]
    public void Clicks_left_over_from_a_window_are_no_double_tap_unless_they_go_on(
        bool isFirstMissed,
        int clicks,
        int expected
    )
    {
        int doubles = 0;
        ScrollCircle.OnDoubleClick = () => doubles++;
        WindowUI.ShowWindow(WindowID.WindowID_Pause);
        arena.Play(1);
        var button = Finger.Find("Button_Continue")!;
        // Sits 4 short of half the button's height from the point SpotOf gives. The missed tap, 10
        // further on, thus ends 6 beyond that half.
        var spot = Finger.SpotOf(button)!.Value + new Vector2(0, button.Node.Rect!.Height / 2 - 4);
        if (isFirstMissed)
        {
            Controls.Tap(spot + new Vector2(0, 10));
            arena.Play(.15f);
        }
        // The taps come 0.15 seconds apart, quick enough for a double tap. The first ones deal
        // with the window and the rest reach the field.
        Click(clicks);
        Assert.False(WindowUI.IsWindowOpened(WindowID.WindowID_Pause));
        // How many doubles a long series makes is left open; the cap asks whether there was one.
        Assert.Equal(expected, Math.Min(doubles, 1));

        // With the 0.15 seconds after the last tap this makes a pause of 0.5, too long for a
        // double tap, so the next two taps start afresh.
        arena.Play(.35f);
        doubles = 0;
        Click(2);
        Assert.Equal(1, doubles);

        void Click(int times)
        {
            for (; times > 0; times--)
            {
                Controls.Tap(spot);
                arena.Play(.15f);
            }
        }
    }

    [Fact]
    public void Who_hammers_in_the_fight_goes_on_after_a_window()
    {
        int doubles = 0;
        ScrollCircle.OnDoubleClick = () => doubles++;
        var window = Template.Parse("W at=fill +Image +ButtonCtrl").Make(GameNode.m_Front);
        // The closed rounds before and after show that the taps would count without the window,
        // and that it leaves no lasting block behind.
        foreach (bool isOpen in (bool[])[false, true, false])
        {
            doubles = 0;
            window.Active = isOpen;
            for (int click = 0; click < 2; click++)
            {
                Controls.Tap(thumb);
                arena.Play(.15f);
            }
            Assert.Equal(isOpen ? 0 : 1, doubles);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_flick_moves_the_hero_as_long_as_the_button_is_held(bool takesDoubleTaps)
    {
        // Runs with a listener and without one, since waiting for a possible second tap must not
        // hold back the push.
        ScrollCircle.OnDoubleClick = takesDoubleTaps ? () => { } : null;
        Controls.Press(thumb);
        Controls.Wait();
        Controls.Move(thumb + Vector2.UnitX * 120);
        arena.Play(.2f);
        Assert.Equal(1, Pace.X, tolerance: .01);

        Controls.Move(thumb + Vector2.UnitX * 118); // the hand doesn't rest quite still
        arena.Play(.2f);
        Assert.Equal(1, Pace.X, tolerance: .01);

        Controls.Release();
        arena.Game.Step(3);
        Assert.False(Hero.m_MoveCtrl.GetMoving());
    }

    [Fact]
    public void A_step_breaks_the_wind_up_off_and_no_shot_falls()
    {
        int shots = 0;
        Hero.Event_OnAttack += () => shots++;
        arena.SpawnDummy();
        Assert.True(arena.PlayUntil(() => Machine.IsCurrentState(AnimationCtrlBase.AttackPrev), 2));
        // Even a forced Idle event leaves the wind-up running, so it is the step below that breaks
        // it off.
        Machine.SendEvent(AnimationCtrlBase.Idle, force: true);
        Assert.True(Machine.IsCurrentState(AnimationCtrlBase.AttackPrev));

        Controls.PressKey(Keys.D);
        arena.Play(1);
        Assert.Equal(0, shots);

        // The dummy is still there, so standing still is enough to make the hero shoot again.
        Controls.ReleaseKey(Keys.D);
        arena.Play(1);
        Assert.True(shots > 0);
    }

    /// <summary>
    /// The factor is not 1 + bonus: 0.5 doubles the speed and -0.5 halves it. A bonus of 3 ends at
    /// a hundredfold, and taking it back must still restore the usual speed, so a limit may apply
    /// to the speed but not to the sum of bonuses.
    /// </summary>
    [Theory]
    [InlineData(.5f, 2)]
    [InlineData(-.5f, .5f)]
    [InlineData(3, 100)]
    public void A_bonus_on_the_rate_of_fire_is_taken_back_exactly(float bonus, float factor)
    {
        float usual = Machine.GetAnimationSpeed(AnimationCtrlBase.AttackPrev);
        Machine.UpdateWeaponSpeed(bonus);
        Assert.Equal(factor, Machine.GetAnimationSpeed(AnimationCtrlBase.AttackPrev) / usual, tolerance: .01);
        Machine.UpdateWeaponSpeed(-bonus);
        Assert.Equal(usual, Machine.GetAnimationSpeed(AnimationCtrlBase.AttackPrev), tolerance: .001);
    }

    [Fact]
    public void The_hero_keeps_its_target_while_it_stands_and_takes_the_nearest_after_a_step()
    {
        var far = arena.SpawnDummy(0, 4);
        arena.Play(1);
        // About 3.2 from the origin against 4 for the first dummy, so a hero that chose anew while
        // standing would switch.
        var near = arena.SpawnDummy(3, -1);
        arena.Play(2);
        Assert.Same(far, Hero.m_HatredTarget);

        Controls.PressKey(Keys.D);
        arena.Game.Step(3);
        Controls.ReleaseKey(Keys.D);
        arena.Play(.5f);
        Assert.Same(near, Hero.m_HatredTarget);
    }

    [Fact]
    public void The_hero_holds_fire_while_nobody_it_could_aim_at_is_in_view()
    {
        int attacks = 0;
        Hero.Event_OnAttack += () => attacks++;
        var dummy = arena.SpawnDummy();
        dummy.SetPosition(new Vector3(0, 0, 40));
        arena.Play(.2f);
        // Drops attacks that were already under way when the dummy was moved out of view.
        attacks = 0;
        arena.Play(2);
        Assert.Equal(0, attacks);

        dummy.SetPosition(new Vector3(0, 0, 3));
        arena.Play(2);
        Assert.True(attacks > 0);
    }

    [Fact]
    public void Taking_the_stick_away_ends_a_move_but_none_that_never_began()
    {
        int ends = 0;
        // Counts the reports that a move has ended; those that one goes on add nothing.
        Hero.OnMoveEvent += moving => ends += moving ? 0 : 1;
        GameLogic.Release.Game.JoyEnable(false);
        Assert.Equal(0, ends);

        Hero.m_MoveCtrl.OnMoveStart(JoyData.Move); // the stick is held, and not pushed yet
        GameLogic.Release.Game.JoyEnable(false);
        Assert.Equal(1, ends);
        Assert.False(Hero.m_MoveCtrl.GetMoving());
    }

    [Fact]
    public void A_delayed_listener_hears_nothing_once_it_is_removed()
    {
        int samples = 0;
        void Count(JoyData sample) => samples++;
        // With a delay of 0.5 seconds nothing may arrive by 0.4, and the first sample must come
        // before 0.7.
        Hero.AddMoving(Count, delay: .5f);
        Controls.PressKey(Keys.D);
        arena.Play(.4f);
        Assert.Equal(0, samples);
        Assert.True(arena.PlayUntil(() => samples > 0, .3f));

        // The key stays down through the last second, so silence can't come from a hero that
        // stopped. Naming the same local function again gives an equal delegate, which is what
        // identifies the listener.
        Hero.RemoveMoving(Count);
        int heard = samples;
        arena.Play(1);
        Assert.Equal(heard, samples);
    }
}
