using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

/// <summary>
/// Writes the list of classes that are found by name: every class that can be made and whose base carries
/// [FoundByName]. So a new monster, window or component is known the moment it is compiled, and no start searches all
/// types.
/// </summary>
[Generator]
public sealed class Registrar : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var names = context
            .SyntaxProvider.CreateSyntaxProvider(
                (node, _) => node is ClassDeclarationSyntax { BaseList: not null },
                (found, _) =>
                    found.SemanticModel.GetDeclaredSymbol((ClassDeclarationSyntax)found.Node) is INamedTypeSymbol type
                    && Wanted(type)
                        ? type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)
                        : null
            )
            .Where(name => name != null)
            .Collect();
        var storeysBelow = context.CompilationProvider.Select(
            (compilation, _) =>
                string.Join(
                    "|",
                    compilation
                        .SourceModule.ReferencedAssemblySymbols.Where(one =>
                            one.GetTypeByMetadataName("Registered.Classes") != null
                        )
                        .Select(one => one.Name)
                )
        );
        context.RegisterSourceOutput(
            names.Combine(storeysBelow),
            (output, found) =>
            {
                var (all, below) = found;
                var text = new StringBuilder(
                    "namespace Registered;\nstatic class Classes\n{\n"
                        + "    [System.Runtime.CompilerServices.ModuleInitializer]\n    internal static void Register()\n    {\n"
                );
                // A library registers its classes when it is loaded, which may be later than somebody asks for them by name.
                foreach (var library in below.Split(new[] { '|' }, System.StringSplitOptions.RemoveEmptyEntries))
                    text.Append(
                        "        System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(System.Reflection.Assembly.Load(\""
                            + library
                            + "\").ManifestModule.ModuleHandle);\n"
                    );
                foreach (var name in all.Distinct().OrderBy(n => n, System.StringComparer.Ordinal))
                    text.Append("        global::Engine.Objects.Names.Add(typeof(")
                        .Append(name)
                        .Append("), static () => new ")
                        .Append(name)
                        .Append("());\n");
                output.AddSource("Classes.g.cs", text.Append("    }\n}\n").ToString());
            }
        );
    }

    static bool Wanted(INamedTypeSymbol type)
    {
        if (type.IsAbstract || type.IsGenericType || type.ContainingType is { IsGenericType: true })
            return false;
        for (var outer = type; outer != null; outer = outer.ContainingType)
            if (outer.DeclaredAccessibility is Accessibility.Private or Accessibility.Protected)
                return false;
        if (
            !type.InstanceConstructors.Any(c =>
                c.Parameters.Length == 0 && c.DeclaredAccessibility != Accessibility.Private
            )
        )
            return false;
        for (INamedTypeSymbol? t = type; t != null; t = t.BaseType)
            if (t.GetAttributes().Any(a => a.AttributeClass?.Name == "FoundByNameAttribute"))
                return true;
        return false;
    }
}
