namespace Kilnheart;

/// <summary>Has no members: bundles are read by <see cref="ResourceManager.GetAssetBundle"/>.</summary>
public sealed class AssetBundleReader;
