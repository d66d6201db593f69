/*
 * Gets the proposed stake, puts it to the player and sends the answer. RunInternal() first makes
 * sure that a proposal is coming, then waits for the promise, whose concrete type decides between
 * the match and the skins question. The outcome is left in result, which stays None while the
 * command runs.
 */
#include "multiplayer/lobby/handshake/GameModeGuestChallengeHandshakeCommand.h"

#include "multiplayer/lobby/GameModeLobbyPanel.h"
#include "multiplayer/lobby/handshake/GameModeHandShakeInteractionPanels.h"
#include "multiplayer/settings/ChallengeValuesLoading.h"
#include "net/api/multiplayer/AcceptRequest.h"
#include "net/api/multiplayer/AcceptSkinsChallengeRequest.h"
#include "net/api/multiplayer/DeclineRequest.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"

Ref<GameModeGuestChallengeHandshakeCommand> GameModeGuestChallengeHandshakeCommand::Create(
    BaseCommand* parent, const std::string& gameId, const ChallengeProposalPromise& promise, GameType gameType,
    const Ref<GameModeLobbyPanel>& lobbyPanel) {
  const auto command = CreateAs<GameModeGuestChallengeHandshakeCommand>(parent);
  command->gameId = gameId;
  command->challengeProposalPromise = promise;
  command->gameType = gameType;
  command->lobbyPanel = lobbyPanel;
  return command;
}

Routine GameModeGuestChallengeHandshakeCommand::RunInternal() {
  const auto& promise = challengeProposalPromise;
  // A proposal that has already arrived skips the request. If the request fails, the wait below is
  // skipped too, as it might never end.
  bool isSettled = promise->IsFulfilled() || co_await AskForProposal();
  if (isSettled) {
    // The request's success doesn't mean that the proposal is here, so the promise is still
    // polled.
    co_await Until([&] { return promise->IsFulfilled(); });
    if (const auto* match = dynamic_cast<const GameModeMatchplayChallengeProposalPromise*>(promise.get())) {
      isSettled = co_await AnswerMatchPlay(match->stake);
    } else if (const auto* skins = dynamic_cast<const GameModeSkinChallengeProposalPromise*>(promise.get())) {
      isSettled = co_await AnswerSkins(*skins->welcomeEvent);
    } else {
      // Any other kind of promise carries no stake to ask about and ends in an error.
      isSettled = false;
    }
  }
  result = isSettled ? Result::Success : Result::Error;
}

// The back key doesn't close the question: the player has to answer.
template <class Panel>
static RoutineOf<bool> Ask(Ref<Panel> panel) {
  const auto clicks = panel->CreateClickListener();
  co_await clicks;
  // Only the two buttons are listened to, so a click that isn't on accept is a decline.
  const bool isAccepted = clicks->Pop() == panel->acceptButton->gameObject;
  panel->Destroy();
  co_return isAccepted;
}

// The server sends its proposal once the player has confirmed to be able to pay.
RoutineOf<bool> GameModeGuestChallengeHandshakeCommand::AskForProposal() {
  const NamedValues property{{RavorerActor::kPropertyChallengeCredits, "ok"}};
  const auto request = New<SetPropertyRequest>(SetPropertyRequest::Target::LocalPlayer,
                                               SetPropertyRequest::Action::Update, property, true);
  if (!co_await Send(this, request)) co_return false;
  // The reply can carry events of its own. They are dispatched before returning, so that the
  // caller's wait sees their effect on the promise.
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  co_return true;
}

RoutineOf<bool> GameModeGuestChallengeHandshakeCommand::AnswerMatchPlay(int stake) {
  if (!co_await LoadChallengeValues(Ref<BaseCommand>(this))) co_return false;  // the panel shows the fee
  const auto panel = Own(CreateGameModeHandShakeInteractionPanel());
  panel->Init(gameType, stake);
  const bool isAccepted = co_await Ask(panel);
  Ref<Request> answer = New<DeclineRequest>(gameId, stake);
  if (isAccepted) answer = New<AcceptRequest>(gameId, stake);
  // Accepting and declining both count as settled once the answer is sent, so Success doesn't mean
  // that the guest agreed. A failed send leaves the lobby panel unchanged.
  if (!co_await Send(this, answer, {.allowCancel = CancelFlags::AfterError})) co_return false;
  lobbyPanel->SetMatchPlayChallengeValue(stake);
  co_return true;
}

// The event is taken by value, so the routine keeps its own copy while it waits for the click and
// the request.
RoutineOf<bool> GameModeGuestChallengeHandshakeCommand::AnswerSkins(WelcomeEvent welcome) {
  const auto panel = Own(CreateGameModeSkinsHandshakeInteractionPanel());
  panel->Init(welcome);
  // Unlike in a match, no request is sent for a decline; false turns into Result::Error.
  if (!co_await Ask(panel)) co_return false;
  const auto answer = New<AcceptSkinsChallengeRequest>(gameId, welcome.creditsNeededToPlay);
  if (!co_await Send(this, answer, {.allowCancel = CancelFlags::AfterError})) co_return false;
  lobbyPanel->SetSkinsChallengeValues(welcome.skinValuePerHole, welcome.jexFee, welcome.creditsNeededToPlay);
  co_return true;
}
