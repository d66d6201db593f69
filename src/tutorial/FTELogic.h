#pragma once
#include "core/NotBuilt.h"
#include "tutorial/FTEProgression.h"

// Where the player stands in the tutorial.
namespace FTELogic {
inline std::string ProgressionForSwingTraining() { return FTEProgression::GetNameForMandatoryIndex(0); }
inline std::string ProgressionForReturningPlayer() { return FTEProgression::GetNameForMandatoryIndex(9); }

bool IsTooHighLevelForMandatoryFte();  // played before there was one
bool ShowAchievements();               // not before the goals are understood
bool IsMandatoryFteComplete();
inline bool ShowSwingTraining() {
  NotBuilt("the steps of the tutorial");
  return false;
}

// What the menus point at
bool ShowGoals();
bool ForceToGoals();
bool ShowDailyRewards();
bool ShowApparelFte();
bool ShowGameModesFte();
bool ShowSinglePlay();
bool ShowZazUraz();
bool ShowFriends();
bool ShowFteBillboard();
bool ShowSpinnerTip();
bool ShowTieredSpender();
inline std::string ProgressionForSpinnerTip() { return FTEProgression::GetNameForModularIndex(23); }
inline std::string ProgressionForApparel() { return FTEProgression::GetNameForMandatoryIndex(6); }
inline bool IsReadyForAvatar() {
  return !FTEProgression::GetMandatoryCompleted(8) && !FTEProgression::GetModularCompleted(25);
}
inline std::string ProgressionForAvatar() { return FTEProgression::GetNameForModularIndex(25); }

// What a round explains when it first comes up
bool ShowPuttTips();
bool ShowGimme();
bool ShowOpponentProfile();
inline std::string ProgressionForOpponentProfile() { return FTEProgression::GetNameForModularIndex(19); }
bool ShowOpponentChat();
inline std::string ProgressionForOpponentChat() { return FTEProgression::GetNameForModularIndex(20); }
bool ShowMulligan();  // reports that it is shown
inline std::string ProgressionForMulligan() { return FTEProgression::GetNameForModularIndex(21); }

// The first games are against bots.
bool HasSeenRentalFte();
inline std::string ProgressionForLeveUpRental() { return FTEProgression::GetNameForModularIndex(26); }
inline bool HideVideoAds() { return !HasSeenRentalFte(); }
bool HasCompletedFirstBotGame();
bool IsReadyForSecondBotGame();
bool IsReadyForThirdBotGame();
inline bool ShowSponsorFte() { return IsReadyForSecondBotGame(); }
inline std::string ProgressionForSponsorship() { return FTEProgression::GetNameForModularIndex(1); }
inline std::string ProgressionForFirstBotGame() { return FTEProgression::GetNameForMandatoryIndex(3); }
inline std::string ProgressionForBotGame() {  // empty unless the second one or the third is due
  if (IsReadyForSecondBotGame()) return FTEProgression::GetNameForMandatoryIndex(5);
  return IsReadyForThirdBotGame() ? FTEProgression::GetNameForMandatoryIndex(7) : "";
}
inline bool IsBotGameDue() {
  return !HasCompletedFirstBotGame() || IsReadyForSecondBotGame() || IsReadyForThirdBotGame();
}
}  // namespace FTELogic
