namespace Plumiver.Content;

/// <summary>What frames the face. The girls' styles have numbers below those of the boys.</summary>
sealed partial class FrontHair : Hairdressing
{
    public override void Describe() => AddAll(
        GirlsFrontHair, GirlsFringes, GirlsFancyFronts, GirlsBluntCuts, GirlsLayeredCuts, GirlsBraids, GirlsCurls, GirlsPinned,
        BoysFrontHair, BoysFringes, BoysWildFronts, BoysBarberCuts, BoysGrownOut,
        LooseHair);
}
