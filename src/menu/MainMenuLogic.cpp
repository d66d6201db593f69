/*
 * Answers small questions about the main menu from settings, session and player state.
 * MarkFirstTimeInMainMenu must run at each entry, because the first-time flag and the club dialog
 * depend on what it records.
 */
#include "menu/MainMenuLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTEStatusManager.h"

namespace MainMenuLogic {
static constexpr const char* firstTimeKey = PlayerPrefsKey::FirstTimeInMainMenu;
static ProcessWide<std::int32_t> entranceCount;

void MarkFirstTimeInMainMenu() {
  ++*entranceCount;
  // The first entry finds no key and stores 1; the second finds it and stores 0, as do all later
  // ones.
  Settings::SetInt(firstTimeKey, !Settings::Has(firstTimeKey));
}
std::int32_t MenuEntranceCount() { return *entranceCount; }
// The default of 1 makes a player without a stored entry count as new.
bool isFirstTimeInMainMenu() { return Settings::Int(firstTimeKey, 1) == 1; }

bool ShouldDisplayJoinClubDialog() { return !PlayerLogic::InCountryClub() && PlayerLogic::CanJoinCountryClub(); }
bool ShouldDisplayJoinClubDialogInMainScreen() {
  const int hours = MobileConfigRepository::Vars().settings.hoursBetweenClubRequest;
  // A setting of -1 turns the dialog off, and it also waits until an entry has been marked.
  if (!ShouldDisplayJoinClubDialog() || *entranceCount < 1 || hours == -1) return false;
  const DateTime last = PlayerPrefsHelper::GetUnsafeDateTime(PlayerPrefsKey::ClubRequestDate, DateTime::Earliest());
  // Earliest stands for no earlier request. With a setting of 24, the dialog is held back at 23.5
  // hours and allowed at 24.
  return last == DateTime::Earliest() || (DateTime::Now() - last).TotalHours() >= hours;
}
bool SkipShowingRentalExpiration() {
  return *FTEStatusManager::HasJustCompletedFTE || SwingDeviceManager::IsDeviceMode();
}

bool ShowdownActive() { return !SessionLogic::ActiveShootoutId().empty(); }
bool ClashActive() { return PlayerLogic::ActiveCCEvent(); }
bool WinnersCircleEvent() { return SessionLogic::HasWinnersCircleEvent(); }
}  // namespace MainMenuLogic
