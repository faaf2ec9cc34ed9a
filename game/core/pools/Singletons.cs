using System.Text;

namespace Kilnheart
{
    /// <summary>A plain object that is made when first asked for.</summary>
    public abstract class CInstance<T>
        where T : class, new()
    {
        static T? _instance;

        static CInstance() =>
            Game.Resetting += static () =>
            {
                _instance = null;
            };

        public static T Instance => _instance ??= new();
    }

    /// <summary>
    /// A component that is looked for in the scene first, and made there once when it is missing. After its end it is
    /// gone for good.
    /// </summary>
    public abstract class Singleton<T> : Component
        where T : Component, new()
    {
        static readonly Lock _lock = new();
        static readonly StringBuilder strTemp = new();
        static T? _instance;
        static bool applicationIsQuitting;

        static Singleton() =>
            Game.Resetting += static () =>
            {
                applicationIsQuitting = false;
            };

        public static T? Instance
        {
            get
            {
                if (applicationIsQuitting)
                    return null;
                lock (_lock)
                {
                    if (_instance.Exists())
                        return _instance;
                    var there = World.GetAll<T>();
                    _instance = there.FirstOrDefault();
                    if (_instance == null)
                        _instance = new Node(
                            strTemp.Clear().AppendFormat("(singleton) {0}", typeof(T).FullName).ToString()
                        ).Add<T>();
                    return _instance;
                }
            }
        }

        protected override void Destroyed()
        {
            _instance = null;
            applicationIsQuitting = true;
        }
    }

    /// <summary>A component that is looked for in the scene first, and made there whenever it is missing.</summary>
    public abstract class PeltoInstanceMono<T> : Component
        where T : PeltoInstanceMono<T>, new()
    {
        static T? mInstance;
        public static bool HasInstance => mInstance.Exists();

        public static T Instance
        {
            get
            {
                if (!mInstance.Exists())
                    (World.Get<T>() ?? new Node(typeof(T).Name).Add<T>()).Register();
                return mInstance!;
            }
        }

        protected virtual void OnInstance() { }

        protected override void Created() => Register();

        void Register()
        {
            if (mInstance.Exists())
                return;
            mInstance = (T)this;
            OnInstance();
        }
    }
}

namespace Qel
{
    /// <summary>The component base that knows its node by a short name.</summary>
    public abstract class QelMono : Component
    {
        public Node trans => Node;
    }

    public abstract class Singletonable
    {
        public virtual void OnInstanceCreate() { }
    }

    public abstract class SingletonableMono : QelMono
    {
        public virtual void OnInstanceCreate() { }
    }

    /// <summary>Its hook runs at every reading of Instance.</summary>
    public abstract class Singleton<T> : Singletonable
        where T : Singletonable, new()
    {
        static T? _instance;
        public static T Instance
        {
            get
            {
                _instance ??= new();
                _instance.OnInstanceCreate();
                return _instance;
            }
        }
    }

    /// <summary>A component on a node of its own, made anew whenever it is missing.</summary>
    public abstract class SingletonMono<T> : SingletonableMono
        where T : SingletonableMono, new()
    {
        static T? _instance;
        public static T Instance
        {
            get
            {
                if (_instance.Exists())
                    return _instance;
                _instance = new Node(typeof(T).Name).Add<T>();
                _instance.OnInstanceCreate();
                return _instance;
            }
        }
    }
}
