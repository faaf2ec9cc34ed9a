namespace Kilnheart;

/// <summary>
/// Switches that the makers can turn from afar. Without them: videos are offered, codes and the world rank are not.
/// </summary>
public sealed class ServerDataControl
{
    static ServerDataControl() => Game.Resetting += static () => instance = new();

    public static ServerDataControl instance { get; private set; } = new();
    public int openAD = 1;
    public int iscode;

    static int Read(string name, int otherwise) => USDKUtils.UServerData.GetServerParamI(name, otherwise);

    public bool OpenAd => Read("OpenAD", openAD) == 1;
    public bool isShowRank => Read("OpenRank", 0) == 1;
    public bool IsCode
    {
        get
        {
            int value = Read("iscode", iscode);
            Debugger.Log("iscode状态：" + value);
            return value == 1;
        }
    }
}
