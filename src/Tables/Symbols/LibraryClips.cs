/*
 * Lists library clips as data, so that a plain clip costs a line of text instead of a class. Three
 * text tables feed one sequence: Scripted holds a full row for each clip, while EyeStyles and
 * Resting hold bare names to which All adds the part their clips share. Lines and Alike bring both
 * kinds into the same row form, and ClipRow.Parse turns each row into a ClipRow. The tables are
 * constants and nothing is kept between calls, so an edit to a table is all that a change to such
 * a clip needs here.
 */
namespace Plumiver.Tables;

/// <summary>The clips that need no code of their own, a row each: name, children, scripted frames.</summary>
/// <remarks>
/// "c1" is a clip, "namex:text" a text field. "1" stops on frame 1, "8>1" goes from frame 8 to 1 and stops,
/// "1>>2" goes there and plays on, "9!leaveTitle" does the <see cref="FrameAction"/> of that name.
/// </remarks>
static class LibraryClips
{
    /// <summary>
    /// Gives the rows of Scripted first, then the eyes, then the resting clips. The sequence is
    /// lazy and the property builds it anew, so each enumeration splits and parses the tables
    /// again, and a bad row shows itself only when the enumeration reaches it. The second argument
    /// of Alike is the tail of a row: eyes_2345 becomes "eyes_2345 c1 c2 pupil 1", three children
    /// and a stop on frame 1, while _2many_5113 becomes "_2many_5113 1", no children and the same
    /// stop. A clip that differs from these tails in a child or a stop needs its own row in
    /// Scripted.
    /// </summary>
    public static IEnumerable<ClipRow> All =>
        Lines(Scripted).Concat(Alike(EyeStyles, "c1 c2 pupil 1")).Concat(Alike(Resting, "1")).Select(ClipRow.Parse);

