/*
 * Holds a request's answer or its error; with neither set, it counts as timed out.
 */
using GameProtocol;

namespace Kilnheart;

/// <summary>What a request has brought.</summary>
public sealed class NetResponse
{
    public IProtocol? data;
    public CCommonRespMsg? error;
    public bool IsSuccess => true;
    public bool IsTimeOut => data == null && error == null;
}
