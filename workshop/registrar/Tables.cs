using System;
using System.Collections.Immutable;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

/// <summary>
/// Writes what follows from a row class with [Table]: reading and writing its columns in their order,
/// its model, and the property of the registry that holds the model.
/// </summary>
[Generator]
public sealed class Tables : IIncrementalGenerator
{
    sealed class Row
    {
        public string Name = "";
        public string Model = "";
        public string File = "";
        public string Property = "";
        public string Key = "";
        public string KeyType = "";
        public bool Own;
        public ImmutableArray<(string Name, string Type)> Columns;
    }

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var rows = context
            .SyntaxProvider.ForAttributeWithMetadataName(
                "TableTool.TableAttribute",
                (node, _) => node is ClassDeclarationSyntax,
                (found, _) => Read((INamedTypeSymbol)found.TargetSymbol, found.Attributes[0])
            )
            .Collect();
        context.RegisterSourceOutput(
            rows,
            (output, found) =>
            {
                if (found.Length == 0)
                    return;
                var all = found.OrderBy(row => row.Name, StringComparer.Ordinal).ToList();
                var text = new StringBuilder("#nullable enable\nnamespace TableTool;\n\n");
                foreach (var row in all)
                    Write(text, row);
                text.Append("partial class LocalModelManager\n{\n");
                foreach (var row in all)
                    text.Append(
                        $"    {row.Model}? _{row.Property};\n    public {row.Model} {row.Property} => _{row.Property} ??= new();\n"
                    );
                text.Append(
                    "    static readonly (string File, System.Func<LocalModelManager, TableModel> Model)[] all =\n    [\n"
                );
                foreach (var row in all)
                    text.Append($"        (\"{row.File}\", static m => m.{row.Property}),\n");
                text.Append(
                    "    ];\n    /// The row class of each table file.\n    public static readonly System.Collections.Generic.Dictionary<string, System.Type> RowTypes = new(System.StringComparer.OrdinalIgnoreCase)\n    {\n"
                );
                foreach (var row in all)
                    text.Append($"        [\"{row.File}\"] = typeof({row.Name}),\n");
                text.Append(
                    "    };\n    /// The columns of each table file with their types: what was made from a table holds as long as they are the same.\n    public static readonly System.Collections.Generic.Dictionary<string, string> Layouts = new(System.StringComparer.OrdinalIgnoreCase)\n    {\n"
                );
                foreach (var row in all)
                    text.Append(
                        $"        [\"{row.File}\"] = \"{string.Join(" ", row.Columns.Select(c => $"{c.Type} {c.Name}"))}\",\n"
                    );
                output.AddSource("Tables.g.cs", text.Append("    };\n}\n").ToString());
            }
        );
    }

    static Row Read(INamedTypeSymbol type, AttributeData table)
    {
        string Named(string key, string otherwise) =>
            table.NamedArguments.FirstOrDefault(a => a.Key == key).Value.Value as string ?? otherwise;
        string without = Named("Without", "");
        bool own = type.BaseType!.SpecialType == SpecialType.System_Object;
        var columns = (own ? type.GetMembers() : type.BaseType.GetMembers().AddRange(type.GetMembers()))
            .OfType<IPropertySymbol>()
            .Where(p =>
                p.DeclaredAccessibility == Accessibility.Public
                && p.SetMethod is { DeclaredAccessibility: Accessibility.Public }
                && p.Name != without
            )
            .Select(p => (p.Name, p.Type.ToDisplayString(NullableFlowState.None)))
            .ToImmutableArray();
        string key = (string)table.ConstructorArguments[0].Value!;
        return new Row
        {
            Name = type.Name,
            Model = Named("Model", type.Name + "Model"),
            File = Named("File", type.Name),
            Property = Named("Property", type.Name),
            Key = key,
            KeyType = columns.First(c => c.Name == key).Item2,
            Columns = columns,
            Own = own,
        };
    }

    static void Write(StringBuilder text, Row row)
    {
        text.Append(
            $"partial class {row.Name}{(row.Own ? " : LocalBean" : "")}\n{{\n    protected override bool ReadImpl()\n    {{\n"
        );
        foreach (var (name, type) in row.Columns)
            text.Append($"        {name} = read{Word(type)}();\n");
        text.Append(
            "        return true;\n    }\n    public override void WriteImpl()\n    {\n        base.WriteImpl();\n"
        );
        foreach (var (name, type) in row.Columns)
            text.Append($"        write{Word(type)}({name});\n");
        text.Append("        SetByteLength((short)GetByteInfo().Count);\n    }\n");
        text.Append(
            $"    /// A new row with the same values in all columns.\n    public {row.Name} Copy() => new() {{ {string.Join(", ", row.Columns.Select(c => $"{c.Name} = {c.Name}"))} }};\n}}\n"
        );
        text.Append(
            $"public sealed partial class {row.Model} : LocalModel<{row.Name}, {row.KeyType}>\n{{\n"
                + $"    public override string Filename => \"{row.File}\";\n    protected override {row.KeyType} GetBeanKey({row.Name} bean) => bean.{row.Key};\n}}\n\n"
        );
    }

    static string Word(string type) =>
        type switch
        {
            "string" => "LocalString",
            "System.DateTime" => "Date",
            _ when type.EndsWith("[]") => "Array" + type.Substring(0, type.Length - 2),
            _ => char.ToUpperInvariant(type[0]) + type.Substring(1),
        };
}
