/*
 * Turns a lobby's settings into a setup request, and the server's reply into the running game.
 * CreateRequest comes first. Once the reply is there, UseFirstTee may complete the request, which
 * has to happen before Start hands it to the game rules. Start then ties the new session to the
 * room and the news.
 */
#include "multiplayer/match/MpGameStart.h"

#include "core/config/MobileConfigPlay.h"
#include "core/logging/DebugUtils.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/game/MatchNews.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/records/GameSetupData.h"
#include "net/transport/ClientSession.h"
#include "state/game/GameSession.h"

namespace MpGameStart {
Ref<GameSetupRequest> CreateRequest(const MpGameIdentifier& game) {
  const auto request = New<GameSetupRequest>();
  request->courseId = game.courseId;
  request->holes = MpGameIdentifier::EncodeHoleGroup(game.holeGroup);
  request->gameType = game.gameType;
  // Settings absent from the game fall back to the lobby configuration, so the request has a mode
  // and a timeout in either case.
  request->gameMode = game.gameMode.value_or(MPLobbyLogic::Config().gameMode);
  request->maxPlayers = game.maxPlayers;
  request->shotTimeout = game.shotTimeout.value_or(MPLobbyLogic::Config().shotTimeout);
  request->enableUnevenLie = game.useRealisticTerrain;
  request->coinsEntryFee = game.coinsEntryFee;
  request->coinsTieBreakEnabled = game.coinsTieBreakEnabled;
  request->coinGameEndClinchLogic = game.nextShotPotentialLogic.value_or(false);
  request->swingDeviceType = game.swingDeviceType;
  return request;
}

// Leaves teeId alone in other modes and when the data holds no tees.
void UseFirstTee(GameSetupRequest& request, const GameSetupData& data) {
  if (request.gameMode == GameMode::Practice && !data.teeNodes.empty()) request.teeId = data.teeNodes.front().id;
}

std::shared_ptr<GameSession> Start(const Lobby& lobby, const Ref<GameSetupRequest>& request,
                                   const GameSetupData& data) {
  request->response = std::make_shared<BaseDataResponse<GameSetupData>>();
  request->response->data = data;
  try {
    // If this throws, the active game and the room have not been touched yet, and the caller gets
    // null.
    const auto game = GameLogic::HandleGameSetupRequest(*request, lobby.participants);
    ClientSession::Instance().activeRavorerGame = lobby.room;
    RoomPlace::PassToGame();
    MatchNews::Follow(lobby.news);
    game->holeGroup = lobby.game.holeGroup;
    game->shotTimeout = float(request->shotTimeout);
    game->apparelBonusActive = lobby.game.activateApparelBonus.value_or(false);
    return game;
  } catch (const std::exception& error) {
    DebugUtils::LogError(std::string("The game can't be played: ") + error.what());
    return nullptr;
  }
}
}  // namespace MpGameStart
