namespace Kilnheart;

public static class RankEntry
{
    extension(InfoOfUser)
    {
        /// <summary>The player's own entry.</summary>
        public static Dictionary<string, object> Serialize()
        {
            var user = LocalSave.Instance.GetUserInfo();
            string id = USDKUtils.UUser.UID;
            return new()
            {
                ["uid"] = id,
                ["nickname"] = user.UserName != "" ? user.UserName : id,
                ["icon"] = user.UserIcon,
                ["roleLv"] = user.Level,
                ["power"] = LocalSave.Instance.GetPowerByRoleId(RoleIds.role01),
                ["rank"] = 0,
                ["score"] = 0,
            };
        }
    }
}
