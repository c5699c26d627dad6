/*
 * Builds the whole SVG as text in memory: Write puts the header lines around one Group per layer,
 * and Group embeds that layer's picture as base64 PNG, so the result refers to no separate image
 * files.
 */
using System.Text;

namespace Plumiver.Game;

/// <summary>Writes an SVG document with a named layer for each part, which holds it as a PNG.</summary>
static class SvgWriter
{
    const string Namespaces = "xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" " +
        "xmlns:inkscape=\"http://www.inkscape.org/namespaces/inkscape\"";

    public static ByteArray Write(LayerBundle bundle)
    {
        string[] lines =
        [
            """<?xml version="1.0" encoding="UTF-8"?>""",
            $"""<svg {Namespaces} width="{bundle.Width}" height="{bundle.Height}" viewBox="0 0 {bundle.Width} {bundle.Height}">""",
            "<title>Vimbrel — layered raster character</title>",
            "<desc>Transparent PNG parts in named groups. Not editable vector paths. Use PSD for layered import into ibisPaint.</desc>",
            .. bundle.Layers.Select(Group),
            "</svg>",
        ];
        return new(Encoding.UTF8.GetBytes(string.Join('\n', lines)));
    }

    /// <summary>
    /// Select passes the layer's index as the number, so ids count from layer-0 in bundle order,
    /// and later groups paint over earlier ones.
    /// </summary>
    static string Group(Layer layer, int number)
    {
        string name = Escape(layer.Name), png = Convert.ToBase64String(PNGEncoder.encode(layer.Bitmap).Content);
        return $"""<g id="layer-{number}" inkscape:groupmode="layer" inkscape:label="{name}"><title>{name}</title>""" +
            $"""<image x="{layer.Left}" y="{layer.Top}" width="{layer.Bitmap.W}" height="{layer.Bitmap.H}" """ +
            $"""xlink:href="data:image/png;base64,{png}" /></g>""";
    }

    /// <summary>
    /// The ampersand must go first: A&lt;B becomes A&amp;lt;B, but replacing it last would give
    /// A&amp;amp;lt;B. Quotes count because Group also puts the name in an attribute.
    /// </summary>
    public static string Escape(string text) => text.Replace("&", "&amp;").Replace("\"", "&quot;").Replace("<", "&lt;").Replace(">", "&gt;");
}
