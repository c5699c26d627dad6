/*
 * Lets scripts run a layered export one step at a time. The members swap script values for typed
 * ones, pass them to FigureLayers, the LayerCapture or the writers, and wrap what comes back.
 * gchCaptureLayers turns a bundle into a plain record, and the write and dispose members rebuild a
 * LayerBundle from such a record through BundleOf, so the keys used in both places have to agree.
 */
namespace Plumiver.Game;

/// <summary>The steps of a layered export as scripts reach them, by name and with their own values.</summary>
sealed class ExportMembers(LayerCapture capture, ExportPanel panel)
{
    public string gchLayerLabel(string? path) => FigureLayers.Label(path ?? "");
    public void gchExportFindMasks(DisplayObject node) => capture.Layers.FindMasks(node);
    public Rectangle gchExportBounds(DisplayObject node, DisplayObject figure) => capture.Layers.Bounds(node, figure);
    public ColorTransform gchExportColor(DisplayObject node) => node.transform.concatenatedColorTransform;

    public void gchExportParts(DisplayObject node, string? path, AsArray found, int depth = 0)
    {
        foreach (var part in capture.Layers.In(node, path ?? "", depth)) found.push(new AsPlain { ["node"] = part.Node, ["name"] = part.Name });
    }

    /// <summary>
    /// Stops at the topmost shadow of each branch: hiding it hides all within, so its children are
    /// not recorded.
    /// </summary>
    public void gchExportHideShadows(DisplayObject node, AsArray found)
    {
        if (!FigureLayers.IsShadow(node))
        {
            foreach (var child in FigureLayers.ChildrenOf(node)) gchExportHideShadows(child, found);
            return;
        }
        // Recorded before the change, so that a caller can put the former visibility back from the
        // list.
        found.push(new AsPlain { ["node"] = node, ["visible"] = node.visible });
        node.visible = false;
    }

    public Value gchCaptureLayers()
    {
        // Not disposed here, because the record goes on using the bundle's bitmaps; the script
        // ends them with gchDisposeExport.
        var bundle = capture.Capture(panel.Figure);
        var layers = bundle.Layers.Select(layer =>
            (Value)new AsPlain { ["name"] = layer.Name, ["bitmap"] = layer.Bitmap, ["left"] = layer.Left, ["top"] = layer.Top });
        return new AsPlain
        {
            ["width"] = bundle.Width, ["height"] = bundle.Height, ["merged"] = bundle.Merged, ["layers"] = new AsArray([.. layers]),
        };
    }

    /// <summary>
    /// A record without a merged picture gets a transparent one of 1 by 1, and one without layers
    /// an empty list. The record's width and height are not read back.
    /// </summary>
    static LayerBundle BundleOf(Value record) => new(record["merged"].As<BitmapData>() ?? new(1, 1, true, 0),
    [
        .. from layer in record["layers"].As<AsArray>() ?? []
           select new Layer(layer["name"].ToString(), layer["bitmap"].As<BitmapData>()!, layer["left"].Int, layer["top"].Int),
    ]);

    public ByteArray gchWritePSD(Value bundle) => PsdWriter.Write(BundleOf(bundle));
    public ByteArray gchWriteSVG(Value bundle) => SvgWriter.Write(BundleOf(bundle));
    public void gchDisposeExport(Value bundle) => BundleOf(bundle).Dispose();
    public string gchXML(string? text) => SvgWriter.Escape(text ?? "");

    public void gchPSDChannel(ByteArray file, BitmapData bitmap, int shift)
    {
        var plane = new byte[bitmap.Px.Length];
        PsdWriter.Plane(bitmap.Px, shift, plane);
        file.WriteAll(plane);
    }

    public string gchBase64(ByteArray bytes)
    {
        // The position stays at the end, so a script that wants to read these bytes afterwards has
        // to set it back.
        bytes.position = bytes.length;
        return Convert.ToBase64String(bytes.Content);
    }
}
