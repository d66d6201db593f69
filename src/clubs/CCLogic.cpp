#include "clubs/CCLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "player/PlayerLogic.h"

namespace CCLogic {
TurfWarData::TurfWarState TurfWarState() {
  const auto player = PlayerLogic::CurrentPlayer();
  const bool hasContest =
      MobileConfigRepository::Vars().settings.turfWarEnabled && player && !player->turfWarState.empty();
  return hasContest ? player->turfWarState.front().state : TurfWarData::TurfWarState::None;
}
bool IsClubAdministrator() {
  const auto player = PlayerLogic::CurrentPlayer();
  return player && (player->clubTitle == CountryClubTitle::Owner || player->clubTitle == CountryClubTitle::Director);
}
}  // namespace CCLogic
