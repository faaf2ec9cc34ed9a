using Engine.Assets;

namespace Kilnheart;

public sealed partial class GuideManager
{
    /// <summary>A tutorial that points at one element of a page after another. The pages tell it their elements and what was done.</summary>
    public abstract class GuideUIBase(int guidecount)
    {
        // The values of process. Pages compare them by size.
        public const int NotStarted = 0;
        public const int Started = 1;
        public const int Showing = 2;
        public const int Over = 3;

        readonly Dictionary<int, Node> mGuideList = [];
        GuideOneCtrl? pointer;
        bool waitsForMenu;
        bool hasRestarted;

        public virtual int process { get; set; }

        /// <summary>It has been started, and nothing covers the menu.</summary>
        public bool isCanGuide => process == Started && !WindowUI.IsOtherWindowOpened();
        public bool CanGuide => GetCanStartGuide() && isCanGuide;

        /// <summary>Whether this player has no use for it.</summary>
        protected virtual bool IsNeedless => !GetCanStartGuide();

        public abstract bool GetCanStartGuide();

        public virtual void OnInit()
        {
            if (process != Over)
                process = IsNeedless ? Over : NotStarted;
        }

        public void StartGuide()
        {
            if (process == NotStarted && GetCanStartGuide())
                process = Started;
        }

        /// <summary>Begins to show the tutorial if it is due and its first element is known.</summary>
        public bool CheckGuide()
        {
            if (!isCanGuide || !mGuideList.TryGetValue(0, out var first) || !first.Exists())
                return false;
            process = Showing;
            LocalSave.Instance.mGuideData.HidePointer(); // it comes back when the menu is free again
            WindowUI.ShowWindow(WindowID.WindowID_Guide);
            PointAt(first);
            LocalSave.Instance.isCanGuide = true;
            return true;
        }

        /// <summary>
        /// Starts it anew and shows it, now or with <see cref="ShowIfWaiting"/>: after a run the menu opens behind the curtain.
        /// </summary>
        /// <returns>Whether it does so for the first time since the game's start.</returns>
        public bool Restart()
        {
            process = NotStarted;
            StartGuide();
            bool isFirst = process == Started && !hasRestarted;
            hasRestarted |= isFirst;
            waitsForMenu = true;
            ShowIfWaiting();
            return isFirst;
        }

        public virtual void ShowIfWaiting()
        {
            if (waitsForMenu && (process != Started || CheckGuide()))
                waitsForMenu = false;
        }

        /// <summary>Tells it the element of a step. While it is being shown, the pointer goes there.</summary>
        public void GoNext(int index, Node t)
        {
            if (!mGuideList.TryGetValue(index, out var known) || !known.Exists())
                mGuideList[index] = t;
            if (process == Showing && !IsCovered(t))
                PointAt(t);
        }

        /// <summary>A step has been done. The last one ends the tutorial.</summary>
        public void CurrentOver(int index)
        {
            if (process is not (Started or Showing))
                return;
            show_guide(false);
            if (process != Showing || index + 1 != guidecount)
                return;
            process = Over;
            LocalSave.Instance.isCanGuide = false;
            WindowUI.CloseWindow(WindowID.WindowID_Guide);
        }

        public void show_guide(bool value)
        {
            if (value && !pointer.Exists())
                pointer = Template.Make("UIPanel/GuideUI/guide", GameNode.m_FrontMask)?.Get<GuideOneCtrl>();
            if (pointer.Exists())
                pointer.Node.Active = value;
        }

        void PointAt(Node target)
        {
            show_guide(true);
            pointer?.SetTarget(target);
        }

        /// <summary>Whether a window is open that is neither the tutorial's nor the element's own.</summary>
        static bool IsCovered(Node element) =>
            WindowUI.OtherOpenPanels().Any(panel => panel.GetBelow<GuideUICtrl>() == null && !element.IsInside(panel));
    }
}
