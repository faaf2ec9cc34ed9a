using Engine.Interface;

namespace Kilnheart;

/// <summary>The forge's panel for gems: the sockets of one piece.</summary>
public sealed class EquipMosaicGemCtrl : Component
{
    public const int SocketCount = 2;

    /// <summary>By socket: the gem that sits there, and the button in its place while none does.</summary>
    public GemInfo[] Set = [];
    public ButtonCtrl[] Button_Socket = [];
    public Label[] Text_Socket = [];
    public Label txt_EuqipName = null!;
    public Action? OnInlaid;

    LocalSave.EquipOne? piece;

    public void InitUI(LocalSave.EquipOne? equipOne)
    {
        piece = equipOne;
        txt_EuqipName.Node.Parent!.Active = piece != null;
        txt_EuqipName.Text = piece?.NameString ?? "";
        for (int socket = 0; socket < SocketCount; socket++)
        {
            var gem = piece?.mosaicaGem.GetValueOrDefault(socket);
            Button_Socket[socket].Node.Active = gem == null;
            Text_Socket[socket].Text = Say(piece == null ? "Choose_Equip_First" : "Click_Mosaic");
            Set[socket].Node.Active = gem != null;
            if (gem != null)
                Set[socket].Init(gem);
        }
    }

    protected override void Created()
    {
        foreach (int socket in Enumerable.Range(0, SocketCount))
        {
            Button_Socket[socket].onClick = () => OnClickChoose(socket);
            Set[socket].OnClickButton = _ => OnClickRemoveGem(socket);
        }
    }

    void OnClickChoose(int socket)
    {
        if (piece == null)
            TipsUIManager.Instance.ShowText("Choose_Equip_First");
        else
            GemChooseUICtrl.Open(new(piece, socket, onClose: () => OnChooserClosed(socket)));
    }

    void OnChooserClosed(int socket)
    {
        if (piece?.mosaicaGem.ContainsKey(socket) != true)
            return;
        OnInlaid?.Invoke();
        FlyingCell.Bump(Set[socket].Node);
    }

    void OnClickRemoveGem(int socket)
    {
        piece?.UnWearGem(socket);
        InitUI(piece);
    }
}
