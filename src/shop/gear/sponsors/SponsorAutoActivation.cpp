/*
 * Announces a sponsorship that was activated without asking: it fills in logo, cost and text,
 * plays the tween and holds the panel for exitDelay.
 */
#include "shop/gear/sponsors/SponsorAutoActivation.h"

#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "shop/gear/SponsorLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateSponsorAutoActivation, SponsorAutoActivation, "SponsorAutoActivation", BaseWidth)

Routine SponsorAutoActivation::AnimateInAndWait(bool purchased, std::int32_t cost) {
  // Without an active sponsor the logo is left as it is.
  if (const auto sponsor = SponsorLogic::ActiveSponsorDef())
    ImageLoader::Load(this, SponsorLogic::SponsorLogoMedium(sponsor->code), sponsorLogo);
  costObject->SetActive(purchased);
  // A cost of 50 reads -50, while 0 gets no minus sign.
  costLabel->SetText((cost > 0 ? "-" : "") + ToText(cost, "N0"));
  activeLabel->SetText(
      StringTable::GetString(purchased ? "Sponsor.SponsorshipAutoPurchased" : "Sponsor.SponsorshipAutoActivated"));
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, 0);
  co_await Seconds(exitDelay);
}
