namespace Kilnheart;

public partial class ActionBasic
{
    /// <summary>
    /// One step of a queue. It starts, updates each frame, and ends itself; conditions can veto, hold or end it.
    /// </summary>
    public class ActionBase
    {
        public string name = "";
        public EntityBase? m_Entity;

        /// <summary>At the start: false ends the action at once.</summary>
        public Func<bool>? ConditionBase;
        public Func<object?, bool>? ConditionBase1;
        public object? ConditionBase1Data;

        /// <summary>On each tick: true ends the action.</summary>
        public Func<bool>? ConditionUpdate;

        /// <summary>On each tick: false skips the update.</summary>
        public Func<bool>? ConditionContinue;
        protected long mEndFrame;
        protected bool mIsEnd,
            isInit;
        bool hasThrown;

        protected virtual void OnInit() { }

        protected virtual void OnUpdate() { }

        protected virtual void OnForceEnd() { }

        protected virtual void OnEnd() { }

        protected virtual void OnEnd1() { }

        public bool IsEnd
        {
            get => mIsEnd;
            set => mIsEnd = value;
        }

        /// <summary>
        /// Starts the action; one that has ended starts again from the second frame after its end on.
        /// </summary>
        public void Init()
        {
            if (isInit || mIsEnd && mEndFrame >= Clock.Frame - 1)
                return;
            mIsEnd = false;
            OnInit();
            if (mIsEnd)
                return;
            isInit = true;
            if (ConditionBase != null && !ConditionBase())
                End();
            if (ConditionBase1 != null && !ConditionBase1(ConditionBase1Data))
                End();
        }

        public void Update()
        {
            if (mIsEnd)
                return;
            if (ConditionUpdate != null && ConditionUpdate())
            {
                End();
                return;
            }
            if (ConditionContinue != null && !ConditionContinue())
                return;
            OnUpdate();
        }

        /// <summary>
        /// Starts it unless it runs, and ticks it. A step that throws counts as ended, or it would throw again in every
        /// frame and hold up all behind it. It is reported once, however often a looping list comes back to it.
        /// </summary>
        public void Tick()
        {
            try
            {
                Init();
                Update();
            }
            catch (Exception fault)
            {
                if (!hasThrown)
                    Log.Fault(fault, $"the step {GetType().Name} \"{name}\"");
                hasThrown = true;
                mEndFrame = Clock.Frame;
                mIsEnd = true;
                isInit = false;
            }
        }

        public void End()
        {
            mEndFrame = Clock.Frame;
            mIsEnd = true;
            isInit = false;
            OnEnd();
            OnEnd1();
        }

        public void ForceEnd()
        {
            if (mIsEnd)
                return;
            OnForceEnd();
            End();
        }

        /// <summary>Startable again at once.</summary>
        public void Reset() => mIsEnd = isInit = false;
    }

    /// <summary>Waits on the game clock, also in a queue that runs through a pause.</summary>
    public class ActionWait : ActionBase
    {
        public double startTime;
        public float waitTime;

        protected virtual double Now => Updater.AliveTime;

        protected override void OnInit() => startTime = Now;

        protected override void OnUpdate()
        {
            if (Clock.HasPassed(waitTime, startTime, Now))
                End();
        }
    }

    /// <summary>Waits on real time, however fast the game goes.</summary>
    public sealed class ActionWaitIgnoreTime : ActionWait
    {
        protected override double Now => Updater.unscaleAliveTime;
    }

    public class ActionDelegate : ActionBase
    {
        public Action? action;
        public Action<bool>? actionbool;
        public bool resultbool;
        public Action<int>? actionint;
        public int resultint;
        public Action<string>? actionstring;
        public string resultstring = "";

        protected override void OnInit()
        {
            action?.Invoke();
            actionbool?.Invoke(resultbool);
            actionint?.Invoke(resultint);
            actionstring?.Invoke(resultstring);
            End();
        }
    }

    /// <summary>Runs its children side by side and ends with the last of them.</summary>
    public class ActionParallel : ActionBase
    {
        readonly List<ActionBase> list = [];
        int endCount;

        public void Add(ActionBase a) => list.Add(a);

        // In a list that begins anew its children do so too, or it would wait for them for ever.
        protected override void OnInit()
        {
            endCount = 0;
            foreach (var child in list)
                child.Reset();
        }

        protected override void OnUpdate()
        {
            for (int i = 0; i < list.Count; i++)
            {
                if (list[i].IsEnd)
                    continue;
                list[i].Tick();
                if (list[i].IsEnd)
                    endCount++;
            }
            if (endCount >= list.Count)
                End();
        }

        protected override void OnForceEnd()
        {
            foreach (var child in list)
                child.ForceEnd();
        }
    }

    /// <summary>Shows or hides the mask that keeps all touches from the windows.</summary>
    public class ActionShowMaskUI : ActionBase
    {
        public bool show;

        protected override void OnInit()
        {
            WindowUI.ShowMask(show);
            End();
        }
    }

    public class ActionUIBase : ActionBase;
}
