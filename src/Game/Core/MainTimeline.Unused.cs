namespace Plumiver.Game;

// Fields without a use in this edition.
[Members("""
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
    """)]
partial class MainTimeline;
