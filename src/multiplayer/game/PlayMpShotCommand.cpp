#include "multiplayer/game/PlayMpShotCommand.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "multiplayer/game/KeptEvent.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "multiplayer/turn/DropGameCommand.h"
#include "multiplayer/turn/DropGameRequestPanel.h"
#include "net/api/game/ShotLoadCompleteRequest.h"
#include "net/events/EventCode.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/PlayLocalShotCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "services/ErrorTrackingManager.h"
#include "social/chat/MPChatCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
constexpr float messageTime = 2.5F;

std::string NameOfPlayer(const std::string& userId) {
  const auto player = GameLogic::TryGetMultiplayerByUserId(userId);
  return player ? player->username : "";
}

std::string WinningTeamId(const GameEndEvent& event) { return EnumConverter::TeamWinnerNumberToTeamId(event.winner); }

bool HasWinner(const GameEndEvent& event) {
  return GameLogic::IsAlternateShot() ? !WinningTeamId(event).empty() : !event.winnerUsername.empty();
}

bool HasLocalPlayerWon(const GameEndEvent& event) {
  const std::string& userId = ClientSession::Instance().userId;
  if (GameLogic::IsAlternateShot()) {
    const auto team = GameModeTeamLogic::FindTeamSessionByUserId(userId);
    return team && team->teamId == WinningTeamId(event);
  }
  const auto& room = ClientSession::Instance().activeRavorerGame;
  const auto winner = room ? RavorerLogic::FindActorByNum(*room, event.winner) : nullptr;
  return winner && winner->userId == userId;
}

std::string NameOfOtherSide() {
  if (GameLogic::IsAlternateShot()) {
    const auto team = GameModeTeamLogic::FindOpponentTeamSessionByUserId(ClientSession::Instance().userId);
    return team ? GameModeTeamLogic::TeamIdString(team->teamId) : "";
  }
  const auto opponent = GameLogic::FindRemoteSession();
  return opponent ? opponent->player->username : "";
}
}  // namespace

void PlayMpShotCommand::OnRun() {
  StartRoutine(TellOfSilence());
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &PlayMpShotCommand::OnEvent);
  ApplicationEventManager::onDeviceBack->Add(this, [this] {
    return hudCommand->OnDeviceBack() ? ApplicationEventManager::DeviceKeyEvent::Unhandled
                                      : ApplicationEventManager::DeviceKeyEvent::Handled;
  });
  hudCommand->onNotify.Add(this, [this](HUDCommand::Notification notification) {
    if (notification != HUDCommand::Notification::PickUpBall) return;
    StopShot();
    result = Result::Continue;
    StartRoutine(EndTurn());
  });

  const GameSession& game = GameLogic::Game();
  const bool isOver = !game.queuedEvents.empty() || game.currentServerGameState == GameStateType::Ended;
  if (isOver) {
    StartRoutine(EndTurn());
  } else {
    StartRoutine(game.currentServerGameState == GameStateType::WaitingForShot ? PlayShot() : WaitForShotLoad());
  }
}

// Who only watches, or whose time is up, sends nothing that could fail and say so.
Routine PlayMpShotCommand::TellOfSilence() {
  constexpr double patience = 10;
  for (;;) {
    co_await RealSeconds(3);
    if (PollGameServerEventsCommand::SecondsWithoutAnswer() < patience) continue;
    hudCommand->Message(StringTable::GetString("error.header.connectionError"));
  }
}

// The menu that suspends the turn couldn't be used behind the progress of a report that never ends.
void PlayMpShotCommand::OnSuspend() {
  SuspendChildCommands();
  ResumeMany({loadReport});
}

// The turn goes on with the event that follows, whatever the answer.
Routine PlayMpShotCommand::WaitForShotLoad() {
  const GameSession& game = GameLogic::Game();
  auto report = New<ShotLoadCompleteRequest>(game.gameId, game.currentStateId);
  loadReport = ExecuteRequestCommand::Create(this, report, StringTable::GetString("webrequest.sendshotloadcomplete"));
  loadReport->allowCancel = ExecuteRequestCommand::AfterError;
  loadReport->shouldShowFailure = [](const Request& failed) {
    return static_cast<const RavorerRequest&>(failed).errorCode != ServerError::NoShotToLoad;
  };
  co_await Call(loadReport);

  // Who closes the message of a lost connection is still waited for, and would lose the game.
  while (report->state != Request::State::Ok && report->errorCode == 0 && !hasShotStarted && !isHandlingEvents) {
    co_await RealSeconds(3);
    report = New<ShotLoadCompleteRequest>(game.gameId, game.currentStateId);
    co_await Send(this, report, {.showProgress = false, .showFailureMessage = false});
  }
}

