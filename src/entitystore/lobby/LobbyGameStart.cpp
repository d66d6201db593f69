/*
 * Takes a lobby to a running game: it loads the players, sends the start and the setup, waits for
 * the first turn and builds the game from the slots. The order matters, because `PlayGame` reads
 * the `players` and `gameSetup` filled by earlier steps. `hasGame` is written only there, so an
 * early return leaves it untouched.
 */
#include "entitystore/lobby/LobbyGameStart.h"

#include "core/config/MobileConfigPlay.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "entitystore/lobby/LobbyQuery.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "multiplayer/match/MpGameStart.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/StartRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/player/PlayerLogic.h"

Ref<LobbyGameStart> LobbyGameStart::Create(BaseCommand* lobbyCommand, Lobby lobby) {
  const auto command = TypedBaseCommand::Create(lobbyCommand);
  command->lobby = std::move(lobby);
  return command;
}

Routine LobbyGameStart::RunInternal() {
  if (!co_await LoadPlayers()) co_return;
  const auto& game = lobby->gameIdentifier;
  if (!game.gameMode) {  // The room may have been named by another player's client.
    DebugUtils::LogError("GameMode not specified.");
    co_return;
  }
  gameSetup = MpGameStart::CreateRequest(game);
  gameSetup->shotTimeout = game.shotTimeout.value_or(MpGameIdentifier::defaultShotTimeout);
  // If the setup event is already here, neither request is sent. Otherwise a failed start also
  // keeps the setup from being sent.
  if (!lobby->gameSetupEvent && !(co_await SendStart() && co_await SendGameSetup())) co_return;

  const RealSeconds patience(secondsForFirstTurn);
  co_await Until([this, patience] { return IsFirstTurnKnown() || !patience.KeepWaiting(); });
  // Checked again because the wait also ends when time runs out; in that case no game is started.
  if (IsFirstTurnKnown()) PlayGame();
}

RoutineOf<bool> LobbyGameStart::LoadPlayers() {
  const auto& session = ClientSession::Instance();
  // Held by value, since the loop suspends at each request and the lobby can change meanwhile.
  const std::vector<std::string> userIds = LobbyQuery::CurrentlySelectedUserIds.Many(lobby->context);
  for (const std::string& userId : userIds) {
    // The local user's player is already in the session and needs no request.
    if (userId == session.userId) {
      players[userId] = session.activePlayer;
      continue;
    }
    const auto request = New<GetProfileRequest>(userId);
    if (!co_await Send(this, request)) co_return false;
    players[userId] = PlayerLogic::CreatePlayerFromProfile(*request, false);
  }
  co_return true;
}

RoutineOf<bool> LobbyGameStart::SendStart() {
  // Checked anew in each round, because players can leave during the pause. The loop is left on
  // success, on another error, or when nobody else remains, which leads to the dialog below.
  while (HasOtherPlayers()) {
    const auto request = New<StartRequest>();
    // This error is expected and leads to another try, so it is not shown to the user.
    if (co_await Send(this, request, {.shouldShowFailure = Except(ServerError::PlayersOnTheirWay)})) {
      RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
      co_return true;
    }
    if (request->errorCode != ServerError::PlayersOnTheirWay) co_return false;
    PollGameServerEventsCommand::PollEventsImmediately();
    co_await Seconds(MPLobbyLogic::Config().lobbyPollingPeriod);
  }
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetExpandedString("Lobby.Error.Ended"),
                                           StringTable::GetExpandedString("Lobby.Error.PlayersLeft")));
  co_return false;
}
// Whether anybody takes part besides the server and the host
bool LobbyGameStart::HasOtherPlayers() const {
  // The server and the host make two, so a count of 2 gives false and 3 gives true.
  return LobbyQuery::GetSlotArchetypeWithRavorerGameInfo.Many(lobby->context).size() > 2;
}

RoutineOf<bool> LobbyGameStart::SendGameSetup() { co_return co_await Send(this, gameSetup); }

bool LobbyGameStart::IsFirstTurnKnown() const { return !LobbyQuery::GetFirstTurnSlot.Many(lobby->context).empty(); }

void LobbyGameStart::PlayGame() {
  const auto game = RavorerLogic::CreateGame(lobby->room);
  // Refilled from the slots, so that the game lists exactly those who take part in the lobby,
  // whatever `CreateGame` put there.
  game->actors.clear();
  for (const LobbySlotArchetype slot : LobbyQuery::GetSlotArchetypeWithRavorerGameInfo.Many(lobby->context)) {
    const auto actor = std::make_shared<RavorerActor>();
    actor->actorNum = slot.SlotRavorerGameInfo().actorNr;
    actor->userId = slot.SlotUserInfo().userId;
    actor->username = slot.SlotUserInfo().userName;
    actor->state = RavorerActorState::Active;
    game->actors.push_back(actor);
  }
  const auto first = LobbyQuery::GetSlotArchetypeWithFirstTurnInfo.Single(lobby->context);
  // Without the event, `RunInternal` gets here only after the setup request succeeded, so its
  // response can be read.
  const GameSetupData setup =
      lobby->gameSetupEvent ? lobby->gameSetupEvent->As<GameSetupEvent>()->data : gameSetup->response->data;
  const MpGameStart::Lobby room{lobby->gameIdentifier, game, {players, first.SlotUserInfo().userId, {}}};
  hasGame = MpGameStart::Start(room, gameSetup, setup) != nullptr;
}
