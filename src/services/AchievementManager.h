#pragma once
#include "core/NotBuilt.h"
#include "core/commands/BaseCommand.h"

struct Award;

// Achievements of the platform's own service.
namespace AchievementManager {
inline void Create() { NotBuilt("platform achievements"); }
inline Routine AuthenticateUserWithProvider(Ref<BaseCommand> /*command*/) { co_return; }
inline void ReportAchievement(const Award& /*award*/) {
  NotBuilt("services: awards go to the platform's achievements");
}
inline void ReportCareerEarning() {}  // only where the player is signed in there
}  // namespace AchievementManager
