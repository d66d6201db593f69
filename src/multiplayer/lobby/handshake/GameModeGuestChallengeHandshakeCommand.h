#pragma once
#include "core/terms/GameType.h"
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "multiplayer/lobby/handshake/ChallengePromises.h"

class GameModeLobbyPanel;

// A guest's side of settling the stake: shows it and sends the answer. After a refusal of a match the host removes the
// player; one of a game of skins ends the lobby.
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
