namespace Plumiver.Game;

// The state of the whole game. Scripts reach every field by its name, saves keep many of them under it.
// "haircolor{1..21}" are the hair colours of 21 slots: haircolor[slot] in code, "haircolor3" to a script.
[Members("""
    # On the stage: games list and mini-games
    MovieClip    allgames ballx{1..6} quib bgb bunny{1..10} bunnybt{1..10} calc ceiling correctwrong disablecalc
    MovieClip    duckx{1..18} orlie orlietouch floorx gamebar gameconfirmx hitleft hitnote{1..5} hitright hitspot{1..5}
    MovieClip    hittop queltmascot tobren marker mathchat minigameover miniopen moon{1..25} musicx notebt{1..6}
    MovieClip    nugget{1..12} perfect{1..5} refreshx tapbt timerbar vav viitouch
    TextField    wavex

    # On the stage: options page
    MovieClip    bgmbt
    TextField    bgmtxt
    MovieClip    creditsbt creditsx exitbt fontbt fontoption fullscreenbt lagbt
    TextField    lagtxt
    MovieClip    opt{1..4} resetbt resetdata sfxbt
    TextField    sfxtxt
    MovieClip    titlebt tutorialbt

    # On the stage: studio
    MovieClip    bgscenego botx char{1..8} chatscenego chattest editmodego groundtouch posesgo prop{1..10} propsgo
    MovieClip    savesgo scenehider topblack topscene

    # On the stage: dress-up home screen
    MovieClip    bottombar char cheatsx claimsystem colorbox custombox faceopen gocir leftbar letgo letgo2 myprogo
    MovieClip    numshow otherbts presetx1 rightbar skitback studioban topbar tutorialgo

    # On the stage: life mode
    MovieClip    box cantchat lifebts npc{1..2} npcchatgo spawn{1..5} statusgo teleleftbt telemidbt telemidleftbt
    MovieClip    telemidrightbt telerightbt travelbt travelopen walkbox

    # On the stage: skit maker and skit playback
    MovieClip    chars makergo skittutorialgo titlescreengo

    # On the stage: title, opening, fades and transitions
    MovieClip    circleb fademe fademe2 fadeout fadex fakefadex logox opening termsopen titlebg touchx
    PortalFade   trans

    # On the stage: prize draw
    MovieClip    collectiongo morlogo morloscreen notenough showrates

    # Start-up, options and general flags
    Value        app fullscreen checkterms godo lag checkforgifts servername exitmap showad backx rater datatext
    Value        giftcheck bgpage restudio i getfid

    # Kept for scripts that ask: nothing in the game reads them
    Value        adreward sendroomonce giftid gifttitle giftmsg giftdate giftmsg2 giftlink giftlinkpick giftgems
    Value        serverpick gidx{0..5} gtitlex{0..5} gmsgx{0..5} gdescx{0..5} glinkx{0..5} glinkpickx{0..5} ggemsx{0..5}
    Value        bonusstars oldportalpick rateuppage gameover savegame icheated transferonce hider fails bosspick addnum
    Value        narrator narratorname narratorchat maxparts un{1..8} skitmusic staramount{1..4} stayattack
    Value        stayskill{1..3} atktype{11..14} at100 skincolorpick haircolorpick haircoloraltpick haircolorfadepick
    Value        haircoloraccpick eyecolorpick pupilcolorpick glassescolorpick acccolorpick eyecoloraltpick
    Value        pupilcoloraltpick glassescoloraltpick acccoloraltpick shirtcolorpick sleevescolorpick pantscolorpick
    Value        glovescolorpick beltcolorpick shoescolorpick shirtcoloraltpick sleevescoloraltpick pantscoloraltpick
    Value        glovescoloraltpick beltcoloraltpick shoescoloraltpick hatcolorpick othercolorpick capecolorpick
    Value        wingscolorpick tailcolorpick scarfcolorpick hatcoloraltpick othercoloraltpick capecoloraltpick
    Value        wingscoloraltpick tailcoloraltpick scarfcoloraltpick weaponcolorpick backweaponcolorpick shieldcolorpick
    Value        weaponcoloraltpick backweaponcoloraltpick shieldcoloraltpick myhpstat mypatkstat mymatkstat mypdefstat
    Value        mymdefstat myaccstat myevastat mycritstat myresstat mystarsstat patkleader matkleader pdefleader
    Value        mdefleader hpleader accleader evaleader critleader resleader starsleader elementleader oldstatsx
    Value        oldvitstat oldstrstat oldintstat oldaccstat oldevastat oldcritstat stageprogress{1..6}
    Value        stageelement{1..6} stagenum{1..6} stagename{1..6} stagekind{1..6} stagename stageelement stagewaves
    Value        stagepick stagelevel stagelevel{1..6} stagexp stagexp{1..6}
    Value        {buff,turn}{patk,matk,pdef,mdef,heal,acc,dodge,crit,res,burn,poison,stun}{1..13}
    Value        {ebuff,eturn,enebuff,eneturn}{patk,matk,pdef,mdef,heal,acc,dodge,crit,res,burn,poison,stun}{1..3}
    Value        eturncrit13 eneturncrit13
    Value        e{1..3}{buff,turn}{patk,matk,pdef,mdef,heal,acc,dodge,crit,res,burn,poison,stun}{1..13}

    # Stamina, level and timers
    Value        vidadtimer maxstam stamtimer exporttimer levelnum

    # Mini-game state
    Value        playrndsfx goducktimer{1..18} goduck{1..18} goduckxpos{1..18} still speed scaler runtimer runmaxtimer
    Value        running charani dash dashtimer dashquick dashcd myTransform myTransform2 facetimer duckspeed
    Value        duckrotspeed minigethit minigethittimer startgame endchoice difficulty timer maxtimer gainpoints
    Value        bonusgame
    Color        minic viic

    # Profile pickers and dress-up state
    Value        currentjob currenttrait currentrelationship choosecolor oldpose1 oldpose2 changestillx

    # Studio working state
    Value        chatheight chatscaler chatscalery chatscaleextra{1..8} savemode scenescaler{1..8} sceneselectchar

    # Non-player characters
    Value        npcpresetx{1..2} npcorderx{1..2} npcfavgiftx{1..2} npcmsg{1..3}x{1..2} npctalk{1..5}x{1..2}
    Value        npcask{1..10}x{1..2} npcgiftmsg{1..3}x{1..2} npcgiftbest{1..3}x{1..2} npcgiftnorm{1..3}x{1..2}
    Value        npcquizx{1..2} npcquestion{1..10}x{1..2} npcanswer{1..10}x{1..2} npcb{1..3}x{1..10}x{1..2}
    Value        npccorrect{1..3}x{1..2} npcallcorrectx{1..2} npcwrongx{1..2} npcchar{1..2} npcload

    # Skit maker and skit playback
    Value        makerexplain skitscaler skitscene skitamount skitbg skitbgzoom flip{1..8} skitchar{1..6} part talk{1..6}
    Value        skitchat{1..6} seyes{1..6} seyebrows{1..6} sblush{1..6} smouth{1..6} spose{1..6} emote{1..6}
    TextFormat   myFormatx{1..2}
    Value        maxpartsm skitnameshowm skittitlem skitmusicm firsttime2

    # Outline colours
    Value        skinoutline hairoutline eye1outline eye2outline pupil1outline pupil2outline skinoutline{1..8}
    Value        hairoutline{1..8} eye1outline{1..8} eye2outline{1..8} pupil1outline{1..8} pupil2outline{1..8}

    # Colours of the figure on screen and of the portraits
    Color        colordisplay{1..12} skinpreview skinpreview{1..20} fadepreview fadepreview{1..20} altpreview
    Color        altpreview{1..20} hairpreview hairpreview{1..20} eye1preview eye2preview eye1preview{1..20}
    Color        eye2preview{1..20} skinpreviewx{1..5} fadepreviewx{1..5} altpreviewx{1..5} hairpreviewx{1..5}
    Color        eye1previewx{1..5} eye2previewx{1..5} cx{1..5} eye1c{1..2} eye2c{1..2} pupil1c{1..2} pupil2c{1..2}
    Color        glassesc{1..3} accessoryc{1..3} skinc{1..2} shirtc{1..3} sleevesc{1..3} pantsc{1..3} glovesc{1..3}
    Color        shoesc{1..3} beltc{1..3} hatc{1..3} otherc{1..3} scarfc{1..3} capec{1..3} wingsc{1..3} tailc{1..3}
    Color        weaponc{1..3} backweaponc{1..3} shieldc{1..3}

    # Colours of studio characters and skit speakers, by their number
    Color        skinc{1..2}x{0..8} cx{1..5}x{0..8} eye1c{1..3}x{0..8} eye2c{1..3}x{0..8} pupil1c{1..3}x{0..8}
    Color        pupil2c{1..3}x{0..8} glassesc1x{0..8} glassesc3x{0..8} accessoryc1x{0..8} accessoryc3x{0..8}
    Color        hatc1x{0..8} hatc3x{0..8} otherc1x{0..8} otherc3x{0..8} shirtc1x{0..8} shirtc3x{0..8} sleevesc1x{0..8}
    Color        sleevesc3x{0..8} pantsc1x{0..8} pantsc3x{0..8} beltc1x{0..8} beltc3x{0..8} glovesc1x{0..8}
    Color        glovesc3x{0..8} shoesc1x{0..8} shoesc3x{0..8} capec1x{0..8} capec3x{0..8} scarfc1x{0..8} scarfc3x{0..8}
    Color        tailc1x{0..8} tailc3x{0..8} wingsc1x{0..8} wingsc3x{0..8} weaponc1x{0..8} weaponc3x{0..8}
    Color        backweaponc1x{0..8} backweaponc3x{0..8} shieldc1x{0..8} shieldc3x{0..8} pcx{1..3} peye{1..2}c{1..3}
    Color        pglassesc{1..3} paccessoryc{1..3} pskinc{1..2} pshirtc{1..3} ppantsc{1..3} pglovesc{1..3} pshoesc{1..3}
    Color        pbeltc{1..3} pnecklacec{1..3} phatc{1..3} potherc{1..3} pscarfc{1..3} pcapec{1..3} pwingsc{1..3}
    Color        ptailc{1..3} pweaponc{1..3} pbackweaponc{1..3} pshieldc{1..3}

    # Screen, music and sound
    Value        musicplay mapx
    SoundChannel myChannel myChannel2 myChannel3 myChannel4
    Sound        popmusicx arcademusicx calmmusicx funkymusicx morlomusicx rockstarmusicx schoolgamemusicx schoolmusicx
    Sound        townmusicx tropicmusicx titlemusicx bamboomusicx desertmusicx halloweenmusicx snowmusicx phantommusicx
    Sound        clicksfx clicksfx3 buysfx freegemsfx gameoversfx talksfx pointsfx asksfx correctsfx giftsfx giftbestsfx
    Sound        giftmidsfx giftgoodsfx quizcompletesfx quizsfx star5sfx star6sfx starsfx wrongsfx catch1sfx catch2sfx
    Sound        misssfx quack{1..5}sfx aburozaza1sfx aburozaza2sfx abuisa1sfx abuisa2sfx abukune1sfx abukune2sfx
    Sound        abutuyu1sfx abutuyu2sfx abuzuwa1sfx abuzuwa2sfx
    Value        musicchoice

    # Records of the two non-player characters
    Value        npcnamex{1..2} npcjob{1..2} npctrait{1..2} npcrelationship{1..2} npcgender{1..2} npcfronthair{1..2}
    Value        npcrearhair{1..2} npcbackhair{1..2} npcponytail{1..2} npcahoge{1..2} npceyes{1..2} npceyebrows{1..2}
    Value        npcpupil{1..2} npcmouth{1..2} npcblush{1..2} npcglasses{1..2} npcaccessory{1..2} npchat{1..2}
    Value        npcother{1..2} npcheightx{1..2} npcstance{1..2} npcshirt{1..2} npcsleeves{1..2} npcpants{1..2}
    Value        npcbelt{1..2} npcgloves{1..2} npcshoes{1..2} npccape{1..2} npcscarf{1..2} npcwings{1..2} npctail{1..2}
    Value        npcweapon{1..2} npcbackweapon{1..2} npcshield{1..2} npchaircolor{1..2} npceye1color{1..2}
    Value        npceye2color{1..2} npcpupil1color{1..2} npcpupil2color{1..2} npcglassescolor{1..2}
    Value        npcaccessorycolor{1..2} npchatcolor{1..2} npcothercolor{1..2} npcshirtcolor{1..2} npcsleevescolor{1..2}
    Value        npcpantscolor{1..2} npcbeltcolor{1..2} npcglovescolor{1..2} npcshoescolor{1..2} npccapecolor{1..2}
    Value        npcscarfcolor{1..2} npcwingscolor{1..2} npctailcolor{1..2} npcweaponcolor{1..2} npcbackweaponcolor{1..2}
    Value        npcshieldcolor{1..2} npcskincolor{1..2} npchaircoloralt{1..2} npcglassescoloralt{1..2}
    Value        npcaccessorycoloralt{1..2} npchatcoloralt{1..2} npcothercoloralt{1..2} npcshirtcoloralt{1..2}
    Value        npcsleevescoloralt{1..2} npcpantscoloralt{1..2} npcbeltcoloralt{1..2} npcglovescoloralt{1..2}
    Value        npcshoescoloralt{1..2} npccapecoloralt{1..2} npcscarfcoloralt{1..2} npcwingscoloralt{1..2}
    Value        npctailcoloralt{1..2} npcweaponcoloralt{1..2} npcbackweaponcoloralt{1..2} npcshieldcoloralt{1..2}
    Value        npchaircolorfade{1..2} npchaircoloracc{1..2} npceyehigh{1..2} npceyecam{1..2} npceyewink{1..2}
    Value        npchead{1..2} npcchin{1..2}

    # Save store, profile and progress
    SharedObject save1
    Value        saveslot1 myemote scenepick sceneamount sceneportalpick channel firsttime accountx passx myprofile
    Value        friendid secretid myname lifemap lifespawn staminax highscore{1..16} totalpulls giftsclaimed tutorial
    Value        mutesfx mutemusic o{1..50} c{1..140} xp{1..150} qc{1..150}

    # Character slots 1 to 20; 21 is scratch space for a swap
    Value        bg{1..21} shadow{1..21} slot namex{1..21} job{1..21} trait{1..21} relationship{1..21} gender{1..21}
    Value        fronthair{1..21} rearhair{1..21} backhair{1..21} ponytail{1..21} ahoge{1..21} eyes{1..21}
    Value        eyebrows{1..21} pupil{1..21} mouth{1..21} blush{1..21} glasses{1..21} accessory{1..21} hat{1..21}
    Value        other{1..21} heightx{1..21} stance{1..21} shirt{1..21} sleeves{1..21} pants{1..21} belt{1..21}
    Value        gloves{1..21} shoes{1..21} cape{1..21} scarf{1..21} wings{1..21} tail{1..21} weapon{1..21}
    Value        backweapon{1..21} shield{1..21} haircolor{1..21} eye1color{1..21} eye2color{1..21} pupil1color{1..21}
    Value        pupil2color{1..21} glassescolor{1..21} accessorycolor{1..21} hatcolor{1..21} othercolor{1..21}
    Value        shirtcolor{1..21} sleevescolor{1..21} pantscolor{1..21} beltcolor{1..21} glovescolor{1..21}
    Value        shoescolor{1..21} capecolor{1..21} scarfcolor{1..21} wingscolor{1..21} tailcolor{1..21}
    Value        weaponcolor{1..21} backweaponcolor{1..21} shieldcolor{1..21} skincolor{1..21} haircoloralt{1..21}
    Value        glassescoloralt{1..21} accessorycoloralt{1..21} hatcoloralt{1..21} othercoloralt{1..21}
    Value        shirtcoloralt{1..21} sleevescoloralt{1..21} pantscoloralt{1..21} beltcoloralt{1..21}
    Value        glovescoloralt{1..21} shoescoloralt{1..21} capecoloralt{1..21} scarfcoloralt{1..21} wingscoloralt{1..21}
    Value        tailcoloralt{1..21} weaponcoloralt{1..21} backweaponcoloralt{1..21} shieldcoloralt{1..21}
    Value        haircolorfade{1..21} haircoloracc{1..21}

    # The studio scene being edited
    Value        scenebg scenerotation{1..8} sceneflip{1..8} scenechar{1..8} scenehidechat{1..8} scenebubble{1..8}
    Value        scenechat{1..8} sceneemote{1..8} sceneheight{1..8} scenetextcolor{1..8} scenebubblecolor{1..8}
    Value        xpos{1..8} ypos{1..8} propxpos{1..10} propypos{1..10} proppick{1..10} propon{1..10} propflip{1..10}
    Value        propheight{1..10}

    # Character slots: the last attributes of the character record
    Value        eyehigh{1..21} eyecam{1..21} eyewink{1..21} head{1..21} chin{1..21} elementx{1..21} rarityx{1..21}
    Value        answer1x{1..21} answer2x{1..21} answer3x{1..21} answer4x{1..21}
    Value        answer5x{1..21} answer6x{1..21} answer7x{1..21} answer8x{1..21}

    # Studio scenes: the nine saved scenes
    Value        scenebgx{1..9} scenerotation{1..8}x{1..9} sceneflip{1..8}x{1..9} scenechar{1..8}x{1..9}
    Value        scenehidechat{1..8}x{1..9} scenebubble{1..8}x{1..9} scenechat{1..8}x{1..9} sceneemote{1..8}x{1..9}
    Value        sceneheight{1..8}x{1..9} scenetextcolor{1..8}x{1..9} scenebubblecolor{1..8}x{1..9} xpos{1..8}x{1..9}
    Value        ypos{1..8}x{1..9} propxpos{1..10}x{1..9} propypos{1..10}x{1..9} proppick{1..10}x{1..9}
    Value        propon{1..10}x{1..9} propflip{1..10}x{1..9} propheight{1..10}x{1..9} stance{1..8}x{1..9}

    # Prize items
    Value        giftname{1..140}

    # Assorted state of title, studio and life mode
    Value        pagepose pagepreset editablex proprofile nomoregifts promogiftcheck artistpick chpage skittutorial
    Value        minigame showbanner openchoice teleportleft teleportmid teleportright teleportmidleft teleportmidright
    Value        spawnleft spawnmid spawnright spawnmidleft spawnmidright npctap mememode autoretryon autotries gotonext
    Value        winner specialcode{1..4} gotodressup dressslot newgametimer showweapon showweapon{1..8} oldheightx

    # Preset record
    Value        pname pgend pfron prear pback ppony pahog peyes ppupi pbrow pmout pblus pglas pacce phat pothe pheig
    Value        pstan pshir ppant pbelt pglov pshoe pslee pcape pscar pwing ptail pweap pbwep pshie phairc peye1c peye2c
    Value        ppup1c ppup2c pglasc paccec phatc pothec pshirc ppantc pbeltc pglovc pshoec psleec pcapec pscarc pwingc
    Value        ptailc pweapc pbwepc pshiec pskinc phaira pglasa paccea phata pothea pshira ppanta pbelta pglova pshoea
    Value        psleea pcapea pscara pwinga ptaila pweapa pbwepa pshiea phairf phairr ptrait pjob prelat pickpreset

    # Non-player characters: friendship levels
    Value        ulevel{1..150} xpneed{1..150} xphigh{1..150}

    # Home screen (dress-up)
    Value        dontbedumb eback cheatson leaderboardpick switchshoppage unitstory unitmapx gotoroom gotoid squadon
    Value        unitselect unitonpage unitpick unitpageon swapchar openinfo lockslot{1..8} hairdownpage hairuppage
    Value        custompage maxfronthairfemale maxfronthairmale maxrearhairfemale maxrearhairmale maxbackhair maxponytail
    Value        maxahoge maxeyes maxeyebrows maxmouth maxblush maxglasses maxaccessory maxhat maxother maxshirt maxpants
    Value        maxbelt maxgloves maxshoes maxsleeves maxcape maxscarf maxwings maxtail maxweapon maxbackweapon
    Value        maxshield maxgender maxstance maxpupil maxamount endamount skincoloron haircoloron haircoloralton
    Value        haircolorfadeon haircoloraccon eyecoloron pupilcoloron glassescoloron accessorycoloron
    Value        accessorycoloralton eyecoloralton pupilcoloralton glassescoloralton shirtcoloron sleevescoloron
    Value        pantscoloron glovescoloron beltcoloron shoescoloron shirtcoloralton sleevescoloralton pantscoloralton
    Value        glovescoloralton beltcoloralton shoescoloralton hatcoloron othercoloron capecoloron wingscoloron
    Value        tailcoloron scarfcoloron hatcoloralton othercoloralton capecoloralton wingscoloralton tailcoloralton
    Value        scarfcoloralton weaponcoloron backweaponcoloron shieldcoloron weaponcoloralton backweaponcoloralton
    Value        shieldcoloralton opencustompage opencustompageon openthing numopen zoomin hideall startscalex
    Value        startscaley openaddnum openmaxpages pickitem leftamount scax scay holddown holdtimer maxholdtimer
    Value        mousedown selecton firstpick secondpick

    # Mini-games: shared state
    Value        iv scorex livesx scoreneed{1..8} gamegemprize{1..8} winminigems

    # Prize draw
    Value        max6stars morlopick rndrate rnditem enterrate rndrate{1..10} rnditem{1..10} enterrate{1..10} sfxturn

    # Studio scene editor
    Value        leavestudio scenehide editmode editprop proppick totalprops scenescalery{1..8}
    TextFormat   myFormatz{1..8}
    Value        doone sideopen posesopen

    # Skit maker
    Value        skitpagem io gotitle gopart skitscaler{1..2} oldskitscene sbubblecolor{1..2} stextcolor{1..2}
    Value        swink{1..2} scam{1..2} shigh{1..2} semote{1..2}

    # Mini-games 1 to 8
    Value        gamequestions add{1..3} gameanswer submitanswer submitgo wrongtimer randomlast vari correctanswer
    Value        nuggetdrop nuggetdroptimer nuggetdroptimercd leftmost rightmost phantomwave rndmax{1..5} onnote tapnote
    Value        moongo{1..25} moonturn moonrandom jumptimer jumping gravity yspeed maxyspeed viispeed viitouching
    Value        balltimer{1..6} ballxspeed{1..6} ballyspeed{1..6} ballgo{1..6} basespeed checkx orlietouching orliespeed
    Value        notepicka notepickb notepickc notepickd notepicke notepickf notegoa{1..5} notegob{1..5} notegoc{1..5}
    Value        notegod{1..5} notegoe{1..5} notegof{1..5} notetapa notetapb notetapc notetapd notetape notetapf
    Value        timerleft timerright pickleft pickright bunnytap bunnypopup bunnypopuptimer bunnyrandom bunnyshow{1..10}
    Value        bunnytap{1..10} bunnygo{1..10} cantmisstimer{1..10} bunnytimer{1..10}

    # Life mode
    Value        npcxpos{1..2} clickpointa scaleme portalpick quicktimer oldmusicpick namenpc{1..150} travelnpc{1..150}
    Value        npcflip{1..2}
    """)]
public sealed partial class MainTimeline;
