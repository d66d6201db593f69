#pragma once
#include "multiplayer/lobby/GameModeBaseSlotCommand.h"
#include "multiplayer/lobby/handshake/ChallengePromises.h"
#include "net/events/GameEvents.h"
#include "net/events/StakeEvents.h"

// The slot of the server's own actor, present in every lobby. Its events announce the stake and who shoots first.
class GameModeZaraRUSlotCommand final : public GameModeBaseSlotCommand {
 public:
  enum class Result { None, FirstTurn, Error };

  static Ref<GameModeZaraRUSlotCommand> Create(BaseCommand* parent, const std::shared_ptr<RavorerGame>& game,
                                               const std::optional<WelcomeEvent>& welcomeEvent,
                                               ChallengeResponsePromise responsePromise,
                                               ChallengeProposalPromise proposalPromise);

  Result result = Result::None;
  std::optional<FirstTurnEvent> firstTurnEvent;
  std::optional<WelcomeEvent> welcomeEvent;

  bool IsReadyValid() const override { return result == Result::FirstTurn; }
  bool IsResultError() const override { return result == Result::Error; }
  bool HandleWelcome(const WelcomeEvent& event) override;

 private:
  void OnRun() override {}  // runs until the first turn event
  bool HandleFirstTurnEvent(const FirstTurnEvent& event) override;
  bool HandlePropose(const ProposeEvent& event) override;
  bool HandleProposeResponse(const ProposeResponseEvent& event) override;
  bool HandleSkinsChallengeAccepted(const SkinsChallengeAcceptedEvent& event) override;

  ChallengeResponsePromise challengeResponsePromise;
  ChallengeProposalPromise challengeProposalPromise;
};
