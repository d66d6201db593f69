/*
 * Fills the reputation card with tier and amount, and then presents unlocked sponsors on it, one
 * per call of ShowSponsorUnlock.
 */
#include "shop/gear/packs/SponsorPackReputationEntry.h"

#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/packs/PackTiers.h"

void SponsorPackReputationEntry::Init(SponsorPackData::PackTier tier, std::int32_t reputation) {
  tierBackground->SetColor(PackTiers::ColorOf(tier));
  packName->SetText(PackTiers::DisplayName(tier));
  descName->SetText(StringTable::GetFormattedString("sponsor.reputationAward", ToText(reputation, "N0")));
}

// Overwrites the logo and name of the sponsor before, so await one call before making the next.
// The sparks wait for the tween to end.
Routine SponsorPackReputationEntry::ShowSponsorUnlock(SponsorDef sponsor) {
  ImageLoader::Load(this, SponsorLogic::SponsorLogoMedium(sponsor.code), sponsorTexture);
  unlockName->SetText(sponsor.displayName);
  co_await Play(sponsorUnlockTweenGroup);
  sparks->Play();
}
