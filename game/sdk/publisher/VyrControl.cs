namespace Kilnheart;

public enum UPlatType
{
    GP,
    IOS,
    CN,
}

/// <summary>Chooses for each service between the phone's library and the desktop's fixed answers.</summary>
public static class VyrControl
{
    public const UPlatType mPlat = UPlatType.GP;

    static IPush? mPush;
    static IUser? mUser;
    static ILog? mLog;
    static IAnaly? mAnaly;

    static VyrControl() => Game.Resetting += Forget;

    public static IPush getPushImpl() => mPush ??= JavaBridge.HasLibrary ? new Push_GP() : new Push_Editor();

    public static IUser getUserImpl() => mUser ??= JavaBridge.HasLibrary ? new User_GP() : new User_Editor();

    public static ILog getLogImpl() => mLog ??= JavaBridge.HasLibrary ? new Log_GP() : new Log_Editor();

    public static IAnaly getAnalyImpl() => mAnaly ??= JavaBridge.HasLibrary ? new Analy_GP() : new Analy_Editor();

    /// <summary>For a platform's service that lacks an operation.</summary>
    public static void printNotImpl(string method) => Log.Error($"{method}方法在平台({mPlat})没有实现");

    /// <summary>The next request chooses anew.</summary>
    internal static void Forget()
    {
        mPush = null;
        mUser = null;
        mLog = null;
        mAnaly = null;
    }
}
