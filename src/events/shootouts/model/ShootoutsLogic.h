#pragma once
#include <optional>
#include <string>

#include "events/EventDeepLinks.h"
#include "events/shootouts/model/ShootoutsModel.h"

// Availability of shootouts for the signed-in player, and the values that this device saves for them.
namespace ShootoutsLogic {
bool ActiveShootout();
bool ShouldDisplayShootout();
bool PlayerHasAccessToShootoutLandingPage();  // not with a swing device
bool IsShootoutGame();

std::string GetTheme(const ShootoutData& shootout);
std::int32_t GetLastRoundNumber(const ShootoutData::Section& section);  // 0 without rounds
// Returns the phase's round, or null in the final, after which nobody advances.
const ShootoutData::Round* GetCurrentRound(const ShootoutsModel& model, const ShootoutsModel::Phase& phase);

// The rank that the player saw last. Only one round is saved.
std::optional<std::int32_t> GetLastSeenRank(const std::string& shootoutId, std::int32_t round, std::int32_t cycle);
void SetLastSeenRank(const std::string& shootoutId, std::int32_t round, std::int32_t cycle, std::int32_t rank);

// State at the last check for notifications. Each change is reported once.
struct LastCheck {
  std::int32_t round = 0, cycle = 0, status = 0;
};
std::optional<LastCheck> GetLastCheckRoundNotification(const std::string& userId, const std::string& shootoutId);
void SetLastCheckRoundNotification(const std::string& userId, const std::string& shootoutId, const LastCheck& check);
// Returns the notification that is due now, or null. Each one is returned only once.
std::shared_ptr<ShootoutsRoundNotificationDeepLink> CheckRoundNotification(const ShootoutsModel& model);
}  // namespace ShootoutsLogic
