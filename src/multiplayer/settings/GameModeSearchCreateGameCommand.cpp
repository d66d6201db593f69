/*
 * Brings the player into a game, either by opening a new one as host or by searching for one as
 * guest. RunInternal leaves the former room, opens the game, activates the player's actor and, for
 * a search, waits for others. OpenGame stores `ravorerGame` and `localActorNum`, on which the
 * later steps and the join events depend. Each join adds a slot for the new actor, and the slot
 * lists are put together from these.
 */
#include "multiplayer/settings/GameModeSearchCreateGameCommand.h"

#include "engine/object/Waits.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/lobby/slots/GameModeZaraRUSlotCommand.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/multiplayer/OpenGameRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"

using RequestResult = ExecuteRequestCommand::Result;

Ref<GameModePendingAnonymousSlotCommand> GameModePendingAnonymousSlotCommand::Create(
    BaseCommand* parent, const std::shared_ptr<RavorerGame>& game, const std::shared_ptr<RavorerActor>& actor) {
  const auto slot = CreateAs<GameModePendingAnonymousSlotCommand>(parent);
  slot->Init(game, actor);
  return slot;
}

Ref<GameModeSearchCreateGameCommand> GameModeSearchCreateGameCommand::Create(BaseCommand* parent) {
  return CreateAs<GameModeSearchCreateGameCommand>(parent);
}

Routine GameModeSearchCreateGameCommand::RunInternal() {
  StartListeningToRavorerEvents();
  // Set before the first step, so each early exit below reports an error unless it sets another
  // result.
  result = Result::Error;
  const bool hasLeftFormerGame = co_await RoomPlace::Leave(Ref<BaseCommand>(this), {.showProgress = false});
  // The order matters: Activate reads the game and actor number that OpenGame stores, and runs
  // only if that succeeded.
  if (!hasLeftFormerGame || !co_await OpenGame() || !co_await Activate()) co_return;
  if (IsSearching()) {
    const Seconds patience(timeoutSeconds);
    // The wait ends for either of two reasons, so the players are checked once more below.
    // Somebody who joins at the last moment still counts. A host skips all this and goes on alone.
    co_await Until([this, patience] { return HasOtherPlayers() || !patience.KeepWaiting(); });
    if (!HasOtherPlayers()) {
      result = Result::Timeout;
      co_return;
    }
  }
  // Success requires that the player's own actor is in the game at this point; otherwise the error
  // from the start stands.
  if (RavorerLogic::FindActorByUserId(ravorerGame.get(), ClientSession::Instance().userId)) result = Result::Success;
}

RoutineOf<bool> GameModeSearchCreateGameCommand::OpenGame() {
  const bool isMatchPlay = gameModeData->gameType == GameType::MatchPlay;
  const auto open = New<OpenGameRequest>();
  open->name = gameModeData->gameIdentifier->EncodeNameString();
  open->pool = RavorerGamePool::Jex;
  // A search may join an existing game or create one if none matches. A host insists on a new
  // game, which then has a moderator.
  open->createIfNoMatch = IsSearching();
  open->createNew = open->hasModerator = !IsSearching();
  if (IsSearching()) {  // the limits include the server's own actor
    open->search = gameModeData->searchIdentifier->EncodeSearchString();
    // Match play therefore asks for exactly 3, two players and the server's actor. Other types
    // allow 5, which leaves room for four players, in line with MaxPlayers.
    open->minAS = 3;
    open->maxAS = isMatchPlay ? 3 : 5;
  } else {
    open->minAS = 2;
    open->maxAS = 5;
    open->reservedSlots = 3;
  }
  const auto opening = RoomPlace::Open(open);
  co_await opening->Wait();
  if (opening->result != RequestResult::Success) co_return false;
  RavorerRequestHandler::Instance().DispatchEvents(open->GetEventList());
  ravorerGame = RavorerLogic::CreateGame(*open->response);
  localActorNum = open->response->actorNr;
  const auto noChallenge = std::make_shared<GameModeNoChallengeResponsePromise>();
  zaraRuSlotCommand = GameModeZaraRUSlotCommand::Create(this, ravorerGame, std::nullopt, noChallenge, noChallenge);
  zaraRuSlotCommand->Run();
  co_return true;
}

RoutineOf<bool> GameModeSearchCreateGameCommand::Activate() {
  const auto me = RavorerLogic::FindActorByNum(*ravorerGame, localActorNum);
  // An actor that is missing or not inactive needs no request, and this counts as success.
  // RunInternal looks for the player again at its end.
  if (!me || me->state != RavorerActorState::Inactive) co_return true;
  const auto activate = New<ActivateRequest>();
  if (co_await ExecuteRequest(Ref<Request>(activate)) != RequestResult::Success) co_return false;
  // The reply is merged into the game so that the actor states counted by HasOtherPlayers are up
  // to date.
  RavorerLogic::UpdateGame(*ravorerGame, *activate->response);
  co_return true;
}
// A challenge needs a host to set the stake. Games without a moderator have none.
bool GameModeSearchCreateGameCommand::HasOtherPlayers() const {
  if (gameModeData->IsChallenge() && ravorerGame->moderatorActorNum == 0) return false;
  // The same count as `minAS`: with the server's actor included, 3 means the player and one other.
  // Actors that have joined but are not active yet don't count.
  return RavorerLogic::GetNumActorsInState(*ravorerGame, RavorerActorState::Active) >= 3;
}

GameModeBaseLobbyCommand::Slots GameModeSearchCreateGameCommand::AllSlotsCommand() const {
  Slots slots = PlayerSlotsCommand();
  // This slot exists only after OpenGame has succeeded, and goes before those of the players.
  if (zaraRuSlotCommand) slots.insert(slots.begin(), zaraRuSlotCommand);
  return slots;
}
GameModeBaseLobbyCommand::Slots GameModeSearchCreateGameCommand::PlayerSlotsCommand() const {
  return {pendingAnonymousSlotCommands.begin(), pendingAnonymousSlotCommands.end()};
}
// Declines events that were already handled and those that arrive before OpenGame has stored the
// game. The join is applied to the game first, because the new slot needs the actor that this
// returns.
bool GameModeSearchCreateGameCommand::HandleJoinEvent(const JoinEvent& event, bool handled) {
  if (handled || !ravorerGame) return false;
  const auto actor = RavorerLogic::HandleJoin(*ravorerGame, event);
  pendingAnonymousSlotCommands.push_back(GameModePendingAnonymousSlotCommand::Create(this, ravorerGame, actor));
  pendingAnonymousSlotCommands.back()->Run();
  return true;
}
