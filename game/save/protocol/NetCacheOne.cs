using System.Text.Json;
using System.Text.Json.Serialization;
using GameProtocol;

namespace Kilnheart;

/// <summary>A request that waits for a connection.</summary>
public sealed class NetCacheOne
{
    public ushort sendcode;

    /// <summary>How often it has failed.</summary>
    public int trycount;

    [JsonConverter(typeof(AsItIs))]
    public CProtocolBase? data;

    /// <summary>Writes a request with all that its own class holds.</summary>
    sealed class AsItIs : JsonConverter<CProtocolBase>
    {
        public override CProtocolBase? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            throw new NotSupportedException();

        public override void Write(Utf8JsonWriter writer, CProtocolBase value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value, value.GetType(), options);
    }
}
