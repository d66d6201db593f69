#pragma once
#include "core/terms/GameType.h"
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "multiplayer/lobby/handshake/ChallengePromises.h"

class GameModeLobbyPanel;

// Shows the stake to a guest and sends the answer. A guest who declines a match is removed by the host; declining a
// skins game ends the guest's lobby.
class GameModeGuestChallengeHandshakeCommand final : public GameModeBaseCommand {
 public:
  enum class Result { None, Error, Success };

  static Ref<GameModeGuestChallengeHandshakeCommand> Create(BaseCommand* parent, const std::string& gameId,
                                                            const ChallengeProposalPromise& promise, GameType gameType,
                                                            const Ref<GameModeLobbyPanel>& lobbyPanel);

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> AskForProposal();
  RoutineOf<bool> AnswerMatchPlay(int stake);
  RoutineOf<bool> AnswerSkins(WelcomeEvent welcome);

  std::string gameId;
  ChallengeProposalPromise challengeProposalPromise;
  GameType gameType = GameType::None;
  Ref<GameModeLobbyPanel> lobbyPanel;
};
