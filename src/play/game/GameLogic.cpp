/*
 * Answers questions about the current game from the session, the settings and the course data,
 * without changing any of them. Without an active game, the checks for turn, training and ground
 * answer false.
 */
#include "play/game/GameLogic.h"

#include "account/session/SessionLogic.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"
#include "net/records/SavedGame.h"
#include "play/world/CourseConfig.h"
#include "play/world/SurfaceDef.h"
#include "player/PlayerRules.h"
#include "venue/VelmoraGameSession.h"

bool GameLogic::HasGameSession() { return SessionLogic::ActiveGameSession() != nullptr; }
bool GameLogic::IsLocalPlayerActive() {
  const auto& game = SessionLogic::ActiveGameSession();
  // The signed-in player is checked first, or two absent players would compare as equal.
  return game && SessionLogic::ActivePlayer() && game->ActivePlayer() == SessionLogic::ActivePlayer();
}
bool GameLogic::ShouldDisplaySaveAccountPrompt() {
  // A setting that was never stored reads as 1, so the prompt is allowed until another value is
  // saved.
  return PlayerLogic::UnBindedPlayer() && Settings::Int(PlayerPrefsKey::SaveAccountPrompt, 1) == 1 &&
         !SessionLogic::InGame();
}
bool GameLogic::IsActiveVelMoraGame() {
  const auto game = ClientSession::Instance().ActiveVelmoraGameSession();
  return game && !game->isComplete;
}
bool GameLogic::IsTraining() {
  const auto& game = SessionLogic::ActiveGameSession();
  // A venue's running game is left out, even if it has this game type.
  return game && !game->isComplete && game->gameType == GameType::FteDrivingRange && !IsActiveVelMoraGame();
}

bool GameLogic::IsOnGreen(bool countsFringe) {
  const auto& game = SessionLogic::ActiveGameSession();
  const auto player = game ? game->activePlayerGameSession : nullptr;
  if (!player || !player->shotParameters) return false;
  const auto ground = SurfaceDefRepository::Find(player->shotParameters->startSurfaceId);
  if (!ground) return false;
  // The class must match exactly. On "Fringe" the answer is simply the value of countsFringe.
  const std::string& surface = ground->surfaceGameParams.surfaceClass;
  return surface == "Green" || (countsFringe && surface == "Fringe");
}

bool GameLogic::IsSavedMpGameVisibleOnMobile(const SavedMultiplayerGame& game) {
  if (!CourseConfig::Instance().IsTabletCourse(game.courseId)) return false;
  switch (game.ActualGameType()) {
    // These three types pass on a tablet course whatever the configuration says; another type must
    // equal the configured one.
    case GameType::MatchPlay:
    case GameType::Skins:
    case GameType::AlternateShot: return true;
    default: return game.ActualGameType() == MobileConfigRepository::Vars().multiplayer.gameType;
  }
}
