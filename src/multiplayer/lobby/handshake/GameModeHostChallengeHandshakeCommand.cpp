/*
 * Sends the stake if it is a match, then waits on the promise until this guest has answered. The
 * result starts as Error, so a failed send needs no handling of its own.
 */
#include "multiplayer/lobby/handshake/GameModeHostChallengeHandshakeCommand.h"

#include "net/api/multiplayer/ProposeRequest.h"
#include "net/transport/Send.h"

Ref<GameModeHostChallengeHandshakeCommand> GameModeHostChallengeHandshakeCommand::Create(
    BaseCommand* parent, const std::string& gameId, const ChallengeResponsePromise& promise,
    const std::shared_ptr<RavorerActor>& guest) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameId = gameId;
  command->challengeResponsePromise = promise;
  command->guest = guest;
  return command;
}

Routine GameModeHostChallengeHandshakeCommand::RunInternal() {
  const auto& promise = challengeResponsePromise;
  if (const auto* match = dynamic_cast<const GameModeMatchplayChallengeResponsePromise*>(promise.get())) {
    const auto offer = New<ProposeRequest>(gameId, match->credits);
    if (!co_await Send(this, offer, {.allowCancel = CancelFlags::AfterError})) co_return;
  }
  // Both checks are needed: in skins, IsFulfilled() reports a differing amount, and an acceptance
  // shows up only for the actor.
  co_await Until([&] { return promise->IsFulfilled() || promise->IsFulfilledForActor(guest); });
  if (promise->IsSuccess()) result = Result::Success;
}
