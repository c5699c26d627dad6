namespace Plumiver.Game;

// Names that scripts may ask for though nothing in the game does: the fields are empty, the functions do nothing.
// Beside each group stands who does that work now.
[Members("""
    # What is adjusted now: HandedOver.PartBases, FacePainter, Outlines
    Dictionary   gchBrowMatrices gscMoved girTouched gchContourCache
    AsPlain      gscSamples gscPoseBases

    # The tabs' colours: ChipPanels and ColourChips
    AsArray      gchExtraPanels gchExtraChips gchHairHidden gchRows

    # The palette: KindChips, SliderPage, WheelPage
    AsArray      gchHeadChips gcpVals gcwFields
    TextField    gcwHelp

    # How colours mix: MixTables
    Value        gpaMixCount

    # The adjust window: AdjustWindow and AdjustControls
    Value        gchBrowMode
    AsArray      gchBrowModeButtons gchBrowFields

    # Share codes: CodeDialog and CodeImport
    AsArray      gpvTabs
    Value        gpvAutoAt gpvLastIn gpvLastOut

    # The pose editor: PosePanel and PoseRepeat
    Value        gpeRepeatAction gpeRepeatTimer
    AsArray      gpeModeButtons gpeBones gpeNames
    AsObject     gpeParents

    # The title: TitlePainting
    Value        gtsBackground

    # The picture panel: HoldTimer for what is held, FigureAside, BlushButton
    Timer        gbgTimer gpxTimer
    Value        gbgHold gpxHold gpaDrag gpxPreviewX gpaBlushBaseX gpaBlushOpen gpxWindowSlot gfiWant
    AsArray      gbgValues gfiPlus
    DisplayObject gpxPreview gpaBlushAvatar
    Sprite       gpaBlushButton

    # Pages of own pictures, and the arrows that lead to them: PagedPicker and PartStepping
    Value        gpaGridGroup gpaGridNativePage gpaGridSignature gpzCycleCat gpzCycleDirection gpzCycleTimer

    # Own pictures: PictureCategory, ItemSwatch, PicturePainter
    Value        gpaNames gpaSwatchCats gpaSwatchCfg gpxNodes gfiPainted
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
            gch{Get,Set,Default}Outline gchNativeContour gchTintContourLayers
            """),

        // ColourLists and KindChips
        .. Names.Expand("gchLoadLists gcp{ChipLabel,FavCell}"),

        // CodeDialog and CodeEntry
        .. Names.Expand("gpv{Tab,DrawTabs,Wire,Click,Focus,MakeEntry} gsh{Btn,Click,Changed}"),

        // CodeText, JsonCode, CompactCode and FingerprintedPictures
        .. Names.Expand("gpv{FullText,MakePV3,OpenPV3,Print,WritePrint,ReadPrint,FindPicture} gsh{Fields,Checksum}"),

        // CharacterBundle
        "gzsCopy",

        // AdjustWindow, AdjustControls, AdjustHandles and AdjustItem
        .. Names.Expand("""
            gchAdjustLabel gch{Whole,Hair}Title gchBrow{Action,Data,Store,SetMode,ModeClick,ActionClick,CurrentPart} girBoxes
            """),

        // TextEditor, StudioTools and ScenePicking
        .. Names.Expand("gst{Button,Tool,Action} gspIsPicked"),

        // PoseActions, PosePanel and PoseWidgets
        .. Names.Expand("gpe{Do,Action,Button,Axis,EntryClick,Prompt,Clone,Find,Assigned,Limit,Apply,Delta,Z,Same} gpeRepeat{Begin,Tick}"),

        // PanelParts, PictureActions, the pages of the picture panel, and BlushButton
        .. Names.Expand("""
            gpaBT gpaAction gpaSetSwatch gpaSlider{Down,Move,Up} gpx{Button,Change,HoldDown,RepeatStart,Repeat,Node,Data}
            gbg{Button,Slider,Click,ArrowDown,Repeat,Step} gfi{MakePlus,Tick} gpaLayoutBlushPreview
            """),

        // PagedPicker and PictureGrid, PartStepping
        .. Names.Expand("""
            gpaGrid{List,BasePages,BaseCount,Capacity,Logical,Native,CurrentNative,ForgetCells,Go,Hide,Restore}
            gpzCycle{,Down,Up,Stop,Repeat,RepeatStart} gpzMenuStem
            """),

        // PictureCategory, PictureLibrary, PictureColours, DefaultFit
        .. Names.Expand("gpaNativeId gpaSpecs gpaSizeOK gpzRemember gpaColorDefaults gpaSwatches gpaThumb gfiPlace gfiPaint"),

        // PictureImport and DecodedPictures
        .. Names.Expand("gpa{AcceptPNG,Decode}"),

        // PsdReader, SvgReader and the classes beside them
        .. Names.Expand("gpzPSD gpzBase64 gpzSVG{,Number,Color,Matrix,Path,Declarations,Arc,Node,Paint,Image}"),

        // Anchors, MixTable, ItemRecolouring
        .. Names.Expand("gpaFindAnchors gpaHueFamily gpaSegmentGap gpaDistance gpaRGB gpaMixWeights gpaRepaint"),

        // ExportPanel, LayerCapture, FigureLayers, PsdWriter, SvgWriter
        .. Names.Expand("""
            gchLayerLabel gchExport{Click,Key,FindMasks,Bounds,Color,Parts,HideShadows} gchCaptureLayers gchWrite{PSD,SVG} gchDisposeExport
            gchXML gchPSDChannel gchBase64
            """),

        // a film has nothing to do in a step: whoever makes one records and plays it
        "gflTick",

        // Theme and PanelSkins
        .. Names.Expand("gth{Color,Copy,Same} g3p{Tinted,Inverse}"),

        // GameButtons, Galaxy; ClipPaths, which finds a child by its name
        .. Names.Expand("gchOtherGlyph ggl{Place,Ease,Wave} gchChild"),
    ];
}
