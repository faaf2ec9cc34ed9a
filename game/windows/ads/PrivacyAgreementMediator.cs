namespace Kilnheart;

/// <summary>For a store that demands a notice on privacy. No row of the window table leads here.</summary>
public sealed class PrivacyAgreementMediator() : MediatorBase("UserPolicyPanel");
