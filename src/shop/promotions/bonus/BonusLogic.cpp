#include "shop/promotions/bonus/BonusLogic.h"

#include "core/settings/PlayerPrefsHelper.h"
#include "player/PlayerLogic.h"
#include "tutorial/FTELogic.h"

namespace BonusLogic {
bool DisplayDailyRewardsBlip() {
  const auto player = PlayerLogic::CurrentPlayer();
  return player && !player->loginCalendarsWithUnclaimedRewards.empty();
}

bool DisplayDailyXPBonusBlip() {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return false;
  const DateTime today = player->serverTime.Date();
  if (player->lastGameFinishedDate.Date() != today) return false;  // there is a bonus to play for, none to look at
  const std::string user = std::to_string(player->csUserId);
  const bool wasSeenToday =
      PlayerPrefsHelper::GetDateTime("ConsecutiveDayBonusLoginDate" + user, player->lastLoginTime).Date() == today;
  const bool isMore = player->consecutiveDaysPlayedCount > PlayerPrefsHelper::GetInt("ConsecutiveDayBonusCount" + user);
  return (isMore || !wasSeenToday) && FTELogic::ShowAchievements();
}
}  // namespace BonusLogic
