#include "multiplayer/game/PlayMpShotCommand.h"

#include "multiplayer/game/KeptEvent.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "net/api/game/ShotLoadCompleteRequest.h"
#include "net/events/GameEvents.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/PlayLocalShotCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "social/chat/MPChatCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

void PlayMpShotCommand::OnRun() {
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

// The menu that suspends the turn couldn't be used behind the progress of a report that never ends.
void PlayMpShotCommand::OnSuspend() {
  SuspendChildCommands();
  ResumeMany({loadReport});
}

// The turn goes on with the event that follows, whatever the answer.
Routine PlayMpShotCommand::WaitForShotLoad() {
  const GameSession& game = GameLogic::Game();
  loadReport = ExecuteRequestCommand::Create(this, New<ShotLoadCompleteRequest>(game.gameId, game.currentStateId),
                                             StringTable::GetString("webrequest.sendshotloadcomplete"));
  loadReport->allowCancel = ExecuteRequestCommand::AfterError;
  loadReport->shouldShowFailure = [](const Request& failed) {
    return static_cast<const RavorerRequest&>(failed).errorCode != ServerError::NoShotToLoad;
  };
  co_await Call(loadReport);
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