Routine PlayMpShotCommand::PlayShot() {
  if (std::exchange(hasShotStarted, true)) co_return;
  while (IsSuspended()) co_await NextFrame();
  if (isHandlingEvents) co_return;  // something has ended the turn meanwhile

  const auto onComplete = [this](BaseCommand*) {
    StopShot();
    StartRoutine(EndTurn());
  };
  if (GameLogic::IsLocalPlayerActive()) {
    localShot = PlayLocalShotCommand::Create(this, hudCommand, minimapCommand, chatCommand);
    localShot->onComplete.Add(this, onComplete);
    localShot->Run();
    co_return;
  }
  remoteShot = PlayRemoteShotCommand::Create(this, hudCommand, minimapCommand, chatCommand);
  remoteShot->onComplete.Add(this, onComplete);
  remoteShot->Run();
  for (const auto& event : std::exchange(missedEvents, {})) remoteShot->Handle(*event);
}

void PlayMpShotCommand::StopShot() {
  if (localShot) localShot->Destroy();
  if (remoteShot) remoteShot->Destroy();
}

bool PlayMpShotCommand::IsShotResolving() const {
  return (localShot && localShot->isResolving) || (remoteShot && remoteShot->IsResolving());
}

// What the game has queued comes first, also what arrives meanwhile.
Routine PlayMpShotCommand::EndTurn() {
  isHandlingEvents = true;
  if (std::exchange(isEmptyingQueue, true)) co_return;
  for (auto& queue = GameLogic::Game().queuedEvents; !queue.empty();) {
    const std::shared_ptr<const BaseEvent> event = std::move(queue.front());
    queue.erase(queue.begin());
    co_await HandleQueued(event);
  }
  if (IsRunning() || IsSuspended()) Exit();
}

void PlayMpShotCommand::RaiseResult(Result to) { result = std::max(result, to); }

// What the server announces during a turn. Several of these routines can run at once, and the first to end the turn
// stops the others.

template <class Kind>
bool PlayMpShotCommand::HandleIf(const BaseEvent& event, Handler<Kind> handler) {
  const auto* found = event.As<Kind>();
  if (found) StartRoutine((this->*handler)(std::make_shared<Kind>(*found)));
  return found;
}

void PlayMpShotCommand::OnEvent(const BaseEvent& event) {
  using Turn = PlayMpShotCommand;
  const bool isQueued =
      event.Is(EventCode::GameEnd) || event.Is(EventCode::ResumableGame) || event.Is(EventCode::PlayerOutOfGame);
  if (!remoteShot) {
    if (auto missed = KeepEvent<ShotHitBallEvent, ShotGimmeEvent, BroadcastShotSetupEvent>(event)) {
      missedEvents.push_back(std::move(missed));
    }
  }
  if (isQueued) {
    DealWithQueue();
  } else if (event.Is(EventCode::ShotStart)) {
    StartRoutine(PlayShot());
  } else if (!HandleIf(event, &Turn::HandleShotLoadTimeout) && !HandleIf(event, &Turn::HandleHitBallTimeout) &&
             !HandleIf(event, &Turn::HandleDropRequest) && !HandleIf(event, &Turn::HandleDropResponse) &&
             !HandleIf(event, &Turn::HandleHoleConceded) && !HandleIf(event, &Turn::HandlePuttConceded) &&
             !HandleIf(event, &Turn::HandlePickUpBall)) {
    return;
  }
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayMpShotCommand.OnRavorerEventReceived", event);
}

// A ball in flight comes to rest first.
void PlayMpShotCommand::DealWithQueue() {
  if (isHandlingEvents || IsShotResolving()) return;
  StopShot();
  StartRoutine(EndTurn());
}

Routine PlayMpShotCommand::HandleQueued(std::shared_ptr<const BaseEvent> event) {
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayMpShotCommand.HandleQueuedEventsAux", *event);
  if (const auto end = std::dynamic_pointer_cast<const GameEndEvent>(event)) co_return co_await HandleGameEnd(end);
  if (const auto leaver = std::dynamic_pointer_cast<const PlayerOutOfGameEvent>(event)) {
    co_return co_await HandlePlayerOutOfGame(leaver);
  }
  if (!event->Is(EventCode::ResumableGame)) co_return;
  co_await ShowMessages({StringTable::GetString("multiplayer.gamepause")});
  RaiseResult(Result::ResumeGame);
}

Routine PlayMpShotCommand::HandleGameEnd(std::shared_ptr<const GameEndEvent> event) {
  const bool isExpected = GameLogic::Game().isComplete && event->resultReason == GameResultReason::Regular;
  const bool hasWinner = isExpected || HasWinner(*event);
  if (!hasWinner) {
    co_await ShowMessages({StringTable::GetString("multiplayer.nowinner")});
  } else if (!isExpected && HasLocalPlayerWon(*event)) {
    co_await ShowMessages({StringTable::GetFormattedString("multiplayer.forfeit", NameOfOtherSide())});
  }
  GameLogic::HandleGameEnd(*event);
  RaiseResult(hasWinner ? Result::EndCompleteGame : Result::EndIncompleteGame);
}

