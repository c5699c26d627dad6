namespace System.Runtime.CompilerServices;

/// <summary>Lets records compile for the compiler's own, older framework.</summary>
static class IsExternalInit;
