namespace Plumiver.Game;

// Names that scripts may ask for though nothing in the game does: the fields are empty, the functions do nothing.
// Beside each group stands who does that work now.
[Members("""
    # What is adjusted now: HandedOver.PartBases, FacePainter, Outlines
    Dictionary   gchBrowMatrices gscMoved girTouched gchContourCache
    AsPlain      gscSamples gscPoseBases

    # The dialog for share codes: CodeDialog
    AsArray      gpvTabs
    Value        gpvAutoAt

    # The adjust window: AdjustControls
    AsArray      gchBrowModeButtons gchBrowFields

    # The pose editor: PosePanel and PoseRepeat
    Value        gpeRepeatAction
    AsArray      gpeModeButtons gpeBones gpeNames
    AsObject     gpeParents
    """)]
partial class CustomiseScreen
{
    static string[] UnusedFunctions =>
    [
        // SettingKey and PartPainter for the items, SlotSettings for what is kept
        .. Names.Expand("""
            gch{Hair,Other}Items gchIs{Hair,Other,Whole}Item gpxNativeItem gch{Hair,Whole}Path gchWalkPath gchFaceKey gshExtras gshDefault
            gchShared gchFaceSettings gchFaceData gchFaceSave gchBrowGroupData gchBrowSides gchBrowSaveSides gpxRenderNativeData
            """),

        // Adjustment, PartPlacer and the painters beside them
        .. Names.Expand("""
            gchBrow{DefaultData,CopyData,Clamp,SameMatrix,SideMatrix} gshIdent gpxPercent gchFace{Pivot,Matrix} gscPaint gscReference
            girEyeParts girPlace girRelease
            """),

        // ColourRow, Rgb and Hsv, Outlines
        .. Names.Expand("""
            gchConfigs gchCfgById gchColorProp gpaRowHasCustom gchHexToUint gchHex gchNormalizeHex gchHsv gchToHsv
            gchNativeContour gchTintContourLayers
            """),

        // CodeDialog and CodeEntry
        .. Names.Expand("gpv{Tab,DrawTabs,Wire,Click,Focus,MakeEntry} gsh{Btn,Click,Changed}"),

        // AdjustWindow, AdjustControls and AdjustItem
        .. Names.Expand("gchAdjustLabel gch{Whole,Hair}Title gchBrow{Action,Data,Store,SetMode,ModeClick,ActionClick}"),

        // TextEditor and StudioTools
        .. Names.Expand("gst{Button,Tool,Action}"),

        // PoseActions, PosePanel and PoseWidgets
        .. Names.Expand("gpe{Do,Action,Button,Axis,EntryClick,Prompt,Clone,Find,Assigned,Limit,Apply,Delta,Z,Same}"),

        // PsdReader, SvgReader and the classes beside them
        .. Names.Expand("gpzPSD gpzBase64 gpzSVG{,Number,Color,Matrix,Path,Declarations,Arc,Node,Paint,Image}"),

        // Anchors, MixTable, ItemRecolouring
        .. Names.Expand("gpaFindAnchors gpaHueFamily gpaSegmentGap gpaDistance gpaRGB gpaMixWeights gpaRepaint"),

        // LayerCapture, FigureLayers, PsdWriter, SvgWriter
        .. Names.Expand("""
            gchLayerLabel gchExport{FindMasks,Bounds,Color,Parts,HideShadows} gchCaptureLayers gchWrite{PSD,SVG} gchDisposeExport
            gchXML gchPSDChannel gchBase64
            """),
    ];
}
