#pragma once
#include <memory>

#include "tutorial/state/FTEProgression.h"

struct ShotResult;

// The player's progress in the tutorial. Every result is computed from the server's latest data.
namespace FTELogic {
// In this order. Steps 4 and 8 are reported as the modules LevelUpRental and Avatar.
enum class Mandatory {
  SwingTraining,
  Goals,
  DailyRewards,
  FirstMatch,
  LevelUpRental,
  SecondMatch,
  Apparel,
  ThirdMatch,
  Avatar,
  Done
};
// Explanations that screens show at the first visit, in any order
enum class Module {
  Sponsorship = 1,
  GameModesDesktop,
  GameModesMobile,
  TournamentMain,
  TournamentEventCalendar,
  TournamentReadyGo,
  TournamentBrackets,
  CountryClubTournaments,
  PrivateTournaments,
  SinglePlay,
  CountryClub,
  ZazUraz,
  Friends,
  DailyBonus,
  VelmoraMode,
  Equipment,
  PuttTips,
  Gimme,
  OpponentProfile,
  OpponentChat,
  Mulligan,
  ShootoutRules,
  SpinnerTip,
  TieredSpender,
  Avatar,
  LevelUpRental
};
// The server's names; empty if the definitions lack the step or module
inline std::string ProgressionFor(Mandatory step) { return FTEProgression::GetNameForMandatoryIndex(int(step)); }
inline std::string ProgressionFor(Module module) { return FTEProgression::GetNameForModularIndex(int(module)); }
inline bool IsDone(Mandatory step) { return FTEProgression::GetMandatoryCompleted(int(step)); }
inline bool IsDone(Module module) { return FTEProgression::GetModularCompleted(int(module)); }

inline bool IsMandatoryFteComplete() { return IsDone(Mandatory::ThirdMatch) || IsDone(Mandatory::Done); }
bool IsTooHighLevelForMandatoryFte();  // for players from before the tutorial
bool ExcludeReturningPlayer();         // true for experienced players

// First steps of a new player
bool ShowSwingTraining();
inline bool ShowGoals() { return !IsDone(Mandatory::Goals); }
bool ForceToGoals();
bool ShowAchievements();  // during the tutorial's goals only from 40 stars on
inline bool ShowDailyXPBonusBlip() { return ShowAchievements(); }
inline bool ShowDailyRewards() { return !IsDone(Mandatory::DailyRewards); }
inline bool ShowApparelFte() { return IsDone(Mandatory::SecondMatch) && !IsDone(Mandatory::Apparel); }
inline bool IsReadyForAvatar() { return !IsDone(Mandatory::Avatar) && !IsDone(Module::Avatar); }

// In the first three matches the server chooses the opponents.
inline bool HasCompletedFirstBotGame() { return IsDone(Mandatory::FirstMatch); }
inline bool HasSeenRentalFte() { return IsDone(Mandatory::LevelUpRental) || IsDone(Module::LevelUpRental); }
inline bool HideVideoAds() { return !HasSeenRentalFte(); }
inline bool IsReadyForSecondBotGame() {
  return HasCompletedFirstBotGame() && HasSeenRentalFte() && !IsDone(Mandatory::SecondMatch);
}
inline bool IsReadyForThirdBotGame() { return IsDone(Mandatory::Apparel) && !IsDone(Mandatory::ThirdMatch); }
inline bool IsBotGameDue() {
  return !HasCompletedFirstBotGame() || IsReadyForSecondBotGame() || IsReadyForThirdBotGame();
}
inline bool ShowSponsorFte() { return IsReadyForSecondBotGame(); }
std::string ProgressionForBotGame();  // empty unless the second or third match is due
std::string BotGameFteMessage();      // a hint for the coin room; may be empty

// Returns whether a module is due. Each true is logged, so call this only right before showing the module.
bool ShowModularFte(Module module);
inline bool ShowGameModesMobileFte() { return ShowModularFte(Module::GameModesMobile); }
inline bool ShowGameModesDesktopFte() { return ShowModularFte(Module::GameModesDesktop); }
bool ShowGameModesFte();  // the variant for this device
inline bool ShowFteBillboard() { return ShowGameModesMobileFte(); }
inline bool ShowTournamentsMainFte() { return ShowModularFte(Module::TournamentMain); }
inline bool ShowEventCalendarTournaments() { return ShowModularFte(Module::TournamentEventCalendar); }
inline bool ShowReadyGoTournaments() { return ShowModularFte(Module::TournamentReadyGo); }
inline bool ShowBracketTournaments() { return ShowModularFte(Module::TournamentBrackets); }
inline bool ShowCountryClubTournaments() { return ShowModularFte(Module::CountryClubTournaments); }
inline bool ShowPrivateTournaments() { return ShowModularFte(Module::PrivateTournaments); }
inline bool ShowSinglePlay() { return ShowModularFte(Module::SinglePlay); }
inline bool ShowCountryClub() { return ShowModularFte(Module::CountryClub); }
inline bool ShowZazUraz() { return ShowModularFte(Module::ZazUraz); }
inline bool ShowFriends() { return ShowModularFte(Module::Friends); }
inline bool ShowDailyBonus() { return ShowModularFte(Module::DailyBonus); }
inline bool ShowVelmoraMode() { return ShowModularFte(Module::VelmoraMode); }
inline bool ShowEquipment() { return ShowModularFte(Module::Equipment); }
inline bool ShowOpponentProfile() { return ShowModularFte(Module::OpponentProfile); }
inline bool ShowOpponentChat() { return ShowModularFte(Module::OpponentChat); }
inline bool ShowMulligan() { return ShowModularFte(Module::Mulligan); }
inline bool ShowShootoutRules() { return ShowModularFte(Module::ShootoutRules); }
inline bool ShowSpinnerTip() { return ShowModularFte(Module::SpinnerTip); }
inline bool ShowTieredSpender() { return ShowModularFte(Module::TieredSpender); }
// These two are called repeatedly during a shot, so they log nothing.
inline bool ShowPuttTips() { return !ExcludeReturningPlayer() && !IsDone(Module::PuttTips); }
inline bool ShowGimme() { return !ExcludeReturningPlayer() && !IsDone(Module::Gimme); }

// For the guided trainings
std::shared_ptr<ShotResult> LastShot();  // null before the first shot on this hole
}  // namespace FTELogic
