namespace Kilnheart;

/// <summary>The records of the phone's library.</summary>
public sealed class Log_GP : ILog
{
    public const string ClassName = "com.publisher.sdks.account.log.LogAPI";

    JavaClass? mJava;

    public override void Init() => mJava = JavaBridge.FindClass(ClassName);

    protected override void Call(string method, object value) => mJava?.Call(method, value);
}

/// <summary>The desktop keeps no records.</summary>
public sealed class Log_Editor : ILog
{
    public override void Init() { }

    protected override void Call(string method, object value) { }
}
