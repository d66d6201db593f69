/*
 * Declares a card with two stages: Init and AnimateIn present the reputation, after which
 * ShowSponsorUnlock may run for each sponsor. All sponsors share one texture and one name label.
 */
#pragma once
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "net/records/SponsorPackData.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/packs/PackCard.h"

// The last card of a reveal: the reputation gained, and the sponsors that it unlocks.
class SponsorPackReputationEntry final : public PackCard {
 public:
  void Init(SponsorPackData::PackTier tier, std::int32_t reputation);
  // Nothing is counted up here, so the common card movement is enough.
  Routine AnimateIn() { return SlideInAndTurn(); }
  Routine ShowSponsorUnlock(SponsorDef sponsor);

 private:
  static constexpr int sponsorUnlockTweenGroup = 86;

  Part<Label> packName{this, "packName"}, descName{this, "descName"}, unlockName{this, "unlockName"};
  Part<Widget> tierBackground{this, "tierBackground"};
  Part<TextureWidget> sponsorTexture{this, "sponsorTexture"};
  Part<ParticleSystem> sparks{this, "sparks"};
};
