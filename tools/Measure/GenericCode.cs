using System.Collections.Concurrent;
using System.Diagnostics.Tracing;
using System.Reflection;
using System.Reflection.Emit;

namespace Measure;

/// <summary>
/// Lists the generic methods that a published game runs, for its next publishing. Those that only the runtime's reflection refers to, as when it
/// reads JSON, would otherwise be compiled at each start. The file is a profile as the ahead-of-time compiler reads it: an assembly whose
/// methods name methods.
/// </summary>
sealed class GenericCode : EventListener
{
    const EventKeywords Compiling = (EventKeywords)0x10;
    const uint Dynamic = 1, JustCompiled = 8;

    static readonly ConcurrentQueue<MethodBase> Compiled = new();

    public void Save(string file)
    {
        var assembly = new PersistedAssemblyBuilder(new("GenericCode"), typeof(object).Assembly);
        var module = assembly.DefineDynamicModule("GenericCode");
        var parts = Compiled.Distinct().GroupBy(AssembliesOf).OrderBy(static part => part.Key, StringComparer.Ordinal);
        Define(module, "AssemblyDictionary", parts, (code, part) =>
        {
            var list = Define(module, part.Key, part.OrderBy(static method => $"{method.DeclaringType} {method}", StringComparer.Ordinal),
                (code, method) => code.Emit(OpCodes.Ldtoken, TokenOf(module, method)));
            code.Emit(OpCodes.Ldstr, part.Key);
            code.Emit(OpCodes.Ldtoken, list);
        });
        module.CreateGlobalFunctions();
        assembly.Save(file);
    }

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name == "Microsoft-Windows-DotNETRuntime") EnableEvents(source, EventLevel.Verbose, Compiling);
    }

    protected override void OnEventWritten(EventWrittenEventArgs happened)
    {
        if (happened.EventName?.StartsWith("MethodLoadVerbose", StringComparison.Ordinal) != true) return;
        object? Told(string name) => happened.Payload![happened.PayloadNames!.IndexOf(name)];
        if (((uint)Told("MethodFlags")! & (Dynamic | JustCompiled)) != JustCompiled) return;
        if (Find((nint)(ulong)Told("MethodID")!) is { } generic) Compiled.Enqueue(generic);
    }

    static int TokenOf(ModuleBuilder module, MethodBase method) =>
        method is ConstructorInfo constructor ? module.GetMethodMetadataToken(constructor) : module.GetMethodMetadataToken((MethodInfo)method);

    static MethodBuilder Define<T>(ModuleBuilder module, string name, IEnumerable<T> parts, Action<ILGenerator, T> describe)
    {
        var method = module.DefineGlobalMethod(name, MethodAttributes.Public | MethodAttributes.Static, typeof(void), []);
        var code = method.GetILGenerator();
        foreach (var part in parts)
        {
            describe(code, part);
            code.Emit(OpCodes.Pop);
        }
        code.Emit(OpCodes.Ret);
        return method;
    }

    /// <summary>Returns the method with the runtime's id, or null if it is not generic. Those are always compiled ahead.</summary>
    static MethodBase? Find(nint id)
    {
        const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.Static | BindingFlags.NonPublic;
        var handle = RuntimeMethodHandle.FromIntPtr(id);
        var method = typeof(RuntimeMethodHandle).GetMethod("GetMethodInfo", Hidden)!.Invoke(handle, null)!;
        var typeOf = typeof(RuntimeMethodHandle).GetMethod("GetDeclaringType", Hidden, [method.GetType().GetInterface("IRuntimeMethodInfo")!])!;
        var found = typeOf.Invoke(null, [method]) is Type type ? MethodBase.GetMethodFromHandle(handle, type.TypeHandle) : null;
        return found is { IsGenericMethod: true } or { DeclaringType.IsGenericType: true } ? found : null;
    }

    /// <summary>The assemblies that the compiler needs for the method, its own first.</summary>
    static string AssembliesOf(MethodBase method)
    {
        Type[] parts = [method.DeclaringType!, .. method.IsGenericMethod ? method.GetGenericArguments() : []];
        return string.Join(';', parts.SelectMany(Assemblies).Distinct());
    }

    static IEnumerable<string> Assemblies(Type type) => type.HasElementType
        ? Assemblies(type.GetElementType()!)
        : [type.Assembly.GetName().Name!, .. type.GetGenericArguments().SelectMany(Assemblies)];
}
