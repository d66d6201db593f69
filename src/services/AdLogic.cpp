/*
 * Decides from the current game and the mobile configuration whether an advert or a sponsor's
 * request is due. Both functions only read shared state, so the answer can change between calls.
 */
#include "services/AdLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "account/session/SessionLogic.h"
#include "devices/SwingDeviceManager.h"
#include "play/game/GameSession.h"

bool AdLogic::ShouldShowBackNineInterstitial() {
  const auto& game = SessionLogic::ActiveGameSession();
  return !SwingDeviceManager::IsDeviceMode() && game && game->GetCourseMode() == CourseMode::Full &&
         game->currentHoleIndex == 9;
}

bool AdLogic::IsTwitterSponsorActive(const std::string& tournamentId) {
  const auto& adverts = MobileConfigRepository::Vars().advertisement;
  if (!adverts || !adverts->socialPostSponsor || !adverts->socialPostSponsor->enabled) return false;
  const auto& sponsor = *adverts->socialPostSponsor;
  const DateTime now = DateTime::UtcNow();
  // The period counts only if both dates are set, and both ends belong to it. With a start date
  // alone, the sponsor is active at once.
  if (sponsor.startDate && sponsor.endDate && (now < *sponsor.startDate || now > *sponsor.endDate)) return false;
  // A sponsor without a tournament id is active in every tournament.
  return sponsor.tournamentId.empty() || sponsor.tournamentId == tournamentId;
}
