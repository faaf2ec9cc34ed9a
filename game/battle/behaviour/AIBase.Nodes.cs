namespace Kilnheart;

public abstract partial class AIBase
{
    /// <summary>Its children one after another; each begins in the frame after the last has ended.</summary>
    public sealed class ActionSequence : ActionBase
    {
        readonly List<ActionBase> list = [];
        int index;

        public void AddAction(ActionBase action) => list.Add(action);

        protected override void OnInit() => index = 0;

        protected override void OnUpdate()
        {
            if (index >= list.Count)
                End();
            else if (RunChild(list[index]))
                index++;
        }

        protected override void OnForceEnd()
        {
            if (index < list.Count)
                list[index].ForceEnd();
        }
    }

    /// <summary>One of two branches, by a condition that is tested once at the start.</summary>
    public sealed class ActionChoose : ActionBase
    {
        public required Func<bool> Condition;
        public ActionBase? ResultTrue;
        public ActionBase? ResultFalse;
        ActionBase? chosen;

        protected override void OnInit()
        {
            chosen = Condition() ? ResultTrue : ResultFalse;
            chosen?.Init();
            if (chosen is not { IsEnd: false })
                End();
        }

        protected override void OnUpdate()
        {
            chosen!.Update();
            if (chosen.IsEnd)
                End();
        }

        protected override void OnForceEnd() => chosen?.ForceEnd();
    }

    /// <summary>The first option whose start condition holds.</summary>
    public sealed class ActionChooseIf : ActionBase
    {
        readonly List<ActionBase> list = [];
        ActionBase? chosen;

        public void AddAction(ActionBase action) => list.Add(action);

        protected override void OnInit() =>
            chosen = list.Find(static option => option.ConditionBase?.Invoke() != false);

        protected override void OnUpdate()
        {
            if (chosen == null || RunChild(chosen))
                End();
        }

        protected override void OnForceEnd() => chosen?.ForceEnd();
    }

    /// <summary>One option, drawn by weight. An option that was cut short is taken up again without a new draw.</summary>
    public sealed class ActionChooseRandom : ActionBase
    {
        readonly List<(int Weight, ActionBase Step)> options = [];
        int allWeight;
        ActionBase? drawn;

        public void AddAction(int weight, ActionBase action)
        {
            options.Add((weight, action));
            allWeight += weight;
        }

        protected override void OnUpdate()
        {
            drawn ??= Draw();
            if (drawn != null && !RunChild(drawn))
                return;
            drawn = null;
            End();
        }

        protected override void OnForceEnd() => drawn?.ForceEnd();

        ActionBase? Draw()
        {
            int rest = GameLogic.Random(0, allWeight);
            foreach (var (weight, step) in options)
            {
                rest -= weight;
                if (rest < 0)
                    return step;
            }
            return options.Count > 0 ? options[0].Step : null;
        }
    }

    /// <summary>The bounds are milliseconds, in either order.</summary>
    public sealed class ActionWaitRandom(int min, int max) : ActionWait
    {
        protected override void OnInit()
        {
            base.OnInit();
            waitTime = GameLogic.Random(Math.Min(min, max), Math.Max(min, max)) / 1000f;
        }
    }

    /// <summary>Turns the actor to a heading, which is asked for once.</summary>
    public class ActionRotate(EntityBase actor, Func<float> heading) : ActionBase
    {
        protected override void OnInit() => actor.m_AttackCtrl.RotateHero(heading());

        protected override void OnUpdate()
        {
            if (actor.m_AttackCtrl.RotateOver())
                End();
        }
    }

    /// <summary>Turns to where the target stands when the turn begins. One that is gone is not turned to.</summary>
    public sealed class ActionRotateToEntity(EntityBase actor, EntityBase? target)
        : ActionRotate(
            actor,
            () => target.Exists() ? Utils.getAngle(target.position - actor.position) : actor.eulerAngles.Y
        );

    public sealed class ActionRotateToPos(EntityBase actor, Vector3 pos)
        : ActionRotate(actor, () => Utils.getAngle(pos - actor.position));

    /// <summary>A step that is over as soon as it has been carried out.</summary>
    public abstract class ActionInstant(Action work) : ActionBase
    {
        protected override void OnInit()
        {
            work();
            End();
        }
    }

    public sealed class ActionDivide(int entityId, int count, Action<int, int> action)
        : ActionInstant(() => action(entityId, count));

    public sealed class ActionCall(int entityId, Action<int> action) : ActionInstant(() => action(entityId));

    public sealed class ActionMove(int moveId, Action<int> action) : ActionInstant(() => action(moveId));

    /// <summary>Keeps the actor turning toward another for so many seconds.</summary>
    public sealed class ActionRotateTime(EntityBase actor, EntityBase? target, float time) : ActionBase
    {
        float secondsLeft;

        protected override void OnInit() => secondsLeft = time;

        protected override void OnUpdate()
        {
            if (secondsLeft <= 0)
            {
                End();
                return;
            }
            actor.m_AttackCtrl.RotateHero(target);
            secondsLeft -= Updater.delta;
        }
    }

    /// <summary>Starts a step unless it runs, and ticks it. True once it has ended.</summary>
    static bool RunChild(ActionBase child)
    {
        child.Tick();
        return child.IsEnd;
    }
}
