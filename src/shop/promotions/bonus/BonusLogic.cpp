/*
 * Answers what the bonus menu shows: counts, daily rewards and the XP bonus for consecutive days.
 * Nearly all of it is derived from the current player's data, and without a player the counts are
 * zero and the blips are off. Days are the server's days, not those of the device.
 */
#include "shop/promotions/bonus/BonusLogic.h"

#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/Text.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTELogic.h"

using PlayerLogic::CurrentPlayer;

namespace BonusLogic {
int SpinCount() { return CurrentPlayer() ? CurrentPlayer()->coinSpinCount : 0; }
int ScratchCount() { return CurrentPlayer() ? CurrentPlayer()->coinScratcherCount : 0; }
int InboxCount() { return ItemInboxRepositoryManager::GetInboxMailCount(); }

bool DailyRewardsAvailable() { return CurrentPlayer() && !CurrentPlayer()->activeLoginCalendars.empty(); }
bool DisplayDailyRewardsBlip() {
  return CurrentPlayer() && !CurrentPlayer()->loginCalendarsWithUnclaimedRewards.empty();
}
void UpdateClaimedDailyRewards(const std::string& calendarCode) {
  if (!CurrentPlayer()) return;
  std::string& codes = CurrentPlayer()->loginCalendarsWithUnclaimedRewards;
  // The codes are separated by commas. The first pass removes the code with its comma, the second
  // one a code at the end: claiming D2 in "D1,D2" leaves "D1,", and claiming D1 then leaves an
  // empty string, which turns the blip off.
  codes = ReplaceAll(ReplaceAll(codes, calendarCode + ",", ""), calendarCode, "");
}

static bool HasPlayedOn(const DateTime& day) {
  return CurrentPlayer() && CurrentPlayer()->lastGameFinishedDate.Date() == day.Date();
}
static bool HasPlayedToday() { return HasPlayedOn(PlayerLogic::ServerNow()); }
DailyXPBonusDisplayMode GetDailyXPBonusDisplayMode() {
  return HasPlayedToday() ? DailyXPBonusDisplayMode::Tomorrow : DailyXPBonusDisplayMode::Today;
}
int ConsecutiveDaysPlayed() {
  // The server's count doesn't include today yet. With a count of 3, a game today gives 4, a last
  // game yesterday gives 3, and an older one gives 0.
  if (HasPlayedToday()) return CurrentPlayer()->consecutiveDaysPlayedCount + 1;
  // The server's count is from the last profile load: the streak may have ended since.
  const bool goesOn = HasPlayedOn(PlayerLogic::ServerNow() - TimeSpan::FromHours(24));
  return goesOn ? CurrentPlayer()->consecutiveDaysPlayedCount : 0;
}
DateTime EndOfToday() {
  // One second before the server's midnight, 23:59:59, converted to UTC by subtracting the offset.
  // With an offset of -5 hours, that is 04:59:59 UTC on the next day.
  return PlayerLogic::ServerNow().Date() + TimeSpan::FromSeconds(24 * 3600 - 1) - PlayerLogic::ServerTimeOffset();
}

bool DisplayDailyXPBonusBlip() {
  // This also covers a missing player, so the player can be used below without another check.
  if (!HasPlayedToday()) return false;  // today's bonus hasn't been earned yet
  const bool isMore = CurrentPlayer()->consecutiveDaysPlayedCount > PlayerLogic::ConsecutiveBonusCount();
  return (isMore || !PlayerLogic::SawXPBonusBlip()) && FTELogic::ShowAchievements();
}
void UpdateLastSeenDailyXPBonusBlip() {
  const auto player = CurrentPlayer();
  if (!player) return;
  // The key ends in the user's ID, so players on the same device keep separate counts.
  PlayerPrefsHelper::SetInt(PlayerPrefsKey::ConsecutiveDayBonusCount + std::to_string(player->csUserId),
                            player->consecutiveDaysPlayedCount);
  PlayerPrefsHelper::SetDateTime(PlayerLogic::PlayerLoginTime(), player->serverTime);
  PlayerLogic::UpdateLoginTime();
}
}  // namespace BonusLogic
