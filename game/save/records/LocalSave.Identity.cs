namespace Kilnheart;

// Who plays. An account that the player has not confirmed yet is kept in the _Temp fields until then.
public sealed partial class LocalSave
{
    public string GetUserID() => userInfo.UserID_Temp != "" ? userInfo.UserID_Temp : userInfo.UserID;

    public string GetUserName() => userInfo.UserName_Temp != "" ? userInfo.UserName_Temp : userInfo.UserName;

    public LoginType GetLoginType() => userInfo.loginType;

    public bool GetUserLoginSDK() => userInfo.bLoginedSDK;

    public void SetUserLoginSDK(bool value) => userInfo.bLoginedSDK = value;

    public void SetUserID(LoginType type, string id, string name)
    {
        userInfo.loginType = type;
        userInfo.UserID = id;
        userInfo.UserName = name;
        userInfo.Refresh();
    }

    public void SetUserName(string name)
    {
        userInfo.UserName = name;
        userInfo.Refresh();
    }

    public void SetUserIcon(string name)
    {
        userInfo.UserIcon = name;
        SaveUserInfo(updateui: true);
    }

    public void SetUserKuang(string name)
    {
        userInfo.UserKuang = name;
        SaveUserInfo(updateui: true);
    }

    public void SetUserName_Temp(string name) => userInfo.UserName_Temp = name;

    public void SetUserTemp(string id, string name)
    {
        userInfo.UserID_Temp = id;
        userInfo.UserName_Temp = name;
    }

    /// <summary>The player has confirmed the new account.</summary>
    public void RefreshUserIDFromTemp()
    {
        userInfo.UserID = userInfo.UserID_Temp;
        userInfo.UserName = userInfo.UserName_Temp;
        SetUserTemp("", "");
    }

    public ulong GetServerUserID() => userInfo.ServerUserID;

    public void SetServerUserID(ulong id)
    {
        userInfo.ServerUserID = id;
        if (id != 0)
            SdkManager.ShuShu_Login(GetServerUserIDSub());
        userInfo.Refresh();
    }

    /// <summary>The server's id for statistics: a 0 and the lowest 40 bits.</summary>
    public string GetServerUserIDSub() => "0" + (userInfo.ServerUserID & 0xFF_FFFF_FFFF);

    /// <summary>The number of the next request. Every call gives another one.</summary>
    public long GetNetID()
    {
        long id = userInfo.NetID;
        UpdateNetID();
        return id;
    }

    public void UpdateNetID()
    {
        userInfo.NetID++;
        userInfo.Refresh();
    }
}
