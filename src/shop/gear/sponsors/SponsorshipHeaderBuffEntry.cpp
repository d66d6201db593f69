/*
 * Fills an entry with a picture and, if there is an end time, a countdown that raises
 * OnTimerExpired when it completes.
 */
#include "shop/gear/sponsors/SponsorshipHeaderBuffEntry.h"

#include "data/images/ImageLoader.h"

void SponsorshipHeaderBuffEntry::Init(const std::string& textureUrl, const std::optional<DateTime>& endTime,
                                      bool isSponsor) {
  if (!textureUrl.empty()) ImageLoader::Load(this, textureUrl, texture, ImageLoader::SetActive);
  sponsorMark->SetActive(isSponsor);
  timer->gameObject->SetActive(endTime.has_value());
  // Without an end the timer is hidden and doesn't raise OnTimerExpired.
  if (!endTime) return;
  timer->onTimerComplete.Add(this, [this] { OnTimerExpired.Raise(); });
  timer->OverrideFormatString("{1}{2}");  // there is room for one unit
  timer->InitAndStartTimer(*endTime);
}

void SponsorshipHeaderBuffEntry::ShowEnded() {
  picture->SetActive(false);
  timer->gameObject->SetActive(false);
  ended->SetActive(true);
}