Routine PlayMpShotCommand::HandlePlayerOutOfGame(std::shared_ptr<const PlayerOutOfGameEvent> event) {
  const bool isOwn = PlayerLogic::PlayerIsYou(event->userId);
  if (!isOwn) {
    co_await ShowMessages({StringTable::GetFormattedString("multiplayer.forfeit", NameOfPlayer(event->userId))});
  }
  GameLogic::HandlePlayerOutOfGame(*event);
  if (isOwn) RaiseResult(Result::EndIncompleteGame);
}

// The clocks

Routine PlayMpShotCommand::HandleShotLoadTimeout(std::shared_ptr<const ShotLoadTimeoutEvent> event) {
  isHandlingEvents = true;
  co_await ShowMessages({StringTable::GetString("webrequest.shotloadtimedout")});
  GameLogic::HandleShotLoadTimeout(*event);
  co_await EndTurn();
}

Routine PlayMpShotCommand::HandleHitBallTimeout(std::shared_ptr<const HitBallTimeoutEvent> event) {
  if (!GameLogic::TryGetMultiplayerByUserId(event->userId)) co_return;  // it is about nobody here
  isHandlingEvents = true;
  StopShot();
  co_await ShowMessages(GameLogic::GetHitBallTimeoutMessages(*event));
  GameLogic::HandleHitBallTimeout(*event);
  if (PlayerLogic::PlayerIsYou(event->userId)) {
    if (event->remainingTries == 0) {
      RaiseResult(Result::EndIncompleteGame);
    } else if (GameLogic::CheckForAFK(*event, GameLogic::Game())) {
      co_await OfferToWithdraw();
    }
  }
  co_await EndTurn();
}

Routine PlayMpShotCommand::OfferToWithdraw() {
  const auto dialog = co_await Call(ConfirmDialogCommand::Create(
      this, StringTable::GetString("FriendsAreYouSure"), StringTable::GetString("FriendsReturnToGameBody"),
      StringTable::GetString("WithdrawConfirm"), StringTable::GetString("WithdrawCancel")));
  if (dialog->result == ConfirmDialogAction::Confirm) RaiseResult(Result::EndIncompleteGame);
}

// Dropping the game. The shot goes on meanwhile, and after a no.

Routine PlayMpShotCommand::HandleDropRequest(std::shared_ptr<const DropRequestEvent> event) {
  if (!DropGameReactionCommand::AllowDropGameReaction(*event)) co_return;
  const auto reaction = co_await Call(DropGameReactionCommand::Create(this, event));
  if (reaction->result == DropGameReactionCommand::Result::Accepted) co_await EndDroppedGame();
}

Routine PlayMpShotCommand::HandleDropResponse(std::shared_ptr<const DropResponseEvent> event) {
  if (event->isAccepted) co_return co_await EndDroppedGame();
  const auto panel = Own(CreateDropGameRequestPanel());
  panel->InitDecline(StringTable::GetExpandedString("GameMode.SuggestDrop"),
                     StringTable::GetExpandedString("GameMode.MatchPlay.DropGameDeclined"));
  co_await panel->CreateClickListener();
  panel->Destroy();
}

Routine PlayMpShotCommand::EndDroppedGame() {
  isHandlingEvents = true;
  StopShot();
  const std::string who =
      StringTable::GetExpandedString(GameLogic::IsAlternateShot() ? "Generic.Teams" : "Generic.Players");
  co_await ShowMessages({StringTable::GetFormattedString("GameMode.MatchPlay.DropGameAccepted", who)});
  co_await EndTurn();
}

// Putts and holes that aren't played to their end

Routine PlayMpShotCommand::HandleHoleConceded(std::shared_ptr<const HoleConcededEvent> event) {
  isHandlingEvents = true;
  StopShot();
  GameLogic::HandleHoleConcededData(event->data);
  co_await ShowMessages({StringTable::GetString("Generic.HoleConceded")});
  co_await EndTurn();
}

Routine PlayMpShotCommand::HandlePuttConceded(std::shared_ptr<const PuttConcededEvent> event) {
  isHandlingEvents = true;
  StopShot();
  GameLogic::HandleGameSessionUpdateData(event->data);
  co_await ShowMessages({StringTable::GetString("Generic.PuttConceded")});
  co_await EndTurn();
}

Routine PlayMpShotCommand::HandlePickUpBall(std::shared_ptr<const PickUpBallEvent> event) {
  isHandlingEvents = true;
  StopShot();
  GameLogic::HandlePickUpBallEvent(*event);
  const std::string text = StringTable::GetExpandedString("Skins.PickUpBallEvent");
  co_await ShowMessages({Format(text, {NameOfPlayer(event->userId)})});
  co_await EndTurn();
}

Routine PlayMpShotCommand::ShowMessages(std::vector<std::string> messages) {
  co_await Call(ShowPopupMessagesCommand::Create(this, std::move(messages), messageTime));
}
