/*
 * Shows the part of the tile that fits the player's sponsorship state and counts down to the next
 * change. Created makes Init the handler of the timer, so that Init runs again when the countdown
 * completes and picks the section and the end time afresh.
 */
#include "shop/gear/sponsors/SponsorShipCanvas.h"

#include "core/strings/ZuzuStrings.h"
#include "data/images/ImageLoader.h"
#include "shop/gear/SponsorLogic.h"

void SponsorShipCanvas::Created() { timerLabel->onTimerComplete.Add(this, &SponsorShipCanvas::Init); }

void SponsorShipCanvas::Init() {
  const bool isOpen = SponsorLogic::HasReachedSponsorshipLevel();
  const bool isActive = SponsorLogic::IsSponsorshipActive(), isWaiting = SponsorLogic::IsSponsorInWaitingPeriod();
  tapOrClick->SetText(ZuzuStrings::TapToSelect());
  activeSection->SetActive(isOpen && isActive);
  purchaseAbleSection->SetActive(isOpen && isWaiting);
  inActiveSection->SetActive(isOpen && !isActive && !isWaiting);
  lockedSection->SetActive(!isOpen);
  sponsorshipButton->SetEnabled(isOpen);

  if (const auto sponsor = SponsorLogic::ActiveSponsorDef(); sponsor && isActive)
    ImageLoader::Load(this, SponsorLogic::SponsorLogoLarge(sponsor->code), sponsorLogo);
  // An active sponsorship takes precedence over a wait; with neither there is no time and the
  // timer's section is hidden.
  const auto until = isActive    ? SponsorLogic::SponsorshipEndTime()
                     : isWaiting ? SponsorLogic::SponsorshipNextTime()
                                 : std::nullopt;
  timerSection->SetActive(until.has_value());
  if (until) timerLabel->InitAndStartTimer(*until);
}