    /// <summary>
    /// In each row the children stand before the frames; a child begins with a letter, a frame
    /// entry with a digit. Either group may be small or missing: expressionmouths_2228 has no
    /// children and stops on frame 2, pupils_2348 has two children and stops on 1, 21 and 43. In
    /// correccet_5211, "1 18&gt;1 41&gt;1" rests on frame 1; played from 2 it runs to 18, returns
    /// to 1 and stops, and played from 19 it does so at 41. A target may be a name too, as in
    /// 29&gt;&gt;still. The padding only aligns the columns.
    /// </summary>
    const string Scripted = """
        # the figure: hair
        fronthair_3273          c1 c2 c3 c5         3 201
        rearhair_2678           c1 c2 c3 c4 c5      1 2 201
        backlowerhair_263       c1 c2 c3 c4 c5      1
        ponytail_15             c1 c2 c4 c5         1
        ahoge_4409              c1 c2 c3 c5         1
        nkhairr_14              backhair ponytail   1

        # the figure: head and face
        headhead_2215           accessory ahoge blush eyebrows eyes fronthair glasses hat mouth other rearhair skinc 1
        headskin_2216           c1 c2               1
        eyesall_2343            eye1 eye2 highlight highlight2 wink1 wink2 2
        pupils_2348             c1 c2               1 21 43
        eyebrowss_4329          c1                  1
        expressionmouths_2228                       2
        blush_2227                                  1 6
        glasses_2594            c1 c3               1
        accessory_2237          c1 c3               5
        hat_4515                c1 c3               5
        otherhat_4343           c1 c3               4

        # the figure: clothes and gear
        bodyshirt_1572          c1 c3               1
        shirtbelt_1845          c1 c3               1 29 48
        beltbelt_1719           c1 c3               1
        shoudlersleeves_780     c1 c3               1 49 51
        nearsleeves             c1 c3               1
        sleevehand_2149         c1 c3               1
        backsleevehand_906      c1 c3               1
        glovehand_2098          c1 c3               1
        glovebackhand_854       c1 c3               1
        thigh_1335              c1 c3 skinc         1 26
        pantsleg_1392           c1 c3               1
        pantspelvis_1569        c1 c3               1
        shoe_1460               c1 c3               1
        scarf_1975              c1 c2 c3            2
        cape_527                c1 c3               2
        wing_727                c1 c3               1
        tail_599                c1 c3               2
        weapon_981              c1 c3               3
        restingweapon           c1 c3               1
        restinghand             glove skinc sleeves 1
        shield_1924             c1 c3               1

        # portraits and previews
        personthing_4823        c3 c5 eye1 eye2 hair head 1 2
        smmalboxall_4922        itemx itemx2 itemx3 itemx4 itemx5 1
        presettpreview_4869                         1 601
        eyebrows_4916                               1 16 31
        gennderpick_4880                            1 2

        # the bars of the home screen
        bottombar_4943          btshow chatbt morlobt gamesbt homebt lifebt studiobt 1
        sidebarright_4836       bodybt clothesbt customx facebt hairbt otherbt presetbtt profilebt weaponbt 1
        zoomfunntions_4855      bannerx bgbt giftsbt giftshow numbt savebt skitmakerbtt slotsbt visiblebt zoombt 1
        newwse_4860             banner bannerbt hidebt newson 1

        # colour boxes and speech bubbles
        allcoolrsin_4878        colx                1
        colorsmol_4914          colx                1
        colorsslots_4906        bt                  1
        doublecolorposts_4921   colbox1 colbox2     1
        bubblecolfsef_5124                          1 33
        bubbleskist_5151        bubblecolor         1
        chahgenbuble_5119       bubblecolor         1
        chatbubbles_4739        chatx               1
        buulchat1_4740          bubblecolor chatx:text 1 9
        chatbubble2_4749        bubblecolor chatx:text 1 9
        chattubule3_4758        bubblecolor chatx:text 1 9
        chatname_4767           namex:text namex2:text 1
        chhatests_5083          chattest1:text chattest2:text chattest3:text chattest4:text chattest5:text chattest6:text chattest7:text chattest8:text 1

        # holders of one text
        aannwer_4941            answerx:text        1
        ahhhf8ae_5163           typex:text          1
        andsfwer_4939           answerx:text        1
        bututonanim_5208        txt:text            1
        chahgnefont_5125        typex:text          1
        chahrananm_4936         charname:text       1
        charhname_4961          namex:text          1
        docosei_4930            occupationx:text    1
        fnanfem_4927            namex:text          1
        hahpfywe_4929           personalityx:text   1
        nnames_4832             namex:text          1
        rellaeitnose_4928       relationshipx:text  1
        skisit_5146             skittitle:text      1
        susug_5317              namex:text          1
        titileskit_5188         skittitle:text      1
        ytypese_5177            typex:text          1

        # holders of buttons, markers and things to catch
        charoobxo_5156          bt char namex:text  1
        charsmakkersscenes_5184 char1 char2         1
        hideirrgo_5143          hiderbt             1
        leggtoos_4971           letgo               1
        legltgoo_4970           letgo               1
        selescijt_5168          gogo                1
        newboouns_5222          bonus1              1
        nuggets_5243            hitbox nugget       1
        starrsahh_5284          hitbox              2
        wemmetbunnys_5304       bunny               1

        # fades and transitions
        backtransition_2                            59!endOpening
        bigfasde_5                                  1 8>1
        fade_4942                                   1>2 2
        fadeeout_5141                               29!closeParent
        fadeoatherna_5028                           79
        fadeoutbgg_5014                             60
        fadeoutfacee_5111                           1>>2 8
        fadeouut_4816                               1 9!leaveTitle

        # animations that play once
        aninaitmion_5190                            28
        chchehehs_4964                              30
        clickcircleani_4                            11
        introoos_4982                               34
        marker_5228                                 15
        rwaiihte_5291                               5
        seliesict_5169                              32

        # animations that rest until they are started, or go round
        ajj9e93_4851                                1 2
        animaimtionperf_5301                        1>2 2 19>2 36>2 54>2
        ciirlconschar_5352                          1 2
        correccet_5211                              1 18>1 41>1
        emoitocons_4768                             1>2 3
        giftoop_5023                                1 5
        heartanii_5357          gemx                1>2 2 44>2
        ifoelsvelx_5354                             1 2
        levlllreq_4967                              1 54>1
        oszoduckmas_5248        head shadow         29>>still 42>>run 45
        pperpfc_5271                                1>2 2 19>2 36>2 53>2 71>2
        rabbitbour_5303         bunny candy         1>2 2 3!moveBunny>1 9 10!moveBunny>1 19>2 20!moveBunny>2 26!moveBunny>3 37!moveBunny>4 46>2 66>2
        refloaod_5268                               1 10>1
        yayyae_5355                                 1>2 2 27>2
        """;

