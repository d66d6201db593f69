/*
 * Handles the events that belong to the game's kVmActorNum actor rather than to a player. A
 * welcome or a proposal fulfils the proposal promise, and a response or an accepted skins
 * challenge fulfils the response promise, so whoever holds the promises learns of the stake
 * without seeing the events. The first turn ends the command.
 */
#include "multiplayer/lobby/slots/GameModeZaraRUSlotCommand.h"

#include "net/events/GameEvents.h"
#include "net/transport/game/RavorerLogic.h"

Ref<GameModeZaraRUSlotCommand> GameModeZaraRUSlotCommand::Create(BaseCommand* parent,
                                                                 const std::shared_ptr<RavorerGame>& game,
                                                                 const std::optional<WelcomeEvent>& welcomeEvent,
                                                                 ChallengeResponsePromise responsePromise,
                                                                 ChallengeProposalPromise proposalPromise) {
  const auto slot = CreateAs<GameModeZaraRUSlotCommand>(parent);
  slot->Init(game, RavorerLogic::FindActorByNum(*game, RavorerGame::kVmActorNum));
  slot->challengeResponsePromise = std::move(responsePromise);
  slot->challengeProposalPromise = std::move(proposalPromise);
  // The welcome can arrive before this slot exists, so it is handed over here. The promises must
  // be set first, because HandleWelcome() fulfils one.
  if (welcomeEvent) slot->HandleWelcome(*welcomeEvent);
  return slot;
}

bool GameModeZaraRUSlotCommand::HandleFirstTurnEvent(const FirstTurnEvent& event) {
  // Event and result are stored before Exit(), so they are in place when the command ends.
  firstTurnEvent = event;
  result = Result::FirstTurn;
  Exit();
  return true;
}

bool GameModeZaraRUSlotCommand::HandleWelcome(const WelcomeEvent& event) {
  welcomeEvent = event;
  challengeProposalPromise->Fulfill(*ravorerGame, event);
  return true;
}
bool GameModeZaraRUSlotCommand::HandlePropose(const ProposeEvent& event) {
  challengeProposalPromise->Fulfill(*ravorerGame, event);
  return true;
}
bool GameModeZaraRUSlotCommand::HandleProposeResponse(const ProposeResponseEvent& event) {
  challengeResponsePromise->Fulfill(*ravorerGame, event);
  return true;
}
bool GameModeZaraRUSlotCommand::HandleSkinsChallengeAccepted(const SkinsChallengeAcceptedEvent& event) {
  challengeResponsePromise->Fulfill(*ravorerGame, event);
  return true;
}
