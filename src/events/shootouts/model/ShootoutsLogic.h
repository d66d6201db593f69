#pragma once
#include <optional>
#include <string>

#include "events/EventDeepLinks.h"
#include "events/shootouts/model/ShootoutsModel.h"

// Whether shootouts are there for the signed-in player, and what this device remembers of them.
namespace ShootoutsLogic {
bool ActiveShootout();
bool ShouldDisplayShootout();
bool PlayerHasAccessToShootoutLandingPage();  // not with a swing device
bool IsShootoutGame();                        // the game being played is one

std::string GetTheme(const ShootoutData& shootout);
std::int32_t GetLastRoundNumber(const ShootoutData::Section& section);  // 0: it has none
// The phase's round; none in the final, after which nobody advances.
const ShootoutData::Round* GetCurrentRound(const ShootoutsModel& model, const ShootoutsModel::Phase& phase);

// The place that the player saw last, of one round in all
std::optional<std::int32_t> GetLastSeenRank(const std::string& shootoutId, std::int32_t round, std::int32_t cycle);
void SetLastSeenRank(const std::string& shootoutId, std::int32_t round, std::int32_t cycle, std::int32_t rank);

// How things stood when the player was last told. Each change is told once.
struct LastCheck {
  std::int32_t round = 0, cycle = 0, status = 0;
};
std::optional<LastCheck> GetLastCheckRoundNotification(const std::string& userId, const std::string& shootoutId);
void SetLastCheckRoundNotification(const std::string& userId, const std::string& shootoutId, const LastCheck& check);
// A notice that is due now, or none. Asking counts as telling.
std::shared_ptr<ShootoutsRoundNotificationDeepLink> CheckRoundNotification(const ShootoutsModel& model);
}  // namespace ShootoutsLogic
