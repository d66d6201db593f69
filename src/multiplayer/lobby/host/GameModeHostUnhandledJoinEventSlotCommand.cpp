/*
 * Registers a surplus player in the game, then has the server kick that player and removes the
 * actor again. Create() must come first, since the kick needs the actor that HandleJoin() returns.
 */
#include "multiplayer/lobby/host/GameModeHostUnhandledJoinEventSlotCommand.h"

#include "net/api/multiplayer/KickPlayerRequest.h"
#include "net/transport/game/RavorerLogic.h"

Ref<GameModeHostUnhandledJoinEventSlotCommand> GameModeHostUnhandledJoinEventSlotCommand::Create(
    BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game, const JoinEvent& event) {
  const auto slot = CreateAs<GameModeHostUnhandledJoinEventSlotCommand>(lobby);
  slot->Init(game, RavorerLogic::HandleJoin(*game, event));
  return slot;
}

// The player may leave before being kicked. If the actor number was already in use, the game keeps its first player.
bool GameModeHostUnhandledJoinEventSlotCommand::IsInGame() const {
  // Compares the objects, not just the numbers, so a kick by number can't hit the earlier player.
  return RavorerLogic::FindActorByNum(*ravorerGame, ravorerActor->actorNum) == ravorerActor;
}

Routine GameModeHostUnhandledJoinEventSlotCommand::RunInternal() {
  if (!IsInGame()) co_return;
  const auto request = New<KickPlayerRequest>();
  request->actorNr = ravorerActor->actorNum;
  const bool isKicked = co_await ExecuteRequest(request) == ExecuteRequestCommand::Result::Success;
  // The player may have left during the request; then a failed kick is no error and nothing
  // remains to be removed.
  if (!IsInGame()) co_return;
  hasFailed = !isKicked;
  if (isKicked) RavorerLogic::RemoveActor(*ravorerGame, ravorerActor);
}
