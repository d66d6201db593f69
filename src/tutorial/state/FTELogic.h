#pragma once
#include <memory>

#include "tutorial/state/FTEProgression.h"

struct ShotResult;

// Where the player stands in the tutorial. Every answer is worked out anew from what the server last said.
namespace FTELogic {
// One after the other. Steps 4 and 8 are reported as the modules LevelUpRental and Avatar.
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
// Each on its own: what a screen explains at the first visit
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
// As the server knows them; empty while the definitions lack them
inline std::string ProgressionFor(Mandatory step) { return FTEProgression::GetNameForMandatoryIndex(int(step)); }
inline std::string ProgressionFor(Module module) { return FTEProgression::GetNameForModularIndex(int(module)); }
inline bool IsDone(Mandatory step) { return FTEProgression::GetMandatoryCompleted(int(step)); }
inline bool IsDone(Module module) { return FTEProgression::GetModularCompleted(int(module)); }

inline bool IsMandatoryFteComplete() { return IsDone(Mandatory::ThirdMatch) || IsDone(Mandatory::Done); }
bool IsTooHighLevelForMandatoryFte();  // played before there was one
bool ExcludeReturningPlayer();         // knows all that the modules explain

// The way of a new player
bool ShowSwingTraining();
inline bool ShowGoals() { return !IsDone(Mandatory::Goals); }
bool ForceToGoals();
bool ShowAchievements();  // not before the goals are understood
inline bool ShowDailyXPBonusBlip() { return ShowAchievements(); }
inline bool ShowDailyRewards() { return !IsDone(Mandatory::DailyRewards); }
inline bool ShowApparelFte() { return IsDone(Mandatory::SecondMatch) && !IsDone(Mandatory::Apparel); }
inline bool IsReadyForAvatar() { return !IsDone(Mandatory::Avatar) && !IsDone(Module::Avatar); }

// The first three matches are against company that the server chooses.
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
std::string ProgressionForBotGame();  // empty unless the second one or the third is due
std::string BotGameFteMessage();      // over the room in which it is played; may be empty

// Whether a module is due. Each yes is reported, so ask only where the answer is shown.
bool ShowModularFte(Module module);
inline bool ShowGameModesMobileFte() { return ShowModularFte(Module::GameModesMobile); }
inline bool ShowGameModesDesktopFte() { return ShowModularFte(Module::GameModesDesktop); }
bool ShowGameModesFte();  // the one of these two that is for this device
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
// These two are asked again and again during a shot, and report nothing.
inline bool ShowPuttTips() { return !ExcludeReturningPlayer() && !IsDone(Module::PuttTips); }
inline bool ShowGimme() { return !ExcludeReturningPlayer() && !IsDone(Module::Gimme); }

// For the guided trainings
std::shared_ptr<ShotResult> LastShot();  // none before the first one on this hole
}  // namespace FTELogic
