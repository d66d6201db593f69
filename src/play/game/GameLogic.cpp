#include "play/game/GameLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "core/session/SessionLogic.h"
#include "net/records/SavedGame.h"
#include "venue/VelmoraGameSession.h"

bool GameLogic::HasGameSession() { return SessionLogic::InGame(); }
bool GameLogic::IsActiveVelMoraGame() {
  const auto game = ClientSession::Instance().ActiveVelmoraGameSession();
  return game && !game->isComplete;
}
bool GameLogic::IsTraining() {
  const auto& game = SessionLogic::ActiveGameSession();
  return game && !game->isComplete && game->gameType == GameType::FteDrivingRange && !IsActiveVelMoraGame();
}

bool GameLogic::IsSavedMpGameVisibleOnMobile(const SavedMultiplayerGame& game) {
  switch (game.ActualGameType()) {
    case GameType::MatchPlay:
    case GameType::Skins:
    case GameType::AlternateShot: return true;
    default: return game.ActualGameType() == MobileConfigRepository::Vars().multiplayer.gameType;
  }
}
