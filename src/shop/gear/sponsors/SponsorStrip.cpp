/*
 * Picks the button for the player's sponsorship state and runs two timers towards the same end.
 * Init decides on the buttons and the time, SetTimer starts or stops the timers, and a completed
 * timer leads back to Init with the stored offer.
 */
#include "shop/gear/sponsors/SponsorStrip.h"

#include "data/images/ImageLoader.h"
#include "shop/gear/SponsorLogic.h"

void SponsorStrip::Created() {
  // Only the visible one of the two counts down.
  for (TimerLabel* timer : {&*timerLabel, &*nextTimerLabel}) {
    timer->onTimerComplete.Add(this, [this] { Init(isOffered); });
  }
}

void SponsorStrip::Init(bool offered) {
  isOffered = offered && SponsorLogic::HasReachedSponsorshipLevel();
  const bool isActive = SponsorLogic::IsSponsorshipActive(), canBeActivated = SponsorLogic::CanBeActivated();
  buttonActiveSponsor->gameObject->SetActive(isOffered && isActive);
  buttonSponsorActivate->gameObject->SetActive(isOffered && canBeActivated);
  buttonNextSponsor->gameObject->SetActive(isOffered && !isActive && !canBeActivated);
  if (const auto sponsor = SponsorLogic::ActiveSponsorDef(); sponsor && isActive) {
    ImageLoader::Load(this, SponsorLogic::SponsorLogoLarge(sponsor->code), sponsorLogo);
  }
  const bool isWaiting = !isActive && !canBeActivated;
  // A sponsor that can be activated gets the end time too; if that is absent or past, SetTimer
  // hides the timers.
  SetTimer(isWaiting ? SponsorLogic::SponsorshipNextTime() : SponsorLogic::SponsorshipEndTime());
}

// Ignores a past time, whose timer would complete and restart endlessly.
void SponsorStrip::SetTimer(const std::optional<DateTime>& end) {
  const bool isRunning = end && *end > DateTime::UtcNow();
  timerParent->SetActive(isRunning);
  nextTimerLabel->gameObject->SetActive(isRunning);
  // Both stop before the test, so that neither goes on towards an earlier end.
  timerLabel->CancelTimer();
  nextTimerLabel->CancelTimer();
  if (!isRunning) return;
  timerLabel->InitAndStartTimer(*end);
  nextTimerLabel->InitAndStartTimer(*end);
}
