using System.IO.Hashing;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.InteropServices;
namespace Plumiver.Content;

/// <summary>
/// Follows every call from a method on, to find all code of ours that it can run. The builder meets little of the game on its way
/// (tables of parts, colours and places), so most edits leave the data as it is.
/// </summary>
sealed class Reach
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static readonly Dictionary<short, OpCode> codes = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    readonly Type? except;
    readonly HashSet<Type> types = [];
    readonly HashSet<MethodBase> methods = [];
    readonly Queue<MethodBase> waiting = [];
    readonly List<UInt128> prints = [];

    /// <param name="except">Its code is left out, for whoever looks at its results instead.</param>
    public Reach(MethodBase start, Type? except = null)
    {
        this.except = except;
        Follow(start);
        while (waiting.TryDequeue(out var method)) Read(method);
        prints.Sort();
    }

    public IReadOnlySet<MethodBase> Methods => methods;

    /// <summary>The same as long as all of them do the same, whatever else is in their assemblies.</summary>
    public UInt128 Fingerprint => XxHash128.HashToUInt128(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(prints)));

    bool IsOurs(Type type)
    {
        if (type.Assembly != typeof(Reach).Assembly && !type.Assembly.GetName().Name!.StartsWith(nameof(Plumiver))) return false;
        while (type.DeclaringType is { } outer) type = outer;
        return type != except;
    }

    void Follow(MethodBase method)
    {
        if (!IsOurs(method.DeclaringType!)) return;
        Meet(method.DeclaringType!);

        // a generic method is the same code whatever it is used with
        method = method.Module.ResolveMethod(method.MetadataToken)!;
        if (!methods.Add(method)) return;

        waiting.Enqueue(method);
        if (method is ConstructorInfo { IsStatic: false }) FollowVirtual(method.DeclaringType!);
    }

    /// <summary>An object may be called in ways that only its base class or an interface names.</summary>
    void FollowVirtual(Type type)
    {
        foreach (var method in type.GetMethods(Own))
            if (method.IsVirtual) Follow(method);
    }

    void Meet(Type type)
    {
        if (!IsOurs(type) || !types.Add(type.IsGenericType ? type.GetGenericTypeDefinition() : type)) return;
        if (type.TypeInitializer is { } initializer) Follow(initializer);

        // a struct needs no constructor
        if (type.IsValueType) FollowVirtual(type);
    }

    void Read(MethodBase method)
    {
        if (method.GetMethodBody() is not { } body) return;

        var print = new XxHash128();
        Note(Described(method));
        foreach (var local in body.LocalVariables) Note(local.LocalType);
        foreach (var clause in body.ExceptionHandlingClauses) Note(clause);

        var ofType = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null;
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        var code = body.GetILAsByteArray().AsSpan();
        for (int at = 0; at < code.Length;)
        {
            var instruction = codes[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            int operand = at + instruction.Size, end = operand + Length(instruction.OperandType, code[operand..]);

            // numbers that stand for a member or a text change with whatever else is in the assembly
            print.Append(code[at..(HasToken(instruction.OperandType) ? operand : end)]);
            if (instruction.OperandType == OperandType.InlineString)
            {
                Note(method.Module.ResolveString(BitConverter.ToInt32(code[operand..])));
            }
            else if (HasToken(instruction.OperandType))
            {
                var member = method.Module.ResolveMember(BitConverter.ToInt32(code[operand..]), ofType, ofMethod)!;
                Note(Described(member));
                Use(member);
            }
            at = end;
        }
        prints.Add(print.GetCurrentHashAsUInt128());

        void Note(object? part) => print.Append(MemoryMarshal.AsBytes($"{part}\n".AsSpan()));
    }

    static string Described(MemberInfo member) => $"{member.DeclaringType} {member}";

    void Use(MemberInfo member)
    {
        switch (member)
        {
            case MethodBase method: Follow(method); break;
            case FieldInfo field: Meet(field.DeclaringType!); break;
            case Type type: Meet(type); break;
        }

        // what is made by "new T()" is named only where the type is chosen
        foreach (var (parameter, type) in Generics(member))
            if (parameter.GenericParameterAttributes.HasFlag(GenericParameterAttributes.DefaultConstructorConstraint)
                && !type.IsGenericParameter && type.GetConstructor(Own & ~BindingFlags.Static, []) is { } constructor) Follow(constructor);
    }

    static IEnumerable<(Type Parameter, Type Given)> Generics(MemberInfo member)
    {
        var type = member as Type ?? member.DeclaringType;
        var ofType = type is { IsGenericType: true } ? type.GetGenericTypeDefinition().GetGenericArguments().Zip(type.GetGenericArguments()) : [];
        var ofMethod = member is MethodInfo { IsGenericMethod: true } method
            ? method.GetGenericMethodDefinition().GetGenericArguments().Zip(method.GetGenericArguments())
            : [];
        return ofType.Concat(ofMethod);
    }

    static bool HasToken(OperandType operand) => operand is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok
        or OperandType.InlineType or OperandType.InlineString;

    static int Length(OperandType operand, ReadOnlySpan<byte> code) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code),
        _ => 4,
    };
}