    // one eye each, with a frame for each of its three looks
    const string EyeStyles = """
        aisjoheye_2412 ayyuueeye_2572 buggeyee_2441 bunieyess_2555 crepyeye_2543 cykkopathe_2444 cyytheye_2446
        darkkreye_2455 dremoeye_2503 eedgeyees_2459 eeesyy3_2552 eeyyeede_2457 eheyyehelp_2448 ellui_2416 esioeif_2447
        evileleys_2518 eyamele_2429 eyeelashhe_2401 eyeincno_2393 eyes_2345 eyeybun_2532 eyeyedeyg_2450 eyeyegloom_2409
        eyeyekelv_2522 eyeyesucc_2389 eyeyevnorel_2397 eyeyfoks_2515 eyeyothoer_2458 eyeysbig_2509 eyeysio32_2424
        eyeysna_2529 eyeyulvik_2456 eyeyyesmim_2438 eyyeflat_2423 eyyenormml_2405 eyyeramm_2549 eyyesmool_2420 eyyeyex_2460
        eyyfye73_2575 fesfyef_2578 fjiesj823_2521 fksi8832_2463 freeyeya_2432 girloszoeye_2539 jetoeyes_2563 jfiesj2_2581
        jfjef8s83_2585 memanchase_2547 nekooeeye_2559 nernoueyseys_2464 oszonieye_2536 pelnoreyeys_2566 quibxyye_2512
        rameyeys_2526 rmeyes_2569 sallnteeys_2385 teskoleyes_2506 vonreleyes_2500 yeyey2_2535 zozonibig_2449
        eyestyle_61 eyestyle_62 eyestyle_63 eyestyle_64 eyestyle_65 eyestyle_66 eyestyle_67 eyestyle_68
        eyestyle_69 eyestyle_70 eyestyle_71 eyestyle_72 eyestyle_73 eyestyle_74 eyestyle_75 eyestyle_76
        eyestyle_77 eyestyle_78 eyestyle_79 eyestyle_80 eyestyle_81 eyestyle_82 eyestyle_83 eyestyle_84
        eyestyle_85 eyestyle_86 eyestyle_87 eyestyle_88 eyestyle_89 eyestyle_90 eyestyle_91 eyestyle_92
        """;

    // they hold nothing that code reaches, and rest on the frame that others choose
    const string Resting = """
        _2many_5113 ajfje83_4815 allprops_5042 avatksinn_4824 bi9r_4761 bubde93_4742 bubf9844_4748 bubijse_4743
        bubisfj83_4760 bubjs81_4763 bubjs83_4756 bubjs8_4766 bubkf98_4764 bubosf893_4746 bubosfe8_4752 bubs72_4753
        bubs81_4747 bubs822_4745 bubs89f3_4754 bubs98_4757 bubsa8_4762 bubsf33_4741 bubsf898_4744 bubsfj822_4751
        bubsfj8_4755 bubsj2_4765 bububu3s_4750 bububujhet_4759 categorry_4911 chahhtes38_5120 chahrububel_5152
        chhacuokf3_5153 cjhae7cm3_5154 colorpiicck_4951 colrorsset_5127 coolorsal_4879 customm2_4847 dkeiise_5159
        dsisiable_5210 eehhahe_4862 elementcircleicons_4933 enendretdy_5215 eyewinks_2344 eyyescolor_4825 fafsef_4966
        ffiaodes_4871 fifoiesof_5345 fja8e8s2_5035 fosnintt_4997 fssloot_5140 giiifts_4856 hairlogo_4826 headvornel_5282
        hitsfaw_5295 jigjeig93_4870 jselelcte_5128 locokiok_5086 mamleohalog_4829 morloitems_5021 newssbanner_4861
        noprevsetes_4874 nornaomlad_4900 nugugeiie_5244 ochah83f_5122 ppetpagpes_5108 presnesitn_4843 queltihead_5199
        quesitnons_5344 quibxhaad_5239 righthiaror_5370 saveloadscenes_5136 selelcitim_4919 selelcted_4944 selelctmuci_5181
        selelctosfe_5160 selleclt_5090 sellecteon_5104 sellectmote_5131 sellectslot_4833 shadoolock_5349 shadowoon_4902
        siideoall_4845 skiitsaves_5174 skitbgs_4817 slelelctocloksin_4955 slselcsiwthc_4821 socialicons_5376 starrnumbs_4932
        starsmorlo_5025 thouhghtse_5121 tobrenhead_5257 travellbtf_5369 weaponpoz_4889 wems2_5306 wems3_5307 wems4_5308
        wems5_5309 wemush_5305 wrorongcorrect_5339 xmaspresent_5022
        """;

    /// <summary>
    /// Turns a table into rows, one for each line. Trimming takes off the spaces at both ends and a
    /// carriage return, should the source have Windows line ends. Together with RemoveEmptyEntries
    /// it also drops lines of nothing but spaces, so line[0] exists for each line that reaches the
    /// filter. Only a # that comes first marks a heading; one further along stays in the row and
    /// goes to the parser. EyeStyles and Resting do not pass through here, so a heading inside them
    /// would be read as names.
    /// </summary>
    static IEnumerable<string> Lines(string table) =>
        table.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Where(line => line[0] != '#');

    /// <summary>Rows that differ in nothing but their names.</summary>
    static IEnumerable<string> Alike(string names, string rest) => Names.Expand(names).Select(name => $"{name} {rest}");
}
