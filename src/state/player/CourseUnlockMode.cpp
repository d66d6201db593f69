/*
 * Compares the player's joining date with the configured one; a missing player, setting or date,
 * or an unreadable date, gives false.
 */
#include "state/player/CourseUnlockMode.h"

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "state/player/PlayerLogic.h"

namespace MobileConfigRepository {
bool CourseUnlockMode() {
  const auto player = PlayerLogic::CurrentPlayer();
  const auto& unlock = Vars().courseUnlockDate;
  if (!player || !unlock || unlock->date.empty()) return false;
  const auto date = FromText<DateTime>(unlock->date);
  if (!date) DebugUtils::LogWarning("The course unlock date is no date: " + unlock->date);
  // Joining exactly at the configured moment counts as after it.
  return date && player->memberSince >= *date;
}

}  // namespace MobileConfigRepository
