#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "multiplayer/lobby/handshake/ChallengePromises.h"

// The host's side of settling the stake with one guest: proposes the stake, unless the server announces it (skins), and
// waits for the answer.
class GameModeHostChallengeHandshakeCommand final : public TypedBaseCommand<GameModeHostChallengeHandshakeCommand> {
 public:
  enum class Result { Error, Success };

  static Ref<GameModeHostChallengeHandshakeCommand> Create(BaseCommand* parent, const std::string& gameId,
                                                           const ChallengeResponsePromise& promise,
                                                           const std::shared_ptr<RavorerActor>& guest);

  Result result = Result::Error;

 private:
  Routine RunInternal() override;

  std::string gameId;
  ChallengeResponsePromise challengeResponsePromise;
  std::shared_ptr<RavorerActor> guest;
};
