#include "play/game/GameLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "core/session/SessionLogic.h"
#include "net/records/SavedGame.h"

bool GameLogic::HasGameSession() { return SessionLogic::InGame(); }

bool GameLogic::IsSavedMpGameVisibleOnMobile(const SavedMultiplayerGame& game) {
  switch (game.ActualGameType()) {
    case GameType::MatchPlay:
    case GameType::Skins:
    case GameType::AlternateShot: return true;
    default: return game.ActualGameType() == MobileConfigRepository::Vars().multiplayer.gameType;
  }
}
