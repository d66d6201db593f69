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
}  // namespace CCLogic
